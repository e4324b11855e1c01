/*
 * Gives the final results screen its actions and carries them out. ResultsActions hands the
 * methods over as callbacks. The ways into another match meet in ReplayStage and
 * TryPlayingChallenge, which store the new parameters and then reload the game, in that order, and
 * do nothing while a scene change is under way. Saving a win streak stays on the results screen,
 * and savedStreak keeps it from being paid for twice.
 */
namespace Brindlex.MatchScene;

// What the final results offer: the same again, a challenge, and saving a lost win streak.
public sealed partial class GameController
{
    /// <summary>
    /// Set after a successful charge. From then on Submit returns at once, so a second tap costs
    /// nothing.
    /// </summary>
    bool savedStreak;

    static Stage SocialStage => StageStore.StageForSocialMatches(User.Level);

    /// <summary>
    /// The challenge result action is a lambda, so challengeResultController is looked up when the
    /// action runs and not when this object is made.
    /// </summary>
    FinalResultsActions ResultsActions() =>
        new()
        {
            BackToLobby = BackToLobbyFromFinalResults,
            Replay = Replay,
            ShowLimitedTimeStageUnlockedModal = ShowLimitedTimeStageUnlockedModal,
            ShowSaveWinStreakModal = ShowSaveWinStreakModal,
            Rematch = RematchChallenge,
            CreateChallenge = CreateChallenge,
            NextChallenge = NextChallenge,
            ShowChallengeResultModal = () => challengeResultController.ShowChallengeResultModal(),
            ShowImpulseChallengeEnergyStore = ShowImpulseChallengeEnergyStore,
            ChallengePlayer = TryGhostChallengeMatch,
        };

    void Replay(Stage next, Parameters.LaunchLocations launchLocation, bool instant)
    {
        // A jackpot stage is not restarted from here; the player is shown the way to its room
        // instead.
        if (next.IsJackpotStage)
        {
            JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(false);
            ShowLimitedTimeStageUnlockedModal(next, () => { });
            return;
        }
        // The same tier sets the price and goes into ReplayStage, so the price shown belongs to
        // the match that starts.
        var betTier = new BetScaleHelper(User, next).GetDefaultTier(next.Reference);
        var cost = next.Cost(User.Level, betTier);
        // The && binds tighter than the ||. An instant replay starts at once if it can be
        // afforded, and otherwise the modal opens; a player due the second show achievement skips
        // the modal in either case.
        if (
            instant && User.CanAfford(cost.Amount, cost.ItemReference)
            || AchievementHelper.EligibleForGameSecondShowFinished()
        )
            PlayAgain();
        else
            modals.ShowPlayAgainModal(User, next, mode.GameplaySettings, cost, PlayAgain, GoToStore);

        void PlayAgain() => ReplayStage(next, launchLocation, betTier);

        void GoToStore()
        {
            // Queued before leaving, so that the lobby finds it on arrival.
            LobbyPopUps.Queue(ActionType.GoToPanel, LobbyPanelName.Store);
            BackToLobby();
            logger.GoToStoreInsteadOfReplayButtonClicked();
        }
    }

    void ReplayStage(Stage next, Parameters.LaunchLocations launchLocation, IBetTier betTier)
    {
        if (transitioningScenes)
            return;
        Vesker.CurrentGameParameters = Parameters.Journey(next, launchLocation, betTier);
        BrindlexLogger.ReplayButtonClicked(logger.LoggingContextData().LoggingStageReference);
        ReloadGame();
    }

    void GoToJackpotRoom()
    {
        LobbyPopUps.Queue(ActionType.ShowJackpotModal);
        BackToLobby();
    }

    void ShowLimitedTimeStageUnlockedModal(Stage unlocked, Action onComplete)
    {
        // For an ordinary stage the callback runs at once, so a caller can chain on this without
        // checking the stage. For a jackpot stage the modal receives it.
        if (!unlocked.IsJackpotStage)
        {
            onComplete();
            return;
        }
        modals.Show<JackpotRoomUnlockedModal>(
            (modal, close) => modal.Initialize(close(GoToJackpotRoom), close(), GoToStore, onComplete)
        );

        void GoToStore() => ShowStore(StorePurchaseContext.ReplayGame, unlocked.Cost(User.Level).ItemReference);
    }

