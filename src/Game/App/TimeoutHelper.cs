/*
 * Keeps one pending routine for each reference, scheduled on World and not on a scene's
 * controller. Registering replaces, firing removes the entry, and unregistering stops the routine;
 * callers without a name of their own get a counted one.
 */
using System.Globalization;

namespace Brindlex.App;

/// <summary>Named one-shot time-outs in game time. They outlive changes of scene.</summary>
public sealed class TimeoutHelper
{
    public const float TIMEOUT_GAME_PLATFORM_AUTH = 40;
    public const float TIMEOUT_OPEN_INTERSTITIAL_AD = 3;
    public const float TIMEOUT_SOCIAL_CHALLENGE_RESULT = 10;
    public const float TIMEOUT_FETCH_FB_FRIENDS = 10;
    public const float TIMEOUT_FRIEND_PICKER_STRANGER_QUERY = 10;
    public const float CLUB_REFRESH_TIMEOUT = 60;
    public const float BET_CONTROLS_HIDE_TIMEOUT = 10;

    public static TimeoutHelper Instance { get; } = new();

    readonly Dictionary<string, Routine> pendingTimeouts = [];
    int lastReference;

    /// <summary>Takes the place of a time-out that is pending under the same reference.</summary>
    public void RegisterTimeout(string reference, float seconds, Action action)
    {
        // The old routine must be stopped as well as replaced, or it would still fire and remove
        // the newer entry.
        UnregisterTimeout(reference);
        var routine = World.Schedule(
            seconds,
            () =>
            {
                // Removed before the action runs, so the action may register the same reference
                // again without losing the new entry.
                pendingTimeouts.Remove(reference);
                action();
            }
        );
        // With no routine to hold, nothing is recorded and the reference does not count as
        // pending.
        if (routine != null)
            pendingTimeouts[reference] = routine;
    }

    /// <summary>Gives the reference to cancel it by.</summary>
    public string RegisterTimeout(float seconds, Action action)
    {
        var reference = (++lastReference).ToString(CultureInfo.InvariantCulture);
        RegisterTimeout(reference, seconds, action);
        return reference;
    }

    public bool TimeoutPending(string reference) =>
        pendingTimeouts.TryGetValue(reference, out var routine) && !routine.Done;

    public void UnregisterTimeout(string reference)
    {
        if (pendingTimeouts.Remove(reference, out var routine))
            routine.Stop();
    }
}
