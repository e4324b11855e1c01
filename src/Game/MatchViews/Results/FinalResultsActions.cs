namespace Brindlex.MatchViews;

/// <summary>Shows something, or nothing, and calls back when that is over.</summary>
public delegate void ResultsStep(Action onComplete);

/// <summary>What the results ask of their controller. A step that is left out is skipped.</summary>
public sealed record FinalResultsActions
{
    public Action? BackToLobby { get; init; }

    /// <summary>The flag asks to start at once, without the play-again modal, if the stage can be afforded.</summary>
    public Action<Stage, Parameters.LaunchLocations, bool>? Replay { get; init; }

    public Action? Rematch { get; init; }
    public Action? CreateChallenge { get; init; }
    public Action? NextChallenge { get; init; }
    public Action? ShowChallengeResultModal { get; init; }
    public Action? ShowFriendPickerModal { get; init; }
    public Action? ShowImpulseChallengeEnergyStore { get; init; }
    public Action<string>? ChallengePlayer { get; init; }

    /// <summary>Takes what a tap is to do.</summary>
    public Action<Action>? ShowClickAnywhereModalForRewardsSpeedup { get; init; }
    public Action? HideClickAnywhereModal { get; init; }

    /// <summary>Runs when the currencies and the experience have reached the top bar.</summary>
    public ResultsStep? CurrencyAnimationsFinished { get; init; }
    public ResultsStep? ShowRewardGeneratorGrantModal { get; init; }
    public ResultsStep? ShowInGameQuestRewardModal { get; init; }
    public ResultsStep? ShowShortDailyCalendarModal { get; init; }
    public ResultsStep? ShowWinStreakModal { get; init; }
    public Action<VisibleRankChange, Action>? ShowRankChange { get; init; }
    public Action<Stage, Action>? ShowLimitedTimeStageUnlockedModal { get; init; }
    public ResultsStep? ShowDecorationReceivedModal { get; init; }
}
