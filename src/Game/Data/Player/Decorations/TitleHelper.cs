/*
 * Answers which titles exist, which are owned or can be earned, and which one is worn. A title is
 * an item reference; its kind follows from the reference's prefix (mastery, VIP) or from its item
 * type (limited-time), and what is left is regular. Lists start from ItemStore or from the rewards
 * of active events, are filtered by ownership or obtainability, and become TitleData through
 * GetViewDataForTitle. The worn title lives in UserDataStore, and both putting on and taking off
 * go through Equip, which saves and then raises OnChange.
 */
namespace Brindlex.Data;

/// <summary>The titles that can be worn under the player's name: which exist, which are owned or within reach, and which is on.</summary>
public static class TitleHelper
{
    public const string MASTERY_TITLE_PREFIX = "title_stage_mastery";
    public const string VIP_TITLE_PREFIX = "title_vip";
    public const string EQUIPPED_SETTING = "equipped_title";
    public const string TITLE_ASSET_BUNDLE_NAME = "titles";
    public const string UNSEEN_TITLES_KEY = "unseen_titles";
    public const int DEFAULT_TITLE_TIER = 1;

    public enum TitleFilterMode
    {
        ShowAll,
        OnlyLimited,
        OnlyStageMastery,
        OnlyVIP,
        OnlyTier4,
        OnlyTier3,
        OnlyTier2,
        OnlyTier1,
    }

    /// <summary>Passes the newly equipped reference, empty when the title was taken off.</summary>
    public static event Action<string>? OnChange;

    public static bool UnseenTitles
    {
        get => UserDataStore.GetBool(UNSEEN_TITLES_KEY, false);
        set => UserDataStore.Set(UNSEEN_TITLES_KEY, value);
    }

    public static string GetActive() => UserDataStore.GetString(EQUIPPED_SETTING, "");

    public static bool GetOwnedStatusOfTitle(string reference) => PlayerItemStore.Get(reference) is { Owned: true };

    public static bool SetActive(string reference) => SetActive(ItemStore.Get(reference));

    public static void ClearActiveTitle() => Equip("");

    /// <summary>
    /// Returns false and leaves the worn title as it was when the item is missing, is no title or
    /// is not owned.
    /// </summary>
    public static bool SetActive(Item? item)
    {
        if (item == null || !ItemType.IsTitle(item.Type) || !GetOwnedStatusOfTitle(item.Reference))
            return false;
        Equip(item.Reference);
        return true;
    }

    static void Equip(string reference)
    {
        // Saved first, so a listener calling GetActive already gets the new title.
        UserDataStore.Set(EQUIPPED_SETTING, reference);
        OnChange?.Invoke(reference);
    }

    // Kinds

    public static bool IsMasteryTitle(string reference) =>
        reference.StartsWith(MASTERY_TITLE_PREFIX, StringComparison.Ordinal);

    public static bool IsVIPTitle(string reference) => reference.StartsWith(VIP_TITLE_PREFIX, StringComparison.Ordinal);

    /// <summary>
    /// Decided by item type, not by prefix, so a reference that ItemStore does not know is not
    /// timed.
    /// </summary>
    public static bool IsTimedTitle(string reference) => ItemStore.Get(reference)?.Type == ItemType.LimitedTimeTitle;

    /// <summary>
    /// Defined by exclusion: a new kind of title counts as regular, with tier plaque and tier
    /// filters, until it is excluded here too.
    /// </summary>
    public static bool IsRegularTitle(string reference) =>
        !IsMasteryTitle(reference) && !IsVIPTitle(reference) && !IsTimedTitle(reference);

    public static bool TitleRequiresGoals(string reference) => reference.Contains("goal_");

    /// <summary>
    /// Cuts the prefix and the underscore after it, 19 + 1 characters: "title_stage_mastery_abc"
    /// gives "abc". Call it for mastery titles only; a string of fewer than 20 characters throws.
    /// </summary>
    public static string GetStageReferenceForMasteryTitle(string reference) =>
        reference[(MASTERY_TITLE_PREFIX.Length + 1)..];

    // Lists

    public static List<Item> GetAllTitles() =>
        [
            .. ItemStore.All(item => item.Type == ItemType.Title),
            .. ItemStore.All(item => item.Type == ItemType.LimitedTimeTitle),
        ];

    public static List<Item> GetOwnedTitleItems() =>
        GetAllTitles().Filter(title => GetOwnedStatusOfTitle(title.Reference));

    public static List<Item> GetAllNonTimedTitles() => GetAllTitles().Filter(title => !IsTimedTitle(title.Reference));

    public static List<TitleData> GetOwnedTitles() => ViewData(GetOwnedTitleItems());

