namespace Brindlex.Lobby;

public static class CarouselStageSorter
{
    /// <summary>From the bottom: the open stages, the limited-time stages that are open, the locked stages.</summary>
    public static List<Stage> SortStagesForJourneyCarousel(User user, List<Stage> journeyCarouselStages)
    {
        var regular = journeyCarouselStages
            .Where(stage => !stage.IsLimitedTimeStage)
            .SortedBy(stage => stage.UnlockLevel);
        return
        [
            .. regular.Where(stage => stage.IsUnlocked(user)),
            .. LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(user),
            .. regular.Where(stage => !stage.IsUnlocked(user)),
        ];
    }
}
