namespace Brindlex.MatchScene;

/// <summary>What a step of <see cref="AfterMatchSteps"/> has to work with.</summary>
public sealed record AfterMatch
{
    public required FinalResultsData Data { get; init; }
    public required GameModals Modals { get; init; }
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
