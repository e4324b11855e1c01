namespace Brindlex.MatchViews;

/// <summary>What a feature has to work with when it adds a step to what follows a match.</summary>
public sealed record AfterMatch
{
    public required FinalResultsData Data { get; init; }
    public required ModalHost Modals { get; init; }
    public required FinalResultsView View { get; init; }
    public required FinalResultsActions Actions { get; init; }
    public required ReviewPromptManager.ShowPromptTrigger ReviewPromptTrigger { get; init; }

    /// <summary>
    /// What brings a prize and must be pressed away before the next match; a new stage's comes in the lobby. After too many
    /// of these, a box that is only news is left out.
    /// </summary>
    public int PrizeBoxes =>
        new[]
        {
            Data.PlayerLevelUpData != null,
            Data.PlayerLevelUpData is { UnlockedStage: true },
            Data.WinStreakReward != null,
            Data.NewUnlockedLimitedTimeStage != null,
        }.Count(comes => comes);
}