    void TryPlayingChallenge(Parameters challenge)
    {
        var cost = new ChallengeEnergyCharger().Cost;
        if (transitioningScenes)
            return;
        // Only checks that the energy is there and takes none. If it falls short, the store opens
        // and the current parameters stay as they were.
        if (!User.CanAfford(cost.Amount, cost.ItemReference))
        {
            ShowStore(StorePurchaseContext.ReplayGame, cost.ItemReference);
            return;
        }
        Audio.Play("fadeOutLobby");
        Vesker.CurrentGameParameters = challenge;
        ReloadGame();
    }

    void TryGhostChallengeMatch(string socialId) =>
        TryPlayingChallenge(Parameters.GhostChallenge(SocialStage, socialId));

    void RematchChallenge()
    {
        // Without challenge data there is no opponent to send to and no match starts, but the
        // click is logged all the same.
        if (parameters.SocialChallengeData is { } answered)
            TryPlayingChallenge(Parameters.SendChallenge(SocialStage, [answered.OpponentId]));
        BrindlexLogger.ReplayButtonClicked(Vesker.CurrentGameParameters?.Stage?.Reference ?? "");
    }

    void TryChallengeMatch(List<string> socialIds, bool recommended) =>
        TryPlayingChallenge(Parameters.SendChallenge(SocialStage, socialIds));

    void CreateChallenge()
    {
        var data = FriendPickerModalData.For(
            ChallengeStore.PreviousLoadPayload ?? new(),
            StageStore.LastUnlockedStage(User.Level),
            parameters.ChallengeRecipients
        );
        // Hidden while the friend picker runs; the last callback brings it back.
        TopBarPro.HideBar();
        modals.FriendPickerFlow.Begin(User, data, TryChallengeMatch, () => TopBarPro.ShowBar());
    }

    void NextChallenge()
    {
        var inbound = ChallengeStore.ActiveInboundChallenges;
        BrindlexLogger.ChallengeResultsNextMatchClick(inbound.Count);
        // Takes the first inbound challenge. With an empty list the click is logged with a count
        // of 0 and nothing else happens.
        if (inbound is not [var challenge, ..])
            return;
        // Built before the content is fetched, so the match that starts is the one picked here
        // even if the inbound list changes meanwhile.
        var next = Parameters.AcceptChallenge(
            new(challenge.SenderFbId, challenge, challenge.ChallengeDatum),
            Parameters.LaunchLocations.NextChallenge
        );
        modals.ShowProcessingModal("challenge_mode.loading_challenge");
        BackgroundContentFetcher.CriticalFetch(
            BackgroundContentFetcher.CheckChallengeRequiredPacks(challenge.ChallengeDatum),
            success =>
            {
                // The player may have left while the content was loading; the result is then
                // dropped.
                if (transitioningScenes)
                    return;
                modals.CloseProcessingModal();
                if (success)
                    TryPlayingChallenge(next);
                else
                    modals.ShowConnectionErrorModal(new ModalData { Title = new("auth.connection_problems") });
            }
        );
    }

    void ShowImpulseChallengeEnergyStore() =>
        ShowStore(StorePurchaseContext.HeartRefill, ChallengeEnergyStore.ITEM_REFERENCE);

    void ShowSaveWinStreakModal(Action onClose, bool forWinStreakEvent)
    {
        // Streak and price are fixed when the modal opens, and Submit uses these same values.
        // Without final results the streak counts as 0.
        var streak = FinalResultsData?.PreviousWinStreak ?? 0;
        var cost = mode.WinStreaks.SaverCostForTier(streak);
        modals.ShowSaveWinStreakModal(streak, cost, Submit, Close, forWinStreakEvent);

        void Submit()
        {
            if (savedStreak)
                return;
            if (User.CanAffordHardCurrency(cost.FinalCost))
                BrindlexLogger.WinStreakSaverConfirm();
            // The charge has the last word, whatever the balance check above found. When it is
            // refused savedStreak stays false, so the player can submit again after a visit to the
            // store.
            if (!currencySpender.Charge(CurrencySpendReason.WinStreakSaver, Item.HARD_CURRENCY, cost.FinalCost))
            {
                BrindlexLogger.WinStreakSaverCantAfford(stage, cost.FinalCost);
                ShowStore(StorePurchaseContext.WinStreakSaver);
                return;
            }
            mode.WinStreaks.RestoreWinStreak(streak);
            savedStreak = true;
            BrindlexLogger.WinStreakSaverPurchase(stage, cost.FinalCost, streak, User.WinStreakSaves);
            modals.AnimateSaveWinStreak(cost);
        }

        void Close()
        {
            // Runs before the reset, so that anything logged by the callback still carries the
            // overridden context.
            onClose();
            BrindlexLogger.ResetContextDataOverrides();
        }
    }
}
