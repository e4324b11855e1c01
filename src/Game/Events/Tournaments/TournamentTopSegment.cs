namespace Brindlex.Events;

/// <summary>The podium of prizes above a tournament's list.</summary>
public sealed class TournamentTopSegment : Node
{
    readonly RewardsSegment rewards;

    public TournamentTopSegment() => rewards = Add(new RewardsSegment());

    public void Initialize(LeaderboardStoreHelper store, Action<LeaderboardStoreHelper> rewardsButtonAction) =>
        rewards.Initialize(store, rewardsButtonAction);
}
