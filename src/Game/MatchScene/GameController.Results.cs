/*
 * Closes rounds and matches and leads the player out. TransitionToResultsView applies the last
 * winnings, builds the final data if the match is over, and passes through the advertisement or
 * the membership offer before ShowResults chooses the final or the interim view. OnGameOver is
 * called by the model and does the bookkeeping of a finished match. Exits to another scene run
 * through Leave, which sets transitioningScenes; callbacks that come late test that flag and stop.
 */
using System.Collections;

namespace Brindlex.MatchScene;

// The end of a round and of the match, and every way out of the scene.
public sealed partial class GameController
{
    const double PackFetchDelay = .5;

    /// <summary>The scene is being left: a second request, and whatever answers late, is ignored.</summary>
    bool transitioningScenes;

    /// <summary>None until the match is over.</summary>
    public FinalResultsData? FinalResultsData { get; private set; }

    string AdLoggingLocation => ShowsInterstitials ? $"{model.CurrentRoundType}".Underscore() : "unknown";

    bool ShowsInterstitials => AdManager.ShouldShowInterstitialAdsForUser(User, mode.MinLevelToShowAds);

    bool InterstitialIsDue => AdManager.InterstitialPauseIsOver && RoundEndsWithInterstitial;

    /// <summary>
    /// Between rounds an advertisement can come only after a round of type Brindlex, depending on
    /// the player's rank; after the match it depends, among other things, on whether the player
    /// won.
    /// </summary>
    bool RoundEndsWithInterstitial =>
        model.GameOver
            ? AdManager.ShouldShowInterstitialAdsAfterGame(
                User,
                mode.MinLevelToShowAds,
                model.PlayerWon(),
                mode.GameplaySettings
            )
            : model.CurrentRoundType == Logic.RoundType.Brindlex
                && AdManager.ShouldShowInterstitialAfterFirstRound(User, mode.MinLevelToShowAds, model.PlayerRank);

    protected override void HandleBackButtonPressed()
    {
        if (transitioningScenes)
            return;
        BrindlexLogger.QuitButtonClickedFromGame();
        if (modals.CloseModalViaBackButton())
            return;
        if (inTutorial)
            modals.ShowQuitModal(World.Quit, ModalDataFactory.QuitAppModalData());
        else if (Model is { GameOver: true })
            BackToLobby();
        else
            modals.ShowQuitModal(Forfeit, ModalDataFactory.QuitToLobbyModalData());
    }

    static void Complete(string achievement) => PlayerAchievementStore.Get(achievement)?.MarkComplete();

    void OnGameOver()
    {
        // Delayed: counting the unseen clues waits for the database, and this frame already grants all of the match's
        // rewards.
        World.Schedule(PackFetchDelay, () => PackManager.FetchPacks([]));
        User.NumberOfGamesCompleted++;
        UserStatsHelper.UpdateLastGamePlayedDate();
        var player = model.CurrentPlayer;
        // A best score is updated only if the match pays in the same currency as the lobby at the
        // starting level. The zero scores serve just to read that currency.
        if (
            wagerTransformer.GetForTotalScore(0).Currency
            == GameWagerTransformerFactory.GetForLobby(oldUserLevel).GetForTotalScore(0).Currency
        )
            player.BeatBestScore = new BestScoreUpdater(wagerTransformer).UpdateAndCheckIfBeatBestScore(
                player.Winnings
            );
        if (!model.PlayerWon())
            return;
        BrindlexLogger.ResetContextDataOverrides();
        if (AchievementHelper.EligibleForGameFirstWin())
            Complete(AchievementType.GameFirstWin);
    }

    void TransitionToResultsView()
    {
        UpdatePlayerRanksAndApplyWinnings();
        questionController.Disable();
        // Built before any advertisement, because ShowResults takes its presence as the sign that
        // the match is over.
        if (model.GameOver)
            PopulateFinalResultsData();

        var due = InterstitialIsDue;
        // IsMembershipPromotionDue must stay last: it counts a view when asked, and && reaches it
        // only if an advertisement is due and ready and the match is over.
        if (due && AdManager.InterstitialAdReady && model.GameOver && IsMembershipPromotionDue())
            modals.ShowSubscriptionBenefitsModal(
                () =>
                    modals.PurchaseFlow.CheckOrBuySubscription(PurchaseStore.GetSubscription()!, PurchaseSource.Modal),
                () => Run(ShowResultsOnceTheTillHasClosed())
            );
        else
            ShowResultsAfterInterstitial(due);
    }

