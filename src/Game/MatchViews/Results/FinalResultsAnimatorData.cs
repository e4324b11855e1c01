/*
 * Carries what the view has built to the animator that plays it. Optional parts are null when the
 * match lacks them, and the animator leaves out their steps. The flags are fixed when the record
 * is made, while the delegates run when the sequence reaches them.
 */
namespace Brindlex.MatchViews;

/// <summary>The parts of the results screen that its sequence plays. Those that a match has no use for are null.</summary>
public sealed record FinalResultsAnimatorData(FinalResultsData FinalResultsData, FinalResultsActions Actions)
{
    /// <summary>
    /// Called when the sequence reaches a moment, so the steps can depend on the state at that
    /// time.
    /// </summary>
    public required Func<ResultsMoment, IEnumerable<ResultsStep>> StepsAt { get; init; }
    public required IClickAnywhereModalOwner ModalOwner { get; init; }
    public required FinalResultsHeader Header { get; init; }
    public required ResultsVeskerMessage VeskerMessage { get; init; }
    public required FinalResultsRewardsAnimator RewardsAnimator { get; init; }
    public required FinalResultsAdPause AdPause { get; init; }
    public ResultsPlayersAnimator? PlayersAnimator { get; init; }
    public JackpotBucketAnimator? JackpotBucketAnimator { get; init; }
    public List<FinalResultsCollectible> CollectibleViews { get; init; } = [];
    public FinalResultsCollectibleTier? CollectibleTier { get; init; }
    public ResultsStep? ShowStageMasteryProgressAction { get; init; }

    /// <summary>Fills the screen above the host when he comes back.</summary>
    public required Action ShowOffersWithVesker { get; init; }

    public bool ShouldCongratulatePlayer { get; init; }
    public bool ShowContinueButton { get; init; }
    public bool ShowReplay { get; init; }
    public bool ShowReturnToLobby { get; init; }
    public bool UseChallengeReplayButtons { get; init; }
    public int RemainingChallenges { get; init; }

    /// <summary>
    /// The feature flag picks the time, not the panel: this one plays after the rewards are hidden,
    /// the other while they are still shown. The view has already chosen the panel.
    /// </summary>
    public bool ShouldShowMasteryStarProgress =>
        ShowStageMasteryProgressAction != null && Feature.Disabled(Feature.StageMasteryV3);
    public bool ShouldShowMasteryItemProgress =>
        ShowStageMasteryProgressAction != null && Feature.Enabled(Feature.StageMasteryV3);
}
