/*
 * Keeps the worn frame, board, stamp and league badge as references in UserDataStore and tells
 * listeners when one changes. Equipping looks the item up, checks its type and ownership, and then
 * Wear saves the reference and raises the event of that type. Titles come in through the same
 * methods but are handed to TitleHelper, which saves them and raises its own event. What the
 * player has already seen is tracked separately, with one ZPlayerPrefs key per item, and feeds the
 * unseen counts.
 */
namespace Brindlex.Data;

/// <summary>What dresses the player's picture: frame, board, stamp, title and league badge.</summary>
public static partial class PlayerDecorationHelper
{
    public const string EQUIPPED_FRAME_SETTING = "equipped_frame";
    public const string EQUIPPED_STAMP_SETTING = "equipped_stamp";
    public const string EQUIPPED_BOARD_SETTING = "equipped_board";
    public const string EQUIPPED_TITLE_SETTING = TitleHelper.EQUIPPED_SETTING;
    public const string LEAGUE_BADGE_SETTING = "league_badge";
    const string SeenMarkersInitialized = "seen_decorations_initialized";

    /// <summary>Each passes the new reference, empty when the decoration was taken off.</summary>
    public static event Action<string>? OnStampChange,
        OnBoardChange,
        OnFrameChange,
        OnLeagueBadgeChange;

    public static PlayerDecoration GetActiveDecorations() =>
        new(TitleHelper.GetActive(), GetActiveFrame(), GetActiveBoard(), GetActiveStamp(), GetActiveLeagueBadge());

    /// <summary>
    /// An item type without a setting key gives "" and the store is not asked.
    /// </summary>
    public static string GetActiveDecoration(string itemType) =>
        GetKeyForItemType(itemType) is { Length: > 0 } key ? UserDataStore.GetString(key, "") : "";

    public static string GetActiveFrame() => GetActiveDecoration(ItemType.Frame);

    public static string GetActiveBoard() => GetActiveDecoration(ItemType.Board);

    public static string GetActiveStamp() => GetActiveDecoration(ItemType.Stamp);

    /// <summary>
    /// The badge is a tier rather than an owned item, so it has its own key outside
    /// GetKeyForItemType and reads "0" until a tier is saved.
    /// </summary>
    public static string GetActiveLeagueBadge() => UserDataStore.GetString(LEAGUE_BADGE_SETTING, "0");

    /// <summary>
    /// A saved reference is not enough: if ItemStore has no item for it, nothing counts as worn.
    /// </summary>
    public static bool HasActiveDecoration(string itemType) => ItemStore.Get(GetActiveDecoration(itemType)) != null;

    public static string GetKeyForItemType(string itemType) =>
        itemType switch
        {
            ItemType.Board => EQUIPPED_BOARD_SETTING,
            ItemType.Frame => EQUIPPED_FRAME_SETTING,
            ItemType.Stamp => EQUIPPED_STAMP_SETTING,
            ItemType.Title => EQUIPPED_TITLE_SETTING,
            _ => "",
        };

    /// <summary>
    /// Hands out the delegate as it stands now, so fetch it anew for each change. It is null when
    /// nobody listens, and for titles, whose event is TitleHelper.OnChange.
    /// </summary>
    public static Action<string>? GetEventForItemType(string itemType) =>
        itemType switch
        {
            ItemType.Board => OnBoardChange,
            ItemType.Frame => OnFrameChange,
            ItemType.Stamp => OnStampChange,
            _ => null,
        };

    /// <summary>
    /// The type must match exactly: a limited-time title is refused when it is asked for as
    /// ItemType.Title.
    /// </summary>
    public static bool CanEquipDecorationItem(Item? item, string type) =>
        item != null && item.Type == type && IsOwned(item);

    public static bool Equip(Item item) => Equip(item.Reference, item.Type);

    public static bool Equip(string itemReference, string itemType)
    {
        var item = ItemStore.Get(itemReference);
        if (!CanEquipDecorationItem(item, itemType))
            return false;
        if (ItemType.IsTitle(itemType))
        {
            // SetActive repeats the type and ownership checks that have just passed, so its result
            // is not needed here.
            TitleHelper.SetActive(item);
            return true;
        }
        Wear(itemType, itemReference);
        // Wearing a decoration counts as seeing it, which takes it out of the unseen count.
        MarkSeen(itemType, itemReference);
        return true;
    }

