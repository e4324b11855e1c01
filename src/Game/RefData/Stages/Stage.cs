/*
 * Describes a room for matches and answers what it costs, what it pays, who may enter and which
 * event belongs to it. Events, visibility and mastery are looked up on each read, so they can
 * change while the stage object stays the same. Cost and RewardAmounts replace the
 * UseHighestUnlockedStage marker with the figures of the player's highest unlocked stage. Stages
 * are compared by reference string, which the checks against that highest stage rely on. An
 * override event supplies the pack until MarkOverridePlayed stores its reference.
 */
namespace Brindlex.RefData;

/// <summary>A room in which matches are played: a step of the journey, or a special room of an event or a tournament.</summary>
public sealed class Stage : ReferenceRecord, IEventTargetModel, IEquatable<Stage>
{
    /// <summary>In place of a currency: the stage costs, or pays, what the player's highest unlocked stage does.</summary>
    public const string UseHighestUnlockedStage = "use_highest_unlocked_stage";

    public static readonly int[] QUESTION_VALUES = [200, 400, 600];
    public static readonly int[] DOUBLE_QUESTION_VALUES = [400, 800, 1200];

    public int UnlockLevel { get; init; }
    public string? BaseAssetBundleName { get; init; }
    public int BaseAssetBundleVersion { get; init; }

    /// <summary>The return to the player that the opponents' target scores aim at.</summary>
    public float Rtp { get; init; }

    public string CostCurrencyType { get; init; } = "";
    public int BaseCost { get; init; }
    public bool Special { get; init; }
    public bool BaseVisible { get; init; }
    public bool Disabled { get; init; }
    public bool EnablePowerUps { get; init; }
    public int[] MasteryTiers { get; init; } = [];
    public int XpReward { get; init; }
    public float RewardMultiplier { get; init; }
    public int CollectibleQuantity { get; init; }
    public string RewardCurrencyType { get; init; } = "";
    public bool FinalBrindlexThemed { get; init; }
    public bool RecycleThemedContent { get; init; }
    public int MaximumThemedCategories { get; init; }
    public int MinimumThemedCategories { get; init; }

    /// <summary>The themed content of the stage's event is handed out by claims.</summary>
    public bool ContentRestricted { get; init; }

    public int ContentClaimIntervalMinutes { get; init; }
    public int ContentClaimAmount { get; init; }
    public int InitialContentAmount { get; init; }
    public StageLook Look { get; init; } = new();

    public string? AssetBundleName => BaseAssetBundleName;
    public int AssetBundleVersion => BaseAssetBundleVersion;
    public int LevelRequirement => UnlockLevel;

    public Event? ActiveEvent => EventStore.FirstActive(Event.STAGE_MODEL, Reference);

    /// <summary>
    /// Picks the scheduled event with the earliest start; on a tie the one met first stays, because
    /// the comparison is strict.
    /// </summary>
    public Event? ScheduledEvent
    {
        get
        {
            Event? earliest = null;
            foreach (var scheduled in EventStore.GetScheduled(Event.STAGE_MODEL, Reference, Event.EventTypes.Active))
            {
                if (earliest == null || scheduled.Start < earliest.Start)
                    earliest = scheduled;
            }
            return earliest;
        }
    }

    /// <summary>
    /// A running event wins over a scheduled one, and that over any other event linked to the
    /// stage. A result other than null therefore does not prove that the event is running; use
    /// ActiveEvent for that.
    /// </summary>
    public Event? Event => ActiveEvent ?? ScheduledEvent ?? AnyEvent;
    public Tournament? Tournament => TournamentStore.Get(Reference);
    public ITimedFeature? AssociatedTimedFeature => (ITimedFeature?)Event ?? Tournament;
    Event? AnyEvent => EventStore.Get(Event.STAGE_MODEL, Reference, Event.EventTypes.Active).FirstOrDefault();

    public bool Visible => BaseVisible || ActiveEvent != null || ScheduledEvent != null;
    public bool IsActiveEventStage => Special && ActiveEvent != null;
    public bool IsEventStage => Special && AnyEvent != null;
    public bool IsTournamentStage => Special && Tournament != null;
    public bool IsJackpotStage => Reference == StageStore.JACKPOT;
    public bool IsWinStreakEventStage => Reference == StageStore.WIN_STREAK;
    public bool IsTurboZStage => Reference == StageStore.TURBO_Z;
    /// <summary>
    /// Decided by exclusion, without looking for an event: a special stage that is none of the
    /// named rooms and has no tournament counts as themed.
    /// </summary>
    public bool IsThemedEventStage =>
        Special && !IsJackpotStage && !IsWinStreakEventStage && !IsTurboZStage && Tournament == null;

