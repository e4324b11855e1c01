namespace Brindlex.Lobby;

// The guided moments: the first money pot, the way to the second match, and every newly opened stage.
public sealed partial class LobbyController
{
    const string TutorialBlock = "game_tutorial_finished",
        UnlockBlock = "lobby_stage_unlock";

    bool showingUnlock;

    static void QueueMoneyPotFirstClaim()
    {
        if (AchievementHelper.EligibleForMoneyPotFirstClaim())
            ActionStore.Queue(ActionStore.Lobby, ActionType.MoneyPotFirstClaim, MoneyPotPriority);
    }

    void TriggerMoneyPotFirstClaim()
    {
        if (moneyPot == null || !AchievementHelper.EligibleForMoneyPotFirstClaim())
        {
            RunQueue();
            return;
        }
        homePanel.HideStageList(null, fromUserInput: false);
        SelectPanelByName(LobbyPanelName.Home);
        PlayerAchievementStore.Add(AchievementType.MoneyPotFirstClaim, completed: false);
        moneyPot.OnlyClaims = true;
        modals.ShowVeskerModal(
            new VeskerModalData
            {
                Message = new("ftue.zd_bank_collect"),
                Position = VeskerModal.PositionFTUEMoneyPot,
                TapMessage = new(new Translateable("ftue.tap_to_collect")),
                ArrowData = new(moneyPot.ArrowSpot, FTUEArrowData.FTUEMoneyPotFirstClaim),
                CloseButtons = [moneyPot.ClaimButton],
                CallCloseButtonOriginalActions = false,
            },
            ClaimMoneyPotForFtue,
            [moneyPot, new(TopBarPro.SoftCurrencyBar, Interactable: false)]
        );
        BrindlexLogger.ZDPotCollectionTipShown();
    }

    void ClaimMoneyPotForFtue()
    {
        moneyPot!.OnlyClaims = false;
        modals.CloseAll();
        // Before the claim: its animation may be over at once, and it is the end of that which lifts the block.
        InputManager.Disable(TutorialBlock);
        if (ClaimCurrency(TriggerGameTutorialFinishedAchievement))
        {
            PlayerAchievementStore.Get(AchievementType.MoneyPotFirstClaim)?.MarkComplete(true);
            return;
        }
        InputManager.Enable(TutorialBlock);
        RunQueue();
    }

    void TriggerGameTutorialFinishedAchievement()
    {
        InputManager.Enable(TutorialBlock);
        if (!AchievementHelper.EligibleForGameTutorialFinished())
        {
            RunQueue();
            return;
        }
        PlayerAchievementStore.Add(AchievementType.GameTutorialFinished, completed: true);

        var forced = Feature.Enabled(Feature.ForceJourneyModeInFTUE);
        var tile = homePanel.GridJourneyButton;
        var data = new VeskerModalData
        {
            Message = new("ftue.game_tutorial_finished"),
            Position = VeskerModal.PositionFTUEFirstTutorialCompletedNewLobby,
        };
        if (forced)
        {
            homePanel.LoadAllStageAssetsInPreparationForAnimation(null);
            data = data with
            {
                CloseButtons = [tile.JourneyButton],
                TapMessage = new(new Translateable("ftue.tap_world_tour_to_continue")),
            };
        }
        else
        {
            tile.JourneyButton.AddToAction(modals.CloseAll);
            RunQueue();
        }
        modals.ShowVeskerModal(
            data,
            () =>
            {
                tile.ResetJourneyButton(() => homePanel.ShowStageList());
                if (forced)
                    AnimateDownFromLastStage();
                BrindlexLogger.FinalFTUEWorldTourPlayClicked();
            },
            [tile]
        );
        BrindlexLogger.FinalFTUEPopupShown();
    }

