namespace Brindlex.MatchViews;

/// <summary>What a feature has to work with when it adds a step to what follows a match.</summary>
public sealed record AfterMatch
{
    public required FinalResultsData Data { get; init; }
    public required ModalHost Modals { get; init; }
    public required FinalResultsView View { get; init; }
    public required FinalResultsActions Actions { get; init; }
    public required ReviewPromptManager.ShowPromptTrigger ReviewPromptTrigger { get; init; }

    /// <summary>After too many of these, a box that is only news is left out.</summary>
    public int PrizeBoxes =>
        new object?[]
        {
            Data.PlayerLevelUpData,
            Data.RewardGeneratorEventRewards,
            Data.InGameQuestData,
            Data.WinStreakReward,
            Data.NewUnlockedLimitedTimeStage,
        }.Count(prize => prize != null);
}
