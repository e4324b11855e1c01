namespace Brindlex.Match;

/// <summary>What the screens need in order to dress a match.</summary>
/// <param name="Stage">Whose look is worn, which need not be the stage played.</param>
/// <param name="Updater">Rolls the collection points of each clue, in matches that earn some.</param>
/// <param name="CalculateEventPoints">Only in a themed room: the points of a right answer, by whether its category is themed.</param>
public sealed record ThemeChoice(
    Stage Stage,
    Rewards? Rewards,
    CollectionEventPointUpdater? Updater = null,
    bool ShouldDecorateLeadingPlayerWithCrown = false,
    Func<bool, int>? CalculateEventPoints = null)
{
    public bool IsEventTheme => CalculateEventPoints != null;
}