    /// <summary>Shows the whole journey from its far end, and comes to rest on the first stage.</summary>
    void AnimateDownFromLastStage()
    {
        homePanel.ShowStageList();
        InputManager.Disable(TutorialBlock);
        homePanel.FocusOnStage(StageStore.LastNonSpecialStage().Reference, animate: false);
        Schedule(
            .5,
            () => homePanel.ShowRecentlyUnlockedStage(StageStore.FirstNonSpecialStage().Reference, PointAtPlay)
        );

        void PointAtPlay()
        {
            var play = homePanel.GetStageInFocus()!.PlayButton;
            InputManager.Enable(TutorialBlock);
            modals.ShowVeskerModal(
                new VeskerModalData
                {
                    Message = new("ftue.force_second_game"),
                    Position = VeskerModal.PositionFTUEFirstTutorialCompleted,
                    CloseButtons = [play],
                    TapMessage = new(new Translateable("ftue.tap_play_to_continue")),
                },
                BrindlexLogger.FinalFTUEPlayStageClicked,
                [play]
            );
        }
    }

    static Stage? GetEligibleStageForFactModal()
    {
        var eventStage = EventStore
            .GetActive(Event.STAGE_MODEL, Event.EventTypes.Active)
            .Map(running => StageStore.Get(running.TargetReference))
            .Find(stage => stage is { IsWinStreakEventStage: false });
        return eventStage != null && AwaitsIntroduction(eventStage)
            ? eventStage
            : StageStore.AllNonSpecial().Find(AwaitsIntroduction);
    }

    /// <summary>
    /// However many levels ago it opened: a match can gain two, and "play again" does not come through the lobby.
    /// A stage without an achievement to record it by would be introduced, and paid for, at every entry.
    /// </summary>
    static bool AwaitsIntroduction(Stage stage) =>
        stage.IsUnlocked(User)
        && AchievementStore.ContainsKey(AchievementType.StageFactSeen(stage))
        && AchievementHelper.EligibleForStageFactSeen(stage);

    static bool ShouldShowStageFactModal() => GetEligibleStageForFactModal() != null;

    static void QueueStageFactModalIfApplicable()
    {
        if (ShouldShowStageFactModal())
            ActionStore.Queue(ActionStore.Lobby, ActionType.StageFactModalIfApplicable, StageFactPriority);
    }

    void TriggerStageFactModalIfApplicable()
    {
        if (GetEligibleStageForFactModal() is { } stage)
            ShowRecentlyUnlockedStage(stage);
        else
            RunQueue();
    }

    void ShowRecentlyUnlockedStage(Stage stage)
    {
        if (stage.Special)
        {
            SelectPanelByName(LobbyPanelName.Events, () => eventsPanel.ShowRecentlyUnlockedStage(stage.Reference));
            // Here as well as on its card: a stage without a card would lead to this panel at every entry.
            RecordSeen();
            RunQueue();
            return;
        }
        foreach (var opened in StageStore.AllNonSpecial().Filter(AwaitsIntroduction))
            opened.RecentlyUnlocked = true;
        showingUnlock = true;
        InputManager.Disable(UnlockBlock);
        homePanel.LoadAllStageAssetsInPreparationForAnimation(stage.Reference);
        SelectPanelByName(LobbyPanelName.Home, () => homePanel.ShowRecentlyUnlockedStage(stage.Reference, ShowFact));

        void ShowFact()
        {
            InputManager.Enable(UnlockBlock);
            modals.ShowStageFactModal(stage, ShowReward);
        }

        void ShowReward()
        {
            if (Feature.Enabled(Feature.StageUnlockReward))
            {
                modals.ShowStageUnlockRewardModal(stage, RecordSeen, ShowCard);
                return;
            }
            RecordSeen();
            ShowCard();
        }

        void ShowCard()
        {
            InputManager.Disable(UnlockBlock);
            homePanel.ShowRecentlyUnlockedStageContent(() =>
            {
                showingUnlock = false;
                InputManager.Enable(UnlockBlock);
                QueueStageFactModalIfApplicable();
                RunQueue();
            });
        }

        void RecordSeen() => PlayerAchievementStore.Add(AchievementType.StageFactSeen(stage), completed: true);
    }
}
