namespace Brindlex.Shop;

/// <summary>
/// A set offer is a grid of deals bought one after another; each completed row pays a tier of rewards. Its event's
/// participation counts the deals bought as points, and the rows paid as the last tier claimed.
/// </summary>
public static class SetLtoHelper
{
    public const int Columns = 3;

    public static Event? CurrentEvent => EventStore.GetActive("SetLto").FirstOrDefault();
    public static TimeSpan TimeRemaining =>
        CurrentEvent is { } current ? Tollver.TimeUntil(current.Finish) : TimeSpan.Zero;
    public static int CurrentOfferIndex =>
        CurrentEvent is { } current ? PlayerEventParticipationStore.Get(current.Reference).PointsEarned : 0;

    public static void IncrementOfferIndexAndMaybeGiveRewards(SetLto setLto)
    {
        if (setLto.Event() is not { } timedEvent)
            return;
        var participation = PlayerEventParticipationStore.Get(timedEvent.Reference);
        participation.AddPointsEarned(1);
        var rows = participation.PointsEarned / Columns;
        if (participation.LastTierClaimed >= rows)
            return;

        participation.SetLastTierClaimed(participation.LastTierClaimed + 1);
        foreach (var reward in setLto.GetRewards(rows - 1))
        {
            reward.Grant(1, Vesker.User);
            BrindlexLogger.SetLtoRewardReceive(reward, participation.LastTierClaimed);
        }
    }
}
