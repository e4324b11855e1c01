/*
 * Decides whether the theatre is offered by checking the feature switch, then the player's level,
 * then whether there are goals.
 */
namespace Brindlex.Progression;

/// <summary>Whether the lobby offers the theatre, or the plain advertisement for coins in its place.</summary>
public static class AdTheatreHelper
{
    public enum State
    {
        FeatureUnavailable,
        /// <summary>
        /// One value for two cases that the lobby treats alike: a player below the level sees the
        /// locked button, one with goals the open one.
        /// </summary>
        TooLowLevelOrHasGoals,
    }

    public static int LevelRequirement => SettingStore.GetInt(FeatureLadder.AdTheatreLevelKey);

    public static bool IsAdTheatreUnlocked(int playerLevel) => playerLevel >= LevelRequirement;

    /// <summary>
    /// More than a query: once the level is reached it may renew the goals. Below the level it
    /// returns before it touches the delegator.
    /// </summary>
    public static State RefreshAndCheckIfAdTheatreGoalsAvailableToUser(User user)
    {
        if (Feature.Disabled(Feature.AdTheatre))
            return State.FeatureUnavailable;
        if (!IsAdTheatreUnlocked(user.Level))
            return State.TooLowLevelOrHasGoals;
        var delegator = GoalDelegatorFactory.GetAdTheatreDelegator(user);
        delegator.RefreshGoalsIfNeeded();
        return delegator.CurrentGoals.Count > 0 ? State.TooLowLevelOrHasGoals : State.FeatureUnavailable;
    }

    public static bool IsOffered(User user) =>
        RefreshAndCheckIfAdTheatreGoalsAvailableToUser(user) == State.TooLowLevelOrHasGoals;
}