    public static void Unequip(string itemType)
    {
        if (itemType == ItemType.Title)
            TitleHelper.ClearActiveTitle();
        else
            Wear(itemType, "");
    }

    public static void UpdateLeagueBadge(string tier)
    {
        UserDataStore.Set(LEAGUE_BADGE_SETTING, tier);
        OnLeagueBadgeChange?.Invoke(tier);
    }

    public static List<Item> GetOwnedDecorations(string itemType) => AllOfType(itemType).Filter(IsOwned);

    public static List<Item> GetAllFrames() => AllOfType(ItemType.Frame);

    public static List<Item> GetAllBoards() => AllOfType(ItemType.Board);

    /// <summary>The colour of the score on a board; black unless the reference data names another.</summary>
    public static Color GetBoardTextColor(string boardReference)
    {
        // For a board "x" the key is "board.x.text_color". A missing key and a value that does not
        // parse both end in black.
        var key = $"board.{boardReference}.text_color";
        return SettingStore.ContainsKey(key) && Color.TryParse(SettingStore.GetString(key), out var color)
            ? color
            : Color.Black;
    }

    // What the player has seen is remembered on the device only.

    public static string SeenKey(string type, string reference) => $"seen_{type}_{reference}";

    public static void MarkSeen(string type, string reference) => ZPlayerPrefs.SetInt(SeenKey(type, reference), 1);

    public static void MarkUnseen(string type, string reference) => ZPlayerPrefs.DeleteKey(SeenKey(type, reference));

    /// <summary>
    /// Only the presence of the key matters, not its value, which is why MarkUnseen deletes the key
    /// instead of writing 0.
    /// </summary>
    public static bool Unseen(string type, string reference) => !ZPlayerPrefs.HasKey(SeenKey(type, reference));

    public static bool Unseen(Item item) => Unseen(item.Type, item.Reference);

    public static void MarkAllDecorationsAsSeen()
    {
        // Decorations not yet owned are passed over, so they still show as unseen once the player
        // gets them.
        foreach (var held in PlayerItemStore.AllItems)
            if (held is { Owned: true, Item: { IsDecoration: true } item } && Unseen(item))
                MarkSeen(item.Type, item.Reference);
    }

    public static void MarkAllDecorationsAsUnseen()
    {
        foreach (var item in ItemStore.All(item => item.IsDecoration))
            MarkUnseen(item.Type, item.Reference);
    }

    /// <summary>What was owned before this device first looked raises no badge.</summary>
    public static void LazyInitializeSeenMarkers()
    {
        // The flag makes this a one-time step. Running it again would mark newly won decorations
        // as seen before the player looked at them.
        if (ZPlayerPrefs.HasKey(SeenMarkersInitialized))
            return;
        ZPlayerPrefs.SetInt(SeenMarkersInitialized, 1);
        MarkAllDecorationsAsSeen();
    }

    public static int CountUnseenDecorations(string itemType)
    {
        // Has to come before the count; otherwise a device without markers would report everything
        // owned as unseen.
        LazyInitializeSeenMarkers();
        return GetOwnedDecorations(itemType).Count(item => Unseen(item));
    }

    static void Wear(string itemType, string reference)
    {
        // Saved before the event is raised, so a listener that reads the active decoration gets
        // the new one.
        UserDataStore.Set(GetKeyForItemType(itemType), reference);
        GetEventForItemType(itemType)?.Invoke(reference);
    }

    static bool IsOwned(Item item) => PlayerItemStore.Get(item.Reference) is { Owned: true };

    /// <summary>
    /// Asking for ItemType.Title also brings the limited-time titles, which have an item type of
    /// their own.
    /// </summary>
    static List<Item> AllOfType(string itemType) =>
        itemType == ItemType.Title ? TitleHelper.GetAllTitles() : [.. ItemStore.All(item => item.Type == itemType)];
}
