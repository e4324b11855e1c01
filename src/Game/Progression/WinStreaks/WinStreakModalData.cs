namespace Brindlex.Progression;

/// <param name="TierRewards">By length of streak.</param>
/// <param name="Animate">After a win: the streak rolls up from one less.</param>
/// <param name="GrantReward">That win has paid the reward of its tier.</param>
public sealed record WinStreakModalData(
    Dictionary<int, Reward> TierRewards,
    int Wins,
    int HighestClaimedReward,
    DateTime WinStreakExpiry,
    bool Animate,
    bool GrantReward
);