    /// <summary>
    /// The last test means that a stage leaves this group as soon as its base flag or a running or
    /// scheduled event makes it visible.
    /// </summary>
    public bool IsLimitedTimeStage =>
        Special
        && LimitedTimeStageParameterStore.GetLimitedTimeStageParametersForStage(Reference).Count > 0
        && !Visible;

    public bool GivesThemedPoints => (IsActiveEventStage && !IsTurboZStage) || IsJackpotStage;
    public bool EligibleForCollectionPoints => !Special || IsTurboZStage;
    public bool DropsCollectibles => CollectibleQuantity > 0;
    public bool HasThemedContent => MinimumThemedCategories > 0;
    public bool IsPremium => CostCurrencyType == Item.HARD_CURRENCY;
    public int ContentClaimIntervalSeconds => ContentClaimIntervalMinutes * 60;

    /// <summary>
    /// The negation covers a setting that names no known stage: comparing null with the level is
    /// false, so the shuffler is then on for stages that are not special.
    /// </summary>
    public bool ShufflerEnabled =>
        !(StageStore.Get(SettingStore.GetString("category_shuffle_unlock_stage"))?.UnlockLevel > UnlockLevel)
        && !Special;

    /// <summary>
    /// Here an unknown stage in the setting works the other way: comparing with null is false, so
    /// only the feature can make the stage eligible.
    /// </summary>
    public bool IsEligibleForStageMastery =>
        !Special
        && (
            Feature.Enabled(Feature.StageMasteryV3)
            || UnlockLevel >= StageStore.Get(SettingStore.GetString("stage_mastery.unlock_level"))?.UnlockLevel
        );

    public int MasteryTier => IsEligibleForStageMastery ? StageMasteryHelper.GetTier(this) : 0;
    /// <summary>
    /// With three entries in MasteryTiers this needs tier 3.
    /// </summary>
    public bool IsMastered => MasteryTier >= MasteryTiers.Length;

    public string LangKey => "stage." + Reference;
    public string Name => TranslationStore.GetTranslation(LangKey);
    public string Fact => TranslationStore.GetTranslation("stage.fact." + Reference);

    public StageStats Stats => StageStatsStore.Get(Reference)!;

    /// <summary>
    /// A tournament stage is new until a match has been counted in the player's participation.
    /// Other stages ask Exists first, because Stats presumes that an entry is there.
    /// </summary>
    public bool IsNewForUser =>
        IsTournamentStage
            ? PlayerTournamentParticipationStore.Get(Tournament!) is not { NumMatchesPlayed: > 0 }
            : !StageStatsStore.Exists(Reference) || !Stats.PlayedStage;

    /// <summary>Open to the player, running, and not played yet.</summary>
    public bool HasNewContentFor(User user) =>
        IsUnlocked(user) && IsNewForUser && ((ITimedFeature?)Tournament ?? Event)?.GetActive() != false;

    /// <summary>An event that replaces the stage's pack for one match.</summary>
    public Event? PackOverrideEvent =>
        EventStore.FirstActive(Event.STAGE_MODEL, Reference, Event.EventTypes.FirstRoundContent);

    public string ContentOverrideKey => $"stage_{Reference}_last_override";
    public bool OverridingPack => UnplayedOverride != null;
    public string PackReference => UnplayedOverride?.Value ?? "stage_" + Reference;

    /// <summary>
    /// Only the last override played is remembered. Once event A is stored, A no longer replaces
    /// the pack, but a later event B does.
    /// </summary>
    Event? UnplayedOverride =>
        PackOverrideEvent is { } running && UserDataStore.GetString(ContentOverrideKey, "") != running.Reference
            ? running
            : null;

    /// <summary>
    /// Call it while the override event is still running; afterwards there is no reference to store
    /// and nothing happens.
    /// </summary>
    public void MarkOverridePlayed()
    {
        if (PackOverrideEvent is { } running)
            UserDataStore.Set(ContentOverrideKey, running.Reference);
    }

    /// <summary>
    /// The price before the match, without taking anything. The jackpot passes the bet tier to its
    /// own charger, while the win streak room uses neither level nor tier.
    /// </summary>
    public GameCost Cost(int level, IBetTier? betTier = null)
    {
        if (IsJackpotStage)
            return new JackpotGameCharger(betTier).Cost;
        if (IsWinStreakEventStage)
            return new WinStreakEventGameCharger().Cost;

        var cost = new GameCost(BaseCost, CostCurrencyType);
        // The test against this stage ends the recursion: if the highest unlocked stage carries
        // the marker itself, it keeps its own BaseCost instead of asking itself again.
        if (
            CostCurrencyType == UseHighestUnlockedStage
            && StageStore.LastUnlockedStage(level) is var highest
            && highest != this
        )
            cost = new GameCost(highest.Cost(level).Amount, Item.SOFT_CURRENCY);
        // The recursive call passes no tier, so the multiplier counts only once: a cost of 500 at
        // a multiplier of 2 gives 1000.
        return betTier == null
            ? cost
            : cost with
            {
                Amount = (betTier.CostMultiplier * cost.Amount).RoundToNearestInt(),
            };
    }

