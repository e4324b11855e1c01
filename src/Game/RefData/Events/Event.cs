/*
 * Binds a piece of content to a time window and answers whether it runs, what it pays and how far
 * the player has come. The target record is looked up through the store that TargetModel selects,
 * and its Disabled flag, the event's own flags and the clock together decide Active and Scheduled
 * at each read. The ladder questions combine the tiers from EventRewardStore with the player's
 * participation record. AdjustStartAndEndTimes can move Start and Finish, and the time checks then
 * follow the moved values.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Switches a piece of content on for a time. The player's progress in it is a <see cref="PlayerEventParticipation"/>.</summary>
public sealed class Event : ReferenceRecord, ITimedFeature
{
    public enum EventTypes
    {
        None,
        Active,
        FirstRoundContent,
        BetScale,
    }

    /// <summary>
    /// These strings are matched against TargetModel to pick a store in Target, so they must stay
    /// equal to the values that the records carry.
    /// </summary>
    public const string STAGE_MODEL = "Stage";
    public const string JOURNEY_COLLECTION_MODEL = "JourneyCollection";
    public const string JOURNEY_MULTIPLIER_MODEL = "JourneyMultiplier";
    public const string PROMOTION_MODEL = "Promotion";
    public const string SET_LTO_MODEL = "SetLto";
    public const string SWEEPSTAKES_MODEL = "Sweepstakes";

    public string TargetModel { get; init; } = "";
    public string TargetReference { get; init; } = "";
    public EventTypes EventType { get; init; }

    /// <summary>The pack of a content override, or the place of a first-time event in its sequence.</summary>
    public string Value { get; init; } = "";

    public bool Cancelled { get; init; }

    /// <summary>The event is moved to each new player's first days.</summary>
    public bool FtueEvent { get; init; }

    [JsonPropertyName("start")]
    public DateTime Start { get; set; }

    /// <summary>The last instant at which the event is active.</summary>
    [JsonPropertyName("finish")]
    public DateTime Finish { get; set; }

    /// <summary>
    /// Null until the first adjustment, which tells a revert that there is nothing to restore.
    /// </summary>
    public DateTime? OriginalStart { get; private set; }
    public DateTime? OriginalFinish { get; private set; }
    /// <summary>
    /// Set from outside. While it is true, Usable is false, so the event is neither active nor
    /// scheduled even if its times fit.
    /// </summary>
    public bool WaitingForAssetBundle { get; set; }

    public IEventTargetModel? Target =>
        TargetModel switch
        {
            STAGE_MODEL => StageStore.Get(TargetReference),
            JOURNEY_COLLECTION_MODEL => JourneyCollectionStore.Get(TargetReference),
            JOURNEY_MULTIPLIER_MODEL => JourneyMultiplierStore.Get(TargetReference),
            PROMOTION_MODEL => PromotionStore.Get(TargetReference),
            SET_LTO_MODEL => SetLtoStore.Get(TargetReference),
            SWEEPSTAKES_MODEL => SweepstakesStore.Get(TargetReference),
            _ => null,
        };

    public Stage? Stage => Target as Stage;
    public JourneyCollection? JourneyCollection => Target as JourneyCollection;
    public Promotion? Promotion => Target as Promotion;
    public Sweepstakes? Sweepstakes => Target as Sweepstakes;

    public bool IsStageEvent => TargetModel == STAGE_MODEL;
    public bool IsJourneyCollectionEvent => TargetModel == JOURNEY_COLLECTION_MODEL;
    public bool IsJourneyCollectionInstantRewardEvent => JourneyCollection is { IsInstantRewardEvent: true };
    /// <summary>
    /// Judged by what the tiers pay, not by the target: a stage event with a single tier of
    /// sweepstakes entries counts too.
    /// </summary>
    public bool IsSweepstakesEvent =>
        GetRewards().Exists(tier => tier.DoesGrantRewardModel(Reward.Model.SweepstakesEntry));

    public string? AssetBundleName => Target?.AssetBundleName;
    public int AssetBundleVersion => Target?.AssetBundleVersion ?? 0;

    /// <summary>
    /// Without a target the version falls back to 0, so the result is null, as it is for a bundle
    /// without a name.
    /// </summary>
    public string? AssetBundleUrl =>
        string.IsNullOrEmpty(AssetBundleName) || AssetBundleVersion < 1
            ? null
            : new AssetBundleMetadata { Name = AssetBundleName, Version = AssetBundleVersion }.Url;

    /// <summary>
    /// The negated pattern also matches a null target, so an event with an unlisted TargetModel
    /// counts as disabled and cannot become active.
    /// </summary>
    public bool Disabled => Cancelled || Target is not { Disabled: false };
    public bool Usable => !Disabled && !WaitingForAssetBundle;
    public bool Active => SystemTime.Now is var now && Start <= now && now <= Finish && Usable;

    /// <summary>
    /// Start must lie strictly after now, so at one instant an event is not both scheduled and
    /// active. With a setting of 24, an event that starts in 23 hours is scheduled, and one that
    /// starts in exactly 24 hours is not.
    /// </summary>
    public bool Scheduled =>
        SystemTime.Now is var now
        && now < Start
        && Usable
        && Start < now.AddHours(SettingStore.GetInt("window_to_show_scheduled_events_hrs"));

    public TimeSpan Duration => Finish - Start;

    public DateTime GetStartDate() => Start;

    public DateTime GetEndDate() => Finish;

    public bool GetActive() => Active;

    public bool GetScheduled() => Scheduled;

    public DateTime GetHalfwayDate() => Start.AddSeconds(Duration.TotalSeconds * 0.5);

    public void AdjustStartAndEndTimes(DateTime newStart, DateTime newEnd)
    {
        // The current times must be saved before they are overwritten. A second adjustment saves
        // the already moved times, so the first ones are then gone.
        OriginalStart = Start;
        OriginalFinish = Finish;
        Start = newStart;
        Finish = newEnd;
        ReferenceDataStore.FittedToPlayer = true;
    }

    /// <summary>Undoes the last adjustment only.</summary>
    public void RevertStartAndEndTimes()
    {
        // The saved times are not cleared, so a second revert in a row changes nothing.
        // FittedToPlayer stays set as well.
        Start = OriginalStart ?? Start;
        Finish = OriginalFinish ?? Finish;
    }

    public List<EventReward> GetRewards() => EventRewardStore.ForEvent(Reference);

    /// <summary>Creates the record when the player has none, and so does every question about the ladder.</summary>
    public PlayerEventParticipation GetPlayerParticipation() => PlayerEventParticipationStore.Get(Reference);

    public EventReward? PreviousReward => GetCompletedRewards().LastOrDefault();

    /// <summary>
    /// Finds the first tier above the last claimed threshold, which is the nearest one only because
    /// the tiers are listed by rising threshold. With tiers at 10, 20 and 30 and 10 claimed, it is
    /// the tier at 20; with 30 claimed it is null.
    /// </summary>
    public EventReward? NextReward
    {
        get
        {
            var claimed = GetPlayerParticipation().LastTierClaimed;
            return GetRewards().Find(tier => tier.PointThreshold > claimed);
        }
    }

    /// <summary>
    /// Also true for an event that has no paying tiers.
    /// </summary>
    public bool ClaimedAllRewards => NextReward == null;
    public bool RewardClaimable =>
        NextReward is { } next && GetPlayerParticipation().PointsEarned >= next.PointThreshold;

    /// <summary>Premium tiers that are reached but still locked are among them.</summary>
    public List<EventReward> GetClaimableRewards()
    {
        var participation = GetPlayerParticipation();
        return GetRewards()
            .Filter(tier => !participation.ClaimedReward(tier) && participation.EnoughPointsForReward(tier));
    }

    public List<EventReward> GetCompletedRewards()
    {
        var claimed = GetPlayerParticipation().LastTierClaimed;
        return GetRewards().Filter(tier => tier.PointThreshold <= claimed);
    }

    /// <summary>
    /// Sums the quantities of the scaled copies from GetReward, not the stored ones; tiers that pay
    /// another model, or nothing, add 0.
    /// </summary>
    public int GetNumberOfRewardsGranted(Reward.Model model) =>
        GetCompletedRewards()
            .Map(tier => tier.GetReward() is { } reward && reward.RewardModel == model ? reward.Quantity : 0)
            .Sum();

    /// <summary>
    /// With generators, the player must own at least one and all owned ones must be maxed out; the
    /// count is tested because TrueForAll is true for an empty list. Otherwise the last tier
    /// decides, and an event without tiers counts as completed.
    /// </summary>
    public bool PlayerHasCompleted() =>
        JourneyCollection is { IsRewardGenerationEvent: true }
            ? GetPlayerRewardGenerators() is { Count: > 0 } owned && owned.TrueForAll(generator => generator.IsMaxedOut)
            : GetRewards().LastOrDefault() is not { } last
                || GetPlayerParticipation().LastTierClaimed >= last.PointThreshold;

    public List<PlayerRewardGenerator> GetPlayerRewardGenerators() => PlayerRewardGeneratorStore.GetByEvent(Reference);

    /// <summary>
    /// Counts the generators defined for the event, whether or not the player owns them.
    /// </summary>
    public int GetMaxNumberOfEventGeneratorSlots() => RewardGeneratorStore.GetByEvent(Reference).Count;

    public List<PlayerRewardGenerator> GetPlayerRewardGeneratorsReadyToLevelUp() =>
        GetPlayerRewardGenerators().Filter(owned => owned.CanLevelUp);

    public List<PlayerRewardGenerator> GetEligiblePlayerRewardGenerators() =>
        GetPlayerRewardGenerators().Filter(owned => !owned.IsLocked);

    public RewardGeneration GetRewardGeneration() =>
        new(GetMaxNumberOfEventGeneratorSlots(), GetEligiblePlayerRewardGenerators());

    public override string ToString() => $"{Reference}:{TargetModel}:{TargetReference}";
}
