/*
 * Turns a journey multiplier into a ribbon's text and picture. Initialize takes the multiplier
 * from its logic and hands it to Show, which hides the ribbon on null.
 */
using static Brindlex.RefData.JourneyMultiplier;

namespace Brindlex.Lobby;

/// <summary>The bonus or the discount that is running, such as "+50% XP".</summary>
public sealed class StageJourneyMultiplierRibbon() : StagePerk(Ui.Tag.Ribbon)
{
    public const string JOURNEY_MULTIPLIER_PRIORITY_KEY = "stage_ribbon.priority.journey_multiplier";

    public static int GetPriority() => SettingStore.GetInt(JOURNEY_MULTIPLIER_PRIORITY_KEY);

    /// <summary>
    /// A missing logic and an inactive one both fail the pattern, so either hides the ribbon.
    /// </summary>
    public override void Initialize(
        StagePerkLogicFactory logicFactory,
        GameplaySettings gameplaySettings,
        IBetTier currentBet
    ) => Show(logicFactory.CreateJourneyMultiplierStagePerkLogic() is { Active: true } logic ? logic.Multiplier : null);

    /// <summary>
    /// The text holds the multiplier's own value, which does not scale with the bet.
    /// </summary>
    public override void ChangeBet(IBetTier betTier) { }

    internal void Show(JourneyMultiplier? multiplier)
    {
        Active = multiplier != null;
        if (multiplier == null)
            return;
        // The key comes from the enum name: XpMultiplier gives "stage_ribbon.xp_multiplier", so
        // each bonus type needs a translation under its own key.
        Text = TranslationStore.GetTranslation(
            "stage_ribbon." + $"{multiplier.BonusType}".Underscore(),
            JourneyMultipliersHelper.FormatMultiplierValue(multiplier)
        );
        Icon = PictureOf(multiplier);
    }

    /// <summary>
    /// The fallback to "star" covers the whole switch: an unlisted type, and also a listed one
    /// whose icon comes back null.
    /// </summary>
    static string PictureOf(JourneyMultiplier multiplier) =>
        multiplier.BonusType switch
        {
            BonusTypes.PowerupRespinDiscount => "bomb",
            BonusTypes.WinStreakSaverDiscount => "fire",
            BonusTypes.ClubActivityPointsMultiplier => "tent",
            BonusTypes.CategoryShufflerDiscount => "dice",
            BonusTypes.XpMultiplier => "xp",
            BonusTypes.CollectibleMultiplier => PictureOfFinds(multiplier.BonusTargetReference),
            BonusTypes.CollectionEventPointsMultiplier => JourneyCollectionStore
                .CurrentInstantRewardEvent(Vesker.User.Level)
                .Icon(),
            _ => null,
        } ?? "star";

    /// <summary>
    /// "All" in any letter case gives the puzzle picture; a reference that the store lacks gives
    /// null, which PictureOf turns into a star.
    /// </summary>
    static string? PictureOfFinds(string subject) =>
        subject == "" || subject.Equals("all", StringComparison.OrdinalIgnoreCase)
            ? "puzzle"
            : CollectibleStore.Get(subject)?.Icon();
}
