namespace Brindlex.Lobby;

/// <summary>Tells its owner, within a second, when an event, a tournament or a limited-time stage is announced, starts or ends.</summary>
public sealed class TimedFeatureHelper(Node owner, User user)
{
    const float PollInterval = 1;

    List<Event> runningEvents = [],
        announcedEvents = [];
    List<Tournament> runningTournaments = [];
    List<Stage> runningLimitedTimeStages = [];
    Action? callbacks;
    Action? onNewShortDailyCalendarRewardCallback;
    bool firstRun = true;

    /// <summary>A countdown with less than this left counts as over.</summary>
    public static TimeSpan SafeEndingTime => TimeSpan.FromSeconds(1);

    public void RegisterCallback(Action callback) => callbacks += callback;

    /// <summary>Runs once, when the calendar has a reward ready.</summary>
    public void RegisterShortDailyCalendarCallback(Action callback) => onNewShortDailyCalendarRewardCallback = callback;

    public void StartPollingForTimedFeatureUpdates() => owner.Repeat(PollInterval, PollForTimedFeatureUpdates);

    void PollForTimedFeatureUpdates()
    {
        if (AnythingStartedOrEnded())
            Guarded.Run(callbacks);
        if (onNewShortDailyCalendarRewardCallback != null && ShortDailyCalendarHelper.HasUnclaimedReward)
            ActionExtensions.InvokeOnce(ref onNewShortDailyCalendarRewardCallback);
        firstRun = false;
    }

    // The lists behind the first that has changed are left for the next poll.
    bool AnythingStartedOrEnded() =>
        Changed(ref runningEvents, EventStore.GetAllActive())
        || Changed(ref announcedEvents, EventStore.All(timed => timed.Scheduled))
        || Changed(ref runningTournaments, TournamentStore.AllActive())
        || Changed(ref runningLimitedTimeStages, LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(user));

    /// <summary>The first run only takes down what there is.</summary>
    bool Changed<T>(ref List<T> known, List<T> current)
        where T : notnull
    {
        if (current.HasSameElementsAs(known))
            return false;
        known = current;
        return !firstRun;
    }
}