    public static List<TitleData> GetUnownedTitles() =>
        ViewData(GetAllTitles().Filter(title => !GetOwnedStatusOfTitle(title.Reference)));

    public static List<TitleData> GetAllTitlesViewData() => ViewData(GetAllTitles());

    public static List<TitleData> GetTimedTitlesForCurrentEvents() =>
        EventStore.GetAllActive().Map(GetTimedTitlesForEvent).Flatten();

    /// <summary>
    /// The two halves are judged differently: ordinary titles by their achievement and reward,
    /// timed ones by whether an active event pays them.
    /// </summary>
    public static List<TitleData> GetAllCurrentlyObtainableTitles() =>
        [.. ViewData(GetAllNonTimedTitles().Filter(CheckTitleIsObtainable)), .. GetTimedTitlesForCurrentEvents()];

    public static List<TitleData> GetTimedTitlesForEvent(Event timedEvent)
    {
        var titles = new List<string>();
        foreach (var tier in EventRewardStore.ForEvent(timedEvent.Reference))
        {
            // Tiers that pay something other than an item are passed over.
            if (tier.RewardsReference is not { RewardModel: Reward.Model.Item, RewardReference: var reference })
                continue;
            // An item missing from ItemStore is logged and skipped, so one bad reward does not
            // cost the event its other titles.
            if (ItemStore.Get(reference) == null)
                Log.Exception("RewardWrongItemException", $"Item {reference} does not exist");
            else if (IsTimedTitle(reference))
                titles.Add(reference);
        }
        // Several tiers may pay the same title, which is shown once, at its first place. The
        // event's finish becomes the expiry on display.
        return titles.DistinctPreservingOrder().Map(reference => GetViewDataForTitle(reference, timedEvent.Finish));
    }

    /// <summary>The owned titles, then those that can still be earned.</summary>
    public static List<TitleData> GetVisibleTitles(TitleFilterMode filterMode)
    {
        // Owned titles are taken out here because they head the list already; without this they
        // would appear twice.
        var others = GetAllCurrentlyObtainableTitles().Filter(title => !GetOwnedStatusOfTitle(title.TitleReference));
        return FilterTitles([.. SortTitles(GetOwnedTitles()), .. SortTitles(others)], filterMode);
    }

    /// <summary>
    /// Order: limited-time, mastery, VIP, then regular titles from the highest tier down. It relies
    /// on a title having just one kind, since one that matched two would be listed twice.
    /// </summary>
    public static List<TitleData> SortTitles(List<TitleData> titles)
    {
        var regular = titles.Filter(title => IsRegularTitle(title.TitleReference));
        // Comparing b with a sorts downwards: tiers 1, 4, 2 become 4, 2, 1. List.Sort is not
        // stable, so titles of equal tier may change places.
        regular.Sort((a, b) => b.Tier.CompareTo(a.Tier));
        return
        [
            .. FilterTitles(titles, TitleFilterMode.OnlyLimited),
            .. FilterTitles(titles, TitleFilterMode.OnlyStageMastery),
            .. FilterTitles(titles, TitleFilterMode.OnlyVIP),
            .. regular,
        ];
    }

    public static List<TitleData> FilterTitles(List<TitleData> titles, TitleFilterMode filterMode)
    {
        switch (filterMode)
        {
            case TitleFilterMode.ShowAll:
                // This is the caller's own list, not a copy, so changing the result changes the
                // input.
                return titles;
            case TitleFilterMode.OnlyLimited:
                return titles.Filter(title => IsTimedTitle(title.TitleReference));
            case TitleFilterMode.OnlyStageMastery:
                return titles.Filter(title => IsMasteryTitle(title.TitleReference));
            case TitleFilterMode.OnlyVIP:
                return titles.Filter(title => IsVIPTitle(title.TitleReference));
            case TitleFilterMode.OnlyTier4:
                return OfTier(4);
            case TitleFilterMode.OnlyTier3:
                return OfTier(3);
            case TitleFilterMode.OnlyTier2:
                return OfTier(2);
            case TitleFilterMode.OnlyTier1:
                return OfTier(1);
            default:
                Log.Exception(
                    "TitleHelperFilterTitlesException",
                    $"Title filter mode: {filterMode} is not implemented."
                );
                // An unknown mode is logged and treated like ShowAll, so the player sees too many
                // titles rather than none.
                return titles;
        }

        // Tier modes cover regular titles only: a mastery title with a tier setting of 4 does not
        // show under OnlyTier4.
        List<TitleData> OfTier(int tier) =>
            titles.Filter(title => IsRegularTitle(title.TitleReference) && title.Tier == tier);
    }

