using Trigger = Brindlex.Progression.ReviewPromptManager.ShowPromptTrigger;

namespace Brindlex.MatchScene;

/// <summary>Opens the results of a match, and decides which modals follow its rewards.</summary>
public sealed class FinalResultsController : BaseController
{
    const int ReviewPromptPriority = 10;

    readonly GameModals modals;
    FinalResultsActions actions = new();
    Action<Action, bool>? showSaveWinStreakModalAction;
    FinalResultsData data = new();
    Trigger showReviewPromptTrigger;

    public FinalResultsController(GameModals modals) => this.modals = modals;

    /// <summary>Null until the match is over.</summary>
    public FinalResultsView? View { get; private set; }

    public void Initialize(
        Action backToLobbyAction,
        Action<Stage, Parameters.LaunchLocations, bool> replayAction,
        Action<Stage, Action> playLimitedTimeStageAction,
        Action rematchAction,
        Action challengeCreateAction,
        Action nextChallengeAction,
        Action<Action, bool> showSaveWinStreakModalAction,
        Action showChallengeResultsModal,
        Action showChallengeEnergyImpulseModal,
        Action<string> challengePlayerAction
    )
    {
        this.showSaveWinStreakModalAction = showSaveWinStreakModalAction;
        actions = new()
        {
            BackToLobby = backToLobbyAction,
            Replay = replayAction,
            ShowLimitedTimeStageUnlockedModal = playLimitedTimeStageAction,
            Rematch = rematchAction,
            CreateChallenge = challengeCreateAction,
            NextChallenge = nextChallengeAction,
            ShowImpulseChallengeEnergyStore = showChallengeEnergyImpulseModal,
            ChallengePlayer = challengePlayerAction,
            ShowChallengeResultModal = () =>
            {
                if (data.ChallengePromptType == FinalResultsChallengePromptType.ChallengeSent)
                    showChallengeResultsModal();
            },
            ShowClickAnywhereModalForRewardsSpeedup = modals.ShowClickAnywhereModal,
            HideClickAnywhereModal = modals.HideClickAnywhereModal,
            CurrencyAnimationsFinished = ShowLevelUpModalIfApplicable,
            ShowInGameQuestRewardModal = ShowInGameQuestRewardModal,
            ShowWinStreakModal = ShowApplicableWinStreakModal,
            ShowDecorationReceivedModal = modals.ShowDecorationReceivedModal,
        };
    }

    public void Enable(Logic model, IMode mode, FinalResultsData data)
    {
        this.data = data;
        showReviewPromptTrigger = ReviewPromptManager.ShouldShowPromptAtEndOfGame(model.User, data);
        if (showReviewPromptTrigger == Trigger.LevelUnlock)
            ActionStore.Queue(ActionStore.Lobby, ActionType.ReviewPromptModal, ReviewPromptPriority);
        View = Add(new FinalResultsView());
        View.Initialize(data, actions, modals, mode.EventPoints, mode.Replayable, mode.UseChallengeReplayButtons);
    }

    public void Disable() => View.SafeSetActive(false);

    public void OnSendChallengeResult(bool success)
    {
        if (success && data.ChallengePromptType == FinalResultsChallengePromptType.ChallengeSent)
            View?.ShowChallengePromptText();
    }

    void ShowLevelUpModalIfApplicable(Action onComplete)
    {
        if (data.PlayerLevelUpData is { } levelUp)
            modals.ShowLevelUpModal(levelUp, () => ShowReviewPromptIfApplicable(onComplete));
        else
            ShowReviewPromptIfApplicable(onComplete);
    }

    void ShowReviewPromptIfApplicable(Action onComplete)
    {
        if (
            ReviewPromptManager.ReviewPromptEnabled()
            && showReviewPromptTrigger is Trigger.WinStreak or Trigger.HighScore
        )
            modals.ShowReviewPromptModal(
                showReviewPromptTrigger,
                () => World.OpenLink(AppStore.ReviewResultsUrl),
                onComplete
            );
        else
            onComplete();
    }

    void ShowInGameQuestRewardModal(Action onComplete)
    {
        if (data.InGameQuestData is { } quest)
            modals.ShowInGameQuestRewardModal(quest, onComplete);
        else
            onComplete();
    }

    void ShowApplicableWinStreakModal(Action onClose)
    {
        if (!data.EligibleForWinStreak)
            onClose();
        else if (data.PlayerWon)
            ShowWinStreakModal(LogWinStreakReward + onClose);
        else if (data.CanSaveWinStreak)
            showSaveWinStreakModalAction?.Invoke(onClose, data.Stage.IsWinStreakEventStage);
        else if (!data.CanSaveWinStreakInfiniteTimes && data.PreviousWinStreak != 0)
            modals.ShowWinStreakEndedModal(data.PreviousWinStreak, onClose);
        else
            onClose();
    }

    void ShowWinStreakModal(Action onClose)
    {
        var user = Vesker.User;
        // The journey's ladder says nothing about the event's streak.
        if (data.Stage.IsWinStreakEventStage)
            onClose();
        else
            modals.ShowWinStreakModal(
                new(
                    WinStreakStore.GetAllRewards(),
                    data.CurrentWinStreak,
                    user.HighestWinStreakRewardGranted,
                    user.WinStreakExpiry,
                    Animate: true,
                    GrantReward: data.WinStreakReward != null
                ),
                onClose
            );
    }

    void LogWinStreakReward()
    {
        var inEvent = data.Stage.IsWinStreakEventStage;
        var streak = inEvent ? data.Stage.Stats.WinLossStreak : data.CurrentWinStreak;
        if (data.WinStreakReward is { } granted)
            BrindlexLogger.WinStreakRewardsGiven(data.Stage, streak, granted.RewardReference, granted.Quantity);
        else if (!inEvent && WinStreakStore.GetRewardForTier(streak) is { } earlier)
            BrindlexLogger.WinStreakRewardsGiven(data.Stage, streak, earlier.RewardReference, 0);
    }
}
