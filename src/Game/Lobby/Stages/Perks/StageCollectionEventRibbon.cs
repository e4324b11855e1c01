/*
 * Dresses the event points perk as a ribbon, with its own wording and with a priority from the
 * settings by which the ribbons are sorted.
 */
namespace Brindlex.Lobby;

/// <summary>Says that a stage pays into the collection event, and how much where that is known.</summary>
public sealed class StageCollectionEventRibbon(bool rewardGenerator)
    : StageEventPointsPerk(rewardGenerator, Ui.Tag.Ribbon)
{
    public const string COLLECTION_POINTS_PRIORITY_KEY = "stage_ribbon.priority.collection_points";
    public const string REWARD_GENERATORS_PRIORITY_KEY = "stage_ribbon.priority.reward_generators";

    public int GetPriority() =>
        RewardGenerator
            ? SettingStore.GetInt(REWARD_GENERATORS_PRIORITY_KEY)
            : SettingStore.GetInt(COLLECTION_POINTS_PRIORITY_KEY);

    /// <summary>
    /// ShowAmount calls this for each number it shows, so a generic description stays the same text
    /// while a count runs.
    /// </summary>
    protected override string Format(long amount) =>
        Logic.ShowGenericDescription
            ? TranslationStore.GetTranslation("stage_ribbon.generic")
            : TranslationStore.GetTranslation("stage_ribbon.win", base.Format(amount));
}
