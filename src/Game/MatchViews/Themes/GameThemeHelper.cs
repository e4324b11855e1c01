/*
 * Holds the steps that themes and their callers share: applying a look in order, filling the
 * points chip and wording the found text.
 */
namespace Brindlex.MatchViews;

public static class GameThemeHelper
{
    const string PlainEventIcon = "tickets";

    /// <summary>Floor, light and additions in one; once for a backdrop. Without a stage the plain studio stays.</summary>
    public static void ApplyLook(this IGameTheme theme, Backdrop backdrop)
    {
        // Set before the check, so a theme that shows no background still gets its say on the
        // floor.
        theme.SetFloorSprite(backdrop);
        if (!theme.ShowBackground())
            return;
        theme.SetBackground(backdrop);
        theme.SetBackgroundAdditions(backdrop);
    }

    public static void SetupEventIcon(string? eventIcon, int numPoints, Chip eventPoints)
    {
        // Needed because BasicGameTheme switches the chip off for clues without points.
        eventPoints.Active = true;
        eventPoints.Icon = eventIcon ?? PlainEventIcon;
        eventPoints.Text = TextFormatter.LeadingCount(numPoints, space: false);
    }

    public static string FoundCollectionPointText(Event evt)
    {
        var pointName = TranslationStore.GetTranslation(
            $"journey_collection.{evt.JourneyCollection?.Reference}.point_name"
        );
        return TranslationStore.GetTranslation("journey_collection.found", pointName).ToUpperInvariant();
    }
}
