/*
 * Extends the ordinary card with the factor, the icons of running events and a lock for when there
 * are none.
 */
namespace Brindlex.MatchViews;

/// <summary>The card that multiplies event points; it is of use only while an event is running.</summary>
public sealed class PreGamePowerUpContainerEventPointsMultiplier() : PreGamePowerUpContainer("tickets")
{
    const int MostEventsShown = 2;

    public void Initialize(
        Action onClick,
        PregamePowerUpViewData? viewData,
        Action<PregamePowerUpViewData, Node> showFtueModal,
        List<Event> events
    )
    {
        // Goes first, so that the lock below can override the tick it restored.
        Initialize(onClick, viewData, showFtueModal);
        if (viewData == null)
            return;
        // The value is what comes on top of the normal points: 1 shows as 2x. The invariant
        // culture keeps a decimal point in every language.
        var factor = FormattableString.Invariant($"{viewData.Value + 1}x");
        Emblem.Add(new Tag(factor) { Style = Ui.Tag.Boost, Place = FromBottomRight(-22, 0, 56, 42) });
        // Two icons at most, at 20 and 74 from the top.
        Front.Children = Make(
            Math.Min(events.Count, MostEventsShown),
            i => new Picture(events[i].Icon()) { Place = At(20, 20 + i * 54, 48, 48) }
        );
        // An unavailable card keeps the reason it was already given.
        if (events.Count == 0 && viewData.Available)
            Lock(TranslationStore.GetTranslation("pre_game_power_up.no_event"));
    }
}
