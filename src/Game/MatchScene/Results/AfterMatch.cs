namespace Brindlex.MatchScene;

/// <summary>What a step of <see cref="AfterMatchSteps"/> has to work with.</summary>
public sealed record AfterMatch
{
    public required FinalResultsData Data { get; init; }
    public required GameModals Modals { get; init; }
    public required FinalResultsView View { get; init; }
    public required FinalResultsActions Actions { get; init; }
    public required ReviewPromptManager.ShowPromptTrigger ReviewPromptTrigger { get; init; }

    /// <summary>Prizes fill two boxes or more, so what is only news is left out, or left for the next match.</summary>
    public bool IsCrowded =>
        new object?[]
        {
            Data.PlayerLevelUpData,
            Data.RewardGeneratorEventRewards,
            Data.InGameQuestData,
            Data.WinStreakReward,
            Data.NewUnlockedLimitedTimeStage,
        }.Count(prize => prize != null) >= 2;
}
