namespace Brindlex.Match;

/// <summary>What a quest tracker wants to hear of the match.</summary>
/// <param name="OnAnswerQuestion">Also hears time-outs and passes.</param>
public readonly record struct InGameQuestUpdateCallbacks(
    Action<Logic, AnswerQuestionResult, Rewards>? OnAnswerQuestion = null,
    Action<PowerUpType>? OnUsePowerUp = null,
    Action? OnGameEnd = null
);
