/*
 * Finds the art templates for timed content by turning an object and a fixed asset name into a
 * lookup. Events, promotions, sets, generators and sweepstakes call LoadTemplate with their
 * bundle's name, and collections do so through their own Template helper. Stages choose between
 * their bundle and the art that ships with the game, and tournaments use shipped art alone. The
 * asset names must match those in the bundles, and callers must be ready for null.
 */
using static Brindlex.App.AssetBundleManager;

namespace Brindlex.RefData;

/// <summary>The templates that dress timed content, by their names in its bundle. Each is null until the bundle is on this device.</summary>
public static class BundleTemplates
{
    extension(Event timed)
    {
        public ArtTemplate? RewardTemplate() => LoadTemplate(timed.AssetBundleName, "event_reward");

        public ArtTemplate? Banner() => LoadTemplate(timed.AssetBundleName, "event_banner_thin");

        public ArtTemplate? GetRewardAnimatorController() =>
            LoadTemplate(timed.AssetBundleName, "results_event_progression_animatable_reward");
    }

    extension(Stage stage)
    {
        public ArtTemplate? ModalTopBanner() => stage.Template("modal_top_banner", "ModalTopBanners");

        public ArtTemplate? LoadStageMiniBgContent() => stage.Template("event_mini_stage", "StageMiniBgContent");

        public ArtTemplate? LoadAnimatableTemplate() => stage.Template("animatable_content", "AnimatableContent");

        // Returns a view made from the template, not the template itself; a missing template gives
        // null without a call to Instantiate.
        public ArtView? InstantiateThemedBackgroundAdditions() =>
            stage.Template("game_background_additions", "GameBackgroundAdditions")?.Instantiate();

        public ArtView? InstantiateThemedCategoryBorder() =>
            stage.Template("category_border", "ClueBoards")?.Instantiate();

        // A stage without a bundle name takes shipped art, filed by kind and then by reference:
        // for the stage "jackpot", "ModalTopBanners" leads to "stages/modal_top_banners/jackpot".
        // A stage with a bundle name does not fall back on shipped art when the bundle yields
        // nothing.
        ArtTemplate? Template(string assetName, string shippedFolder) =>
            string.IsNullOrEmpty(stage.AssetBundleName)
                ? Shipped($"stages/{shippedFolder.Underscore()}/{stage.Reference}")
                : LoadTemplate(stage.AssetBundleName, assetName);
    }

    extension(JourneyCollection collection)
    {
        public ArtTemplate? CollectionRoomBackground() => collection.Template("room_background");

        // Looks for a numbered asset, so 2 asks for "room_background_2"; the overload without an
        // index asks for plain "room_background".
        public ArtTemplate? CollectionRoomBackground(int index) => collection.Template($"room_background_{index}");

        public ArtTemplate? GeneratedRewardsModalBackgroundDecoration() =>
            collection.Template("generated_reward_modal_background_decoration");

        public ArtTemplate? GeneratedRewardsModalForegroundDecoration() =>
            collection.Template("generated_reward_modal_foreground_decoration");

        public ArtTemplate? SocialModeButtonDecoration() => collection.Template("social_mode_button_decoration");

        public ArtTemplate? FriendPickerModalRibbon() => collection.Template("friend_picker_ribbon");

        public ArtTemplate? RewardGeneratorCollectionForegroundDecoration() => collection.Template("foreground");

        public ArtTemplate? JourneyCollectionMountain(int index) => collection.Template($"collection_mountain_{index}");

        public ArtTemplate? InfoModalMountainDiagram() => collection.Template("info_modal_mountain_diagram");

        public ArtTemplate? GeneratedRewardContainer(int presentIndex) =>
            collection.Template($"generated_reward_container_{presentIndex}");

        public ArtTemplate? MountainTopperIcon(int mountainIndex) =>
            collection.Template($"collection_mountain_topper_{mountainIndex}");

        public ArtTemplate? InfoReward() => collection.Template("info_reward");

        public ArtTemplate? InfoRewardGenerator() => collection.Template("info_reward_generator");

        public ArtTemplate? LoadStageMiniBgContent() => collection.Template("event_mini_stage");

        public ArtTemplate? LoadAnimatableTemplate() => collection.Template("animatable_content");

        // Unlike the stage's helper, this one has no shipped folder to turn to, so a collection's
        // art comes from its bundle or not at all.
        ArtTemplate? Template(string assetName) => LoadTemplate(collection.AssetBundleName, assetName);
    }

    /// <summary>
    /// The receiver may be null, so callers can ask without first checking that a promotion is
    /// running; the bundle name is then null as well.
    /// </summary>
    extension(Promotion? promotion)
    {
        public ArtTemplate? SpinnerTemplate() => LoadTemplate(promotion?.AssetBundleName, "spinner_template");

        public ArtTemplate? LoadingBackgroundTemplate() =>
            LoadTemplate(promotion?.AssetBundleName, "loading_screen_template");

        public ArtTemplate? InterstitialAdMessageTemplate() =>
            LoadTemplate(promotion?.AssetBundleName, "interstitial_ad_message_template");

        public ArtTemplate? LimitedDealConfig() => LoadTemplate(promotion?.AssetBundleName, "lto_config");
    }

    public static ArtTemplate? Scenery(this SetLto set) => LoadTemplate(set.AssetBundleName, "set_scenery");

    public static ArtTemplate? CategoryBorder(this SetLto set) => LoadTemplate(set.AssetBundleName, "category_border");

    public static ArtTemplate? StoreBanner(this SetLto set) => LoadTemplate(set.AssetBundleName, "shop_banner");

    /// <summary>
    /// The bundle belongs to the generator's event, which may be null. The generator's number picks
    /// the asset, so number 3 asks for "reward_generator_3".
    /// </summary>
    public static ArtTemplate? Icon(this RewardGenerator generator) =>
        LoadTemplate(generator.Event?.AssetBundleName, $"reward_generator_{generator.GeneratorNumber}");

    public static ArtTemplate? PrizeDisplay(this Sweepstakes sweepstakes) =>
        LoadTemplate(sweepstakes.AssetBundleName, "sweepstakes_prize_display");

    /// <summary>
    /// The tournament's reference is the picture's name in a shipped folder, so a new tournament
    /// needs a picture there to get a background.
    /// </summary>
    public static ArtTemplate? LoadStageMiniBgContent(this Tournament tournament) =>
        Shipped("tournaments/stage_mini_bg_content/" + tournament.Reference);

    /// <summary>
    /// Looks for the picture first, so that missing art comes back as null, as it does for the
    /// bundles, and callers handle both alike.
    /// </summary>
    static ArtTemplate? Shipped(string picture) => Pictures.Exists(picture) ? ArtTemplate.Of(picture, Fit.Cover) : null;
}