    /// <summary>Counts an advertisement, and starts both counts anew when the promotion's turn has come.</summary>
    static bool IsMembershipPromotionDue()
    {
        User.SubscriptionPromotionViewCount++;
        if (!User.ShouldShowGameSubscriptionModal)
            return false;
        User.SubscriptionPromotionViewCount = 0;
        User.SubscriptionPromotionSessionCount = 0;
        return true;
    }

    /// <summary>A player who has just become a member is spared the advertisement.</summary>
    IEnumerator ShowResultsOnceTheTillHasClosed()
    {
        // A closed modal is not enough, since a purchase may still be in progress.
        yield return Wait.Until(() => !modals.AnyModalInSight && !modals.PurchaseFlow.IsBusy);
        // Asked again after the offer, as a purchase may have changed the answer. If it is still
        // yes, the offer is logged as declined.
        if (ShowsInterstitials)
            BrindlexLogger.SubscriptionFreeTrialNoThanksClick(inLobby: false);
        ShowResultsAfterInterstitial(ShowsInterstitials);
    }

    void ShowResultsAfterInterstitial(bool due)
    {
        // The results follow in each case: after the advertisement if one is due and ready, at
        // once if not, with a failed load logged when one was due.
        if (due && AdManager.InterstitialAdReady)
        {
            AdManager.BeginInterstitialPause();
            interstitialAdController.Enable(
                AdLoggingLocation,
                () =>
                {
                    ShowResults();
                    // Another advertisement is needed only if more rounds follow.
                    if (!model.GameOver)
                        PreloadInterstitialAd();
                }
            );
            return;
        }
        if (due)
            BrindlexLogger.EndGameAdLoadFailed(AdLoggingLocation);
        ShowResults();
    }

    void PreloadInterstitialAd()
    {
        if (ShowsInterstitials && AdManager.LoadInterstitialAd(BrindlexLogger.EndGameAdLoadComplete))
            BrindlexLogger.EndGameAdLoadStart();
    }

    void ShowResults() =>
        this.OnFrameEnd(() =>
        {
            if (FinalResultsData is { } data)
                TransitionToFinalResultsView(data);
            else
                interimResultsController.Enable(
                    (speech, onTap, objectsToShow) => modals.ShowVeskerModal(speech, onTap, objectsToShow)
                );
        });

    void PopulateFinalResultsData()
    {
        var results = factory
            .GatherResults(model)
            .GameWagerTransformer(wagerTransformer)
            .PlayerLevelUpData(CheckLevelUp())
            .InitialCollectibleTier(initialCollectibleTier);
        FinalResultsData = mode.AugmentFinalResultsData(results).Build();
    }

    LevelUpData? CheckLevelUp()
    {
        // The level is compared with the one kept by Initialize: going from 4 to 6 yields one
        // LevelUpData, holding 4 and the data of level 6, not one for each step.
        if (User.Level <= oldUserLevel)
            return null;
        logger.LevelUp(model, oldUserLevel, User.Level);
        return new LevelUpData(oldUserLevel, LevelDataStore.Get(User.Level));
    }

    void TransitionToFinalResultsView(FinalResultsData data)
    {
        // One match completes at most one of the two, as the second is asked about only when the
        // first is not eligible.
        if (AchievementHelper.EligibleForGameFirstShowFinished())
            Complete(AchievementType.GameFirstShowFinished);
        else if (AchievementHelper.EligibleForGameSecondShowFinished())
            Complete(AchievementType.GameSecondShowFinished);
        Audio.PlayMusic("results");
        finalResultsController.Enable(model, mode, data);
    }

    // The clock runs on behind the question, so the match may have ended by the time it is answered.
    void Forfeit()
    {
        if (transitioningScenes)
            return;
        // A match not yet set up has a null Model and counts as unfinished, so the consequences
        // apply during matchmaking too.
        if (Model is not { GameOver: true })
            mode?.ForfeitConsequences.Apply();
        BackToLobby();
    }

    void BackToLobbyFromFinalResults()
    {
        // Tested here as well as in Leave, so that a second tap neither logs nor runs the mode's
        // exit again.
        if (transitioningScenes)
            return;
        BrindlexLogger.HomeButtonClickedFromFinalResultsScreen();
        mode.BackToLobbyFromFinalResults();
        BackToLobby();
    }

    void BackToLobby() => Leave(SceneName.Lobby);

    void ReloadGame() => Leave(SceneName.Game);

    /// <summary>Clears the entry fee that <see cref="CrashManager"/> would refund: leaving never refunds.</summary>
    void Leave(string scene)
    {
        if (transitioningScenes)
            return;
        // Set first, so that whatever the next calls trigger already finds the scene leaving.
        transitioningScenes = true;
        matchmakingController.Halt();
        CrashManager.Reset();
        TransitionToScene(scene);
    }
}
