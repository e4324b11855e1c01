/*
 * Maps timed content to picture names, so that callers need not know how a bundle names its art.
 * Events, collections and sets pass their bundle's name and the picture's name to BundlePicture,
 * while stages go through GameIcon or AssetBundleIcon. The literals must match the names inside
 * the bundles, since nothing here checks them.
 */
using static Brindlex.RefData.StageExtensions;

namespace Brindlex.RefData;

/// <summary>The pictures that dress timed content, by their names in its bundle. Each is null until the bundle is on this device.</summary>
public static class BundlePictures
{
    public static string? ButtonImage(this Event timed) => BundlePicture(timed.AssetBundleName, "lobby_button");

    /// <summary>
    /// The reward's reference is itself the picture's name. A null event is allowed and passes on a
    /// null bundle name.
    /// </summary>
    public static string? SponsoredRewardIcon(this Event? timed, string rewardReference) =>
        BundlePicture(timed?.AssetBundleName, rewardReference);

    public static string? SweepstakesEntryIcon(this Event? timed) =>
        BundlePicture(timed?.AssetBundleName, "sweepstakes_entry_icon");

    public static string? SponsorshipMailIcon(this Event? timed) =>
        BundlePicture(timed?.AssetBundleName, "sponsorship_mail_icon");

    public static string? InGameFloor(this Stage stage) => stage.GameIcon("ingame_floor");

    public static string? ThemedBackground(this Stage stage) => stage.GameIcon("game_background");

    public static string? BorderSide(this Stage stage) => stage.AssetBundleIcon("border_side");

    public static string? BorderTop(this Stage stage) => stage.AssetBundleIcon("border_top");

    public static string? PhotoClue(this Stage stage, string questionReference) =>
        stage.AssetBundleIcon(questionReference);

    /// <summary>
    /// The index goes into the name unchanged, so 2 asks for "mountain_2".
    /// </summary>
    public static string? CollectionMountainSprite(this JourneyCollection collection, int index) =>
        BundlePicture(collection.AssetBundleName, $"mountain_{index}");

    public static string? RewardGenerationRoomBackground(this JourneyCollection collection) =>
        BundlePicture(collection.AssetBundleName, "room_background");

    public static string? HomePanelOrnamentTileBackground(this JourneyCollection collection) =>
        BundlePicture(collection.AssetBundleName, "home_panel_ornament_tile_background");

    /// <summary>
    /// Sets use the same two names, "game_background" and "ingame_floor", that stages ask for.
    /// </summary>
    public static string? BackgroundSprite(this SetLto set) => BundlePicture(set.AssetBundleName, "game_background");

    public static string? FloorSprite(this SetLto set) => BundlePicture(set.AssetBundleName, "ingame_floor");
}