    /// <summary>What first place with the highest possible score pays.</summary>
    public long MaxCurrencyRewarded(User user, GameplaySettings gameplaySettings, IBetTier? betTier)
    {
        var gameMaximum = GameMaxCalculatorFactory.Get(gameplaySettings).GameMax;
        // The currency must come from this result and not from the stage's own property, which may
        // hold the marker instead of a currency.
        var (amounts, currency) = RewardAmounts(StageStore.LastUnlockedStage(user.Level), betTier);
        if (currency == Item.SOFT_CURRENCY)
            return amounts.SoftCurrencyQuantity(1, gameMaximum);
        if (currency == Item.HARD_CURRENCY)
            return amounts.HardCurrencyQuantity(1, gameMaximum);
        Log.Exception(
            "MaxCurrencyRewardedException",
            "Could not determine maximum currency rewarded for stage " + Reference
        );
        return 0;
    }

    (IRewardAmounts Amounts, string Currency) RewardAmounts(Stage highest, IBetTier? betTier)
    {
        // Comes before the general test for special stages, which would otherwise catch a Turbo Z
        // stage that is marked as special.
        if (betTier != null && IsTurboZStage)
            return (new TurboZEventRewardAmounts(betTier, highest), highest.RewardCurrencyType);
        if (betTier != null && Special)
            return (new EventRewardAmounts(betTier, this, highest), highest.RewardCurrencyType);
        // A stage that borrows its reward passes no bet tier on, so the tier leaves that reward
        // unscaled; a stage with its own reward currency hands the tier over.
        return RewardCurrencyType == UseHighestUnlockedStage
            ? (new JourneyRewardAmounts(highest, null), highest.RewardCurrencyType)
            : (new JourneyRewardAmounts(this, betTier), RewardCurrencyType);
    }

    /// <summary>
    /// For a limited-time stage the player's level is not compared here; the helper's list of
    /// unlocked stages decides.
    /// </summary>
    public bool IsUnlocked(User user) =>
        IsLimitedTimeStage
            ? LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(user).Contains(this)
            : user.Level >= UnlockLevel;

    public bool IsMostRecentlyUnlockedStage(User user) => this == StageStore.LastUnlockedStage(user.Level);

    public int GetMinThemedCategories(IBetTier? betTier) => ThemedCategoriesOf(betTier) ?? MinimumThemedCategories;

    public int GetMaxThemedCategories(IBetTier? betTier) => ThemedCategoriesOf(betTier) ?? MaximumThemedCategories;

    /// <summary>
    /// With 2 themed categories, 3 questions in each and a themed final, the sum is 2 * 3 + 1 = 7;
    /// a match of 5 questions caps it at 5.
    /// </summary>
    public int GetMaxThemedQuestions(int maxQuestions, IBetTier? betTier) =>
        Math.Min(
            maxQuestions,
            GetMaxThemedCategories(betTier) * SettingStore.GetInt("questions_per_category")
                + (FinalBrindlexThemed ? 1 : 0)
        );

    /// <summary>
    /// Null sends the callers back to the stage's own limits. With a themed event tier, minimum and
    /// maximum become the same number.
    /// </summary>
    static int? ThemedCategoriesOf(IBetTier? betTier) =>
        Feature.Enabled(Feature.ThemedEventBetScalingCategories) && betTier is ThemedEventBetTier themed
            ? themed.ThemedCategoriesTotal
            : null;

    /// <summary>
    /// Based on the cost without a bet tier: a multiplier of 1.5 and a cost of 200 give 300.
    /// </summary>
    public int GetUnlockRewardAmount(int userLevel) =>
        (
            SettingStore.GetFloat($"stg_unlock_reward.multiplier.{Reference}") * Cost(userLevel).Amount
        ).RoundToNearestInt();

    /// <summary>
    /// Equals, the hash code and the operators must all keep using Reference alone, or lookups such
    /// as the Contains in IsUnlocked could disagree with ==.
    /// </summary>
    public bool Equals(Stage? other) => Reference == other?.Reference;

    public override bool Equals(object? obj) => Equals(obj as Stage);

    public override int GetHashCode() => Reference.GetHashCode();

    /// <summary>
    /// Two nulls are equal, because both references are then null.
    /// </summary>
    public static bool operator ==(Stage? a, Stage? b) => a?.Reference == b?.Reference;

    public static bool operator !=(Stage? a, Stage? b) => !(a == b);
}
