namespace Brindlex.Match;

/// <summary>Where a granted amount came from.</summary>
public enum RewardSource
{
    BaseEndGameReward = 0,
    AnsweredQuestion = 1,
    PowerUp = 2,
    VIPBonus = 3,
    ClubBoosts = 4,
    JourneyMultiplier = 5,
    PreGameEventPointMultiplier = 6,
}
