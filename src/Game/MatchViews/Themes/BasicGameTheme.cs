/*
 * Gives a match the stage's look and takes its event points from an optional updater. Without one,
 * no points are granted, the points chip is hidden and there is no found text.
 */
namespace Brindlex.MatchViews;

/// <summary>The theme of every match but those of a stage event.</summary>
/// <param name="updater">Rolls the collection points of each clue, in matches that earn some.</param>
public sealed class BasicGameTheme(
    Stage stage,
    Rewards? rewards,
    CollectionEventPointUpdater? updater = null,
    bool decorateLeadingPlayerWithCrown = false
) : StageGameTheme(stage, rewards)
{
    public override bool ShouldDecorateLeadingPlayerWithCrown => decorateLeadingPlayerWithCrown;

    public override bool SelectedCategoryShouldGrantEventPoints() => updater is { NextClueGrantsPoints: true };

    public override void SetupHeaderForWagering(
        Node dailyDoubleHeader,
        Node finalBrindlexHeaderBg,
        Node finalBrindlexTitleFrame,
        bool finalBrindlex
    )
    {
        // Either the daily double header shows or the two final parts do, never both.
        dailyDoubleHeader.Active = !finalBrindlex;
        finalBrindlexHeaderBg.Active = finalBrindlex;
        finalBrindlexTitleFrame.Active = finalBrindlex;
    }

    public override void SetupQuestionEventPoints(Chip eventPoints)
    {
        if (updater is not { NextClueGrantsPoints: true })
        {
            eventPoints.Active = false;
            return;
        }
        // For example, 4 potential points with a multiplier of 1.5 show as 6.
        var points = (updater.NextCluePotentialPoints * updater.EventMultiplier()).RoundToNearestInt();
        GameThemeHelper.SetupEventIcon(updater.Event.Icon(), points, eventPoints);
    }

    /// <summary>
    /// Needs an event and at least 1 potential point, but does not ask whether the next clue grants
    /// them.
    /// </summary>
    public override string? FoundCollectionPointText() =>
        updater is { NextCluePotentialPoints: >= 1, Event: { } collection }
            ? GameThemeHelper.FoundCollectionPointText(collection)
            : null;
}
