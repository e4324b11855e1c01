namespace Brindlex.Data;

/// <summary>
/// A set offer is a grid of deals bought one after another; each completed row pays a tier of rewards. Its event's
/// participation counts the deals bought as points, and the rows paid as the last tier claimed.
/// </summary>
public static class SetLtoHelper
{
    public enum OfferState
    {
        Locked,
        Unlocked,
        Revealed,
        Used,
    }

    public const int Columns = 3;

    public static Event? CurrentEvent => EventStore.GetActive("SetLto").FirstOrDefault();
    public static TimeSpan TimeRemaining =>
        CurrentEvent is { } current ? Tollver.TimeUntil(current.Finish) : TimeSpan.Zero;
    public static int CurrentOfferIndex => Participation?.PointsEarned ?? 0;
    public static int LastRewardTierClaimed => Participation?.LastTierClaimed ?? -1;
    public static int LastRewardTierSeen => Participation?.LastPointsSeen ?? -1;
    public static bool FirstTime => !PlayerAchievementStore.HasCompleted(AchievementType.SetLtoSeen);
    public static int LevelRequirement => CurrentEvent?.Target?.LevelRequirement ?? 0;

    static PlayerEventParticipation? Participation =>
        CurrentEvent is { } current ? PlayerEventParticipationStore.Get(current.Reference) : null;

    public static string Name(this SetLto setLto) => TranslationStore.GetTranslation("set_lto." + setLto.Reference);

    public static bool IsUnlocked(int userLevel) => Feature.Enabled(Feature.SetLto) && userLevel >= LevelRequirement;

    public static SetLto? GetActive(int userLevel) =>
        CurrentEvent is { } current && IsUnlocked(userLevel) ? SetLtoStore.Get(current.TargetReference) : null;

    public static OfferState GetOfferState(int offerIndex) =>
        offerIndex == CurrentOfferIndex ? OfferState.Revealed
        : offerIndex < CurrentOfferIndex ? OfferState.Used
        : offerIndex < (LastRewardTierClaimed + 1) * Columns ? OfferState.Unlocked
        : OfferState.Locked;

    /// <summary>It counts rewards, not tiers: only the last tier may hold more than one.</summary>
    public static bool IsRewardItemClaimed(SetLto setLto, string itemType) =>
        setLto
            .Rewards.Take(LastRewardTierClaimed)
            .Any(reward => ItemStore.Get(reward.RewardReference)?.Type == itemType);

    /// <summary>Also true of a piece from an earlier showing, whose progress ended with it.</summary>
    public static bool HasPiece(Reward? piece) =>
        piece != null && PlayerItemStore.Get(piece.RewardReference) is { Quantity: > 0 };

    public static void IncrementLastRewardTierSeen() => Participation?.SetLastPointsSeen(LastRewardTierClaimed);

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