    // Achievements

    public static List<Achievement> GetAssociatedAchievementListForTitle(string reference) =>
        AchievementStore
            .AllAchievements()
            .Filter(each => each.GetSpecificRewardByItemType(ItemType.Title)?.RewardReference == reference);

    /// <summary>Of the achievements that pay a title, the first of the kind that is in use: tiered or one-shot.</summary>
    public static Achievement? GetAssociatedAchievement(List<Achievement> achievements) =>
        achievements.Find(each =>
            TieredAchievementHelper.IsTieredAchievement(each) == Feature.Enabled(Feature.TieredAchievements)
        );

    /// <summary>
    /// Two conditions must hold: an achievement of the kind in use pays the title, and there is
    /// either a reward for it in RewardStore or, for a mastery title, a stage that is eligible for
    /// mastery.
    /// </summary>
    public static bool CheckTitleIsObtainable(Item title)
    {
        var reference = title.Reference;
        if (AchievementOf(reference) == null)
            return false;
        return RewardStore.Find(reward => reward.RewardReference == reference) != null
            || IsMasteryTitle(reference)
                && StageStore.Get(GetStageReferenceForMasteryTitle(reference)) is { IsEligibleForStageMastery: true };
    }

    /// <summary>
    /// Null when no achievement pays the title, or when those that do are of the kind not in use.
    /// </summary>
    static Achievement? AchievementOf(string reference) =>
        GetAssociatedAchievement(GetAssociatedAchievementListForTitle(reference));

    // Display

    public static TitleData GetViewDataForTitle(string reference, DateTime? expiryTimeToDisplay = null)
    {
        var data = new TitleData(
            reference,
            GetTierOfTitle(reference),
            GetNameOfTitle(reference),
            GetToolTipOfTitle(reference),
            GetTemplateReference(reference)
        );
        // A given expiry decides the source, and the achievement is then not looked up.
        if (expiryTimeToDisplay is { } expiry)
            return data with { Source = TitleData.TitleSource.LimitedTime, ExpiryTimeToDisplay = expiry };
        // Without an achievement the source stays at the enum's first value, Generic.
        if (AchievementOf(reference) is not { } achievement)
            return data;
        return data with
        {
            Source = TitleData.TitleSource.Achievement,
            AssociatedAchievement = PlayerAchievementStore.Get(achievement.Reference),
        };
    }

    /// <summary>
    /// Builds the reference that GetStageReferenceForMasteryTitle takes apart, so the two must keep
    /// the same separator.
    /// </summary>
    public static TitleData GetMasteryTitleDataForStage(string stageReference) =>
        GetViewDataForTitle($"{MASTERY_TITLE_PREFIX}_{stageReference}");

    public static int GetTierOfTitle(string reference)
    {
        var key = $"title.{reference}.tier";
        return SettingStore.ContainsKey(key) ? SettingStore.GetInt(key) : DEFAULT_TITLE_TIER;
    }

    /// <summary>
    /// The empty reference stands for no title worn and must not be looked up as a translation.
    /// </summary>
    public static string GetNameOfTitle(string reference) =>
        reference == "" ? "" : TranslationStore.GetTranslation(reference + ".title");

    public static string GetToolTipOfTitle(string reference)
    {
        if (reference == "")
            return "";
        if (!IsMasteryTitle(reference))
            return TranslationStore.GetTranslation(reference + ".description");
        // Mastery titles share one translated text, filled with the stage's name and the number of
        // correct clues its achievement asks for. If either is unknown, 0 or an empty name is put
        // in.
        var stage = GetStageReferenceForMasteryTitle(reference);
        var clues = AchievementStore.Get(AchievementType.StageCluesCorrect(stage))?.ProgressRequired ?? 0;
        return TranslationStore.GetTranslation(
            "title_stage_mastery.description",
            clues,
            StageStore.Get(stage)?.Name ?? ""
        );
    }

    /// <summary>
    /// The mastery slice keeps its underscore: "title_stage_mastery_abc" gives "plaque_abc". A
    /// regular title of tier 3 gives "plaque_tier3", and VIP and timed titles put "plaque_" before
    /// the whole reference.
    /// </summary>
    public static string GetTemplateReference(string reference) =>
        IsMasteryTitle(reference) ? "plaque" + reference[MASTERY_TITLE_PREFIX.Length..]
        : IsRegularTitle(reference) ? $"plaque_tier{GetTierOfTitle(reference)}"
        : "plaque_" + reference;

    static List<TitleData> ViewData(List<Item> titles) => titles.Map(title => GetViewDataForTitle(title.Reference));
}
