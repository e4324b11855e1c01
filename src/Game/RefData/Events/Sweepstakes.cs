/*
 * Holds the texts, the asset bundle and the timetable of a prize draw. Texts are stored as
 * translation references and looked up in TranslationStore at each read, so no resolved text is
 * kept here. The periods carry lengths but no dates: GetCurrentPeriodForDateTime takes the event
 * for its start and lays the periods end to end from there.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A prize draw. Its event is divided into periods, each with a cap on the entries that a player can earn.</summary>
public sealed class Sweepstakes : ReferenceRecord, IEventTargetModel
{
    public int UnlockLevel { get; init; }
    public string? BaseAssetBundleName { get; init; }
    public int BaseAssetBundleVersion { get; init; }

    [JsonPropertyName("title")]
    public string? TitleReference { get; init; }

    [JsonPropertyName("entry_modal_description")]
    public string? EntryModalDescriptionReference { get; init; }

    [JsonPropertyName("entry_modal_legal_text_top")]
    public string? EntryModalLegalTextTopReference { get; init; }

    [JsonPropertyName("entry_modal_legal_text_bottom")]
    public string? EntryModalLegalTextBottomReference { get; init; }

    [JsonPropertyName("entry_modal_legal_text_link")]
    public string? EntryModalLegalTextLinkReference { get; init; }

    [JsonPropertyName("goals_modal_description")]
    public string? GoalsModalDescriptionReference { get; init; }

    [JsonPropertyName("info_modal_description")]
    public string? InfoModalDescriptionReference { get; init; }

    [JsonPropertyName("info_modal_legal_text_top")]
    public string? InfoModalLegalTextTopReference { get; init; }

    [JsonPropertyName("info_modal_legal_text_bottom")]
    public string? InfoModalLegalTextBottomReference { get; init; }

    [JsonPropertyName("info_modal_legal_text_link")]
    public string? InfoModalLegalTextLinkReference { get; init; }
    /// <summary>
    /// The order matters, since each period starts where the one before it ends; reordering the
    /// array or changing one length moves the periods that follow.
    /// </summary>
    public SweepstakesPeriod[] SweepstakesPeriods { get; init; } = [];

    public string? AssetBundleName => BaseAssetBundleName;
    public int AssetBundleVersion => BaseAssetBundleVersion;
    public int LevelRequirement => UnlockLevel;
    public bool Disabled => false;

    /// <summary>
    /// This and the properties below pair each stored reference with its translation and are
    /// nullable, so a caller must be ready for a missing text.
    /// </summary>
    public Translation? Title => TranslationStore.Get(TitleReference);
    public Translation? EntryModalDescription => TranslationStore.Get(EntryModalDescriptionReference);
    public Translation? EntryModalLegalTextTop => TranslationStore.Get(EntryModalLegalTextTopReference);
    public Translation? EntryModalLegalTextBottom => TranslationStore.Get(EntryModalLegalTextBottomReference);
    public Translation? EntryModalLegalTextLink => TranslationStore.Get(EntryModalLegalTextLinkReference);
    public Translation? GoalsModalDescription => TranslationStore.Get(GoalsModalDescriptionReference);
    public Translation? InfoModalDescription => TranslationStore.Get(InfoModalDescriptionReference);
    public Translation? InfoModalLegalTextTop => TranslationStore.Get(InfoModalLegalTextTopReference);
    public Translation? InfoModalLegalTextBottom => TranslationStore.Get(InfoModalLegalTextBottomReference);
    public Translation? InfoModalLegalTextLink => TranslationStore.Get(InfoModalLegalTextLinkReference);

    /// <summary>The first period before the start, the last one after the end; a boundary belongs to the period that follows.</summary>
    public SweepstakesPeriod? GetCurrentPeriodForDateTime(Event sweepstakesEvent, DateTime time)
    {
        // Runs as the end of the period under test, beginning at the event's start. With periods
        // of 60 and 120 minutes from 10:00 it becomes 11:00 and then 13:00, so 10:59 gives the
        // first period and 11:00 the second.
        var end = sweepstakesEvent.Start;
        foreach (var period in SweepstakesPeriods)
        {
            end = end.AddMinutes(period.PeriodDurationMinutes);
            // No lower bound is tested: earlier periods have already been ruled out, and a time
            // before the start falls into the first one.
            if (time < end)
                return period;
        }
        // Reached when the time is at or past the last end, or when there are no periods, which is
        // the one case that gives null.
        return SweepstakesPeriods is [.., var last] ? last : null;
    }

    /// <summary>
    /// Adds up the configured lengths without looking at the event's own end; periods of 60 and 120
    /// minutes give 180.
    /// </summary>
    public int GetTotalSweepstakesPeriodMinutes() =>
        SweepstakesPeriods.Map(period => period.PeriodDurationMinutes).Sum();
}
