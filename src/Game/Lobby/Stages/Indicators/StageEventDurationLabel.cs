/*
 * Shows an event's icon and remaining time, scaling in on Show and out on Hide. Refresh writes the
 * text, at once on Show and then every second after activation.
 */
namespace Brindlex.Lobby;

/// <summary>An event's picture with the time it has left.</summary>
public sealed class StageEventDurationLabel() : Chip(Ui.Tag.Dark, 38, "")
{
    const float ScaleSeconds = .25f;

    Event? shown;

    public void Show(Event? evt)
    {
        shown = evt;
        if (evt != null)
            Icon = EventHelper.IconOrStar(evt);
        Refresh();
        this.ScaleTo(1, ScaleSeconds, Ease.OutExpo).Then(() => this.Gleam());
    }

    public void Hide() => this.ScaleTo(0, ScaleSeconds, Ease.InExpo);

    protected override void Activated() => Repeat(1, Refresh);

    /// <summary>
    /// The cast drops fractions of a second, so 12.9 seconds are formatted as 12.
    /// </summary>
    void Refresh() =>
        Text =
            shown == null
                ? TranslationStore.GetTranslation("na")
                : TextFormatter.LongDuration(
                    TimeSpan.FromSeconds((long)Tollver.TimeUntil(shown.GetEndDate()).TotalSeconds)
                );
}
