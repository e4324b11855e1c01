/*
 * Shows the points of the event that the stage itself carries, provided that the event stage is
 * active and unlocked for the user.
 */
namespace Brindlex.Match;

public sealed class ThemedEventPointsStagePerkLogic(Stage stage, User user, GameplaySettings gameplaySettings)
    : IEventPointsStagePerkLogic
{
    public bool ShouldShowPerk => stage.IsActiveEventStage && stage.IsUnlocked(user);
    public Event? Event => stage.Event;
    public bool ShowGenericDescription => false;

    public int MaxPoints(IBetTier bet) => EventHelper.GetMaxEventPointsForStage(stage, bet, user, gameplaySettings);
}
