namespace Brindlex.Match;

/// <summary>What the wager screen shows, and what it calls.</summary>
public sealed record WageringViewData
{
    /// <summary>The translation key of the title: "daily_double" or "final_brindlex".</summary>
    public required string Title { get; init; }

    public required List<GamePlayer> SortedPlayers { get; init; }
    public required Category Category { get; init; }
    public required int TotalQuestionsInRound { get; init; }
    public required RoundQuestionAnswerRecord QuestionAnswerRecord { get; init; }
    public required int CurrentQuestion { get; init; }
    public required int CurrentWager { get; init; }
    public required int MinWager { get; init; }
    public required int MaxWager { get; init; }
    public required int WagerIncrement { get; init; }
    public required bool ShuffleActive { get; init; }
    public required Action SubmitAction { get; init; }
    public required Action OnShuffleAdAppear { get; init; }

    /// <summary>Slider value to bet.</summary>
    public required Func<float, int> CalculateNormalBet { get; init; }

    /// <summary>Is given whether this is the final round.</summary>
    public required Func<bool, bool> PremiumWagerEnabled { get; init; }

    /// <summary>Slider index, highest index and highest premium bet, to bet.</summary>
    public required Func<float, float, int, int> CalculatePremiumBet { get; init; }

    /// <summary>Round and best opponent's score, to highest premium bet.</summary>
    public required Func<Logic.RoundType, int, int> CalculateMaxPremiumBet { get; init; }

    /// <summary>Bet, player's score and best opponent's score, to price.</summary>
    public required Func<int, int, int, int> CalculatePremiumGbCost { get; init; }

    /// <summary>Sets the bet and gives the stake that the rules made of it.</summary>
    public required Func<int, int> ChangeBetAction { get; init; }

    /// <summary>The same for a bet and its price.</summary>
    public required Func<int, int, int> ChangePremiumBetAction { get; init; }
}
