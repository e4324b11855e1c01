namespace Brindlex.Lobby;

/// <summary>Which stages the lobby shows, where, and in which order.</summary>
public static class StageHelper
{
    public const int FINAL_RESULT_TIER_COUNT = 4;

    public static List<Stage> JourneyCarouselStages(User user, IEnumerable<Stage> allStages) =>
        CarouselStageSorter.SortStagesForJourneyCarousel(
            user,
            [.. allStages.Where(stage => !stage.Special || stage.IsLimitedTimeStage)]
        );

    public static string LastUnlockedStageReference(User user) => StageStore.LastUnlockedStage(user.Level).Reference;

    /// <summary>Where the carousel stands before it scrolls to a stage that has just opened.</summary>
    public static string StageToFocusAfterUnlockingNewStage(User user) =>
        (
            UserStatsHelper.LastPlayedStage is { Special: false } played
                ? played
                : StageStore.LastUnlockedStage(user.Level - 1)
        ).Reference;

    public static bool ShouldShowNewIconForStage(Stage stage, User user) => stage.HasNewContentFor(user);

    public static bool IsCategoryThemed(Category category, Stage stage) =>
        stage.Special && category.IsThemed(stage.PackReference);

    /// <summary>The first and last index of the few event rewards that are shown around a point total.</summary>
    public static Pair<int, int> RewardRangeForPoints(IReadOnlyList<EventReward> rewards, int points)
    {
        var first = 0;
        while (first < rewards.Count - FINAL_RESULT_TIER_COUNT && rewards[first].PointThreshold < points)
            first++;
        return new(first, Math.Min(first + FINAL_RESULT_TIER_COUNT, rewards.Count) - 1);
    }

    /// <summary>What is running, the soonest to end first; then what is to come, the soonest to start first.</summary>
    public static List<IStageMiniLogic> StageMinisForEventsPanel(
        User user,
        Action<Stage>? viewStage,
        Action<JourneyCollection>? viewJourneyCollection
    )
    {
        var minis = new List<IStageMiniLogic>();
        var collectionEvents = Feature.Enabled(Feature.CollectionEventVisualization)
            ? JourneyCollectionStore.AllCurrentAndScheduledEvents()
            : JourneyCollectionStore.AllCurrentEvents();
        foreach (var timed in collectionEvents)
        {
            if (timed?.JourneyCollection is { } collection)
                minis.Add(new StageMiniJourneyCollectionLogic(user, collection, viewJourneyCollection));
        }
        foreach (var stage in StageStore.All(stage => stage.Special && !stage.IsLimitedTimeStage))
        {
            if (IsOnOrComing(stage.Event))
                minis.Add(new StageMiniStageLogic(user, stage, viewStage));
            if (IsOnOrComing(stage.Tournament))
                minis.Add(new StageMiniStageLogic(user, stage, viewStage));
        }
        return minis.SortedBy(mini =>
            mini.GetTimedFeature() switch
            {
                null => (2, default),
                var timed when timed.GetActive() => (0, timed.GetEndDate()),
                var timed => (1, timed.GetStartDate()),
            }
        );
    }

    public static bool IsOnOrComing(ITimedFeature? timed) =>
        timed != null && (timed.GetActive() || timed.GetScheduled());
}
