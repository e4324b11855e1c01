namespace Brindlex.MatchViews;

/// <summary>What the results ask of the match scene.</summary>
public sealed record FinalResultsActions
{
    public required Action BackToLobby { get; init; }

    /// <summary>The flag asks to start at once, without the play-again modal, if the stage can be afforded.</summary>
    public required Action<Stage, Parameters.LaunchLocations, bool> Replay { get; init; }

    /// <summary>Takes the stage, and what follows its announcement.</summary>
    public required Action<Stage, Action> ShowLimitedTimeStageUnlockedModal { get; init; }

    /// <summary>Takes what follows the offer, and whether the streak is the win-streak event's.</summary>
    public required Action<Action, bool> ShowSaveWinStreakModal { get; init; }

    public required Action Rematch { get; init; }
    public required Action CreateChallenge { get; init; }
    public required Action NextChallenge { get; init; }
    public required Action ShowChallengeResultModal { get; init; }
    public required Action ShowImpulseChallengeEnergyStore { get; init; }
    public required Action<string> ChallengePlayer { get; init; }
    public Action? ShowFriendPickerModal { get; init; }
}
