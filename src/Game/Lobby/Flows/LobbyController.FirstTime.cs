/*
 * Leads a new player through the first money pot claim and on to a second match, and later
 * introduces newly opened stages. The pot runs from QueueMoneyPotFirstClaim over its trigger and
 * ClaimMoneyPotForFtue to TriggerGameTutorialFinishedAchievement, when the claim ends. Stages run
 * from QueueStageFactModalIfApplicable to ShowRecentlyUnlockedStage, which for a journey stage
 * queues the next one after its card is shown. Achievements record what has been done or seen.
 * Input is disabled under a key during animations, and the step that follows must enable it with
 * the same key.
 */
namespace Brindlex.Lobby;

// The guided moments: the first money pot, the way to the second match, and every newly opened stage.
public sealed partial class LobbyController
{
    enum MoneyPotFTUEState
    {
        NotStarted,
        MiddleOf,
        Complete,
    }

    const string TutorialBlock = "game_tutorial_finished",
        UnlockBlock = "lobby_stage_unlock";

    // The host on the pot, the journey and the second match; and a new stage, which has its entry to itself.
    const int BoxesOfTheFirstVisit = 3,
        BoxesOfANewStage = 2;

    /// <summary>
    /// Goes from NotStarted at queueing to MiddleOf while the tip is open, and to Complete when the
    /// claim begins. MiddleOf keeps a second trigger from opening the tip again.
    /// </summary>
    MoneyPotFTUEState moneyPotFTUEstate;
    /// <summary>
    /// True from the start of a journey stage's introduction until its card content has been shown;
    /// special stages leave it alone.
    /// </summary>
    bool showingUnlock;

    void QueueMoneyPotFirstClaim()
    {
        if (!AchievementHelper.EligibleForMoneyPotFirstClaim())
            return;
        moneyPotFTUEstate = MoneyPotFTUEState.NotStarted;
        Allowance.Count(BoxesOfTheFirstVisit);
        LobbyPopUps.Queue(ActionType.MoneyPotFirstClaim);
    }

    void TriggerMoneyPotFirstClaim()
    {
        // Checked again, since time may pass between queueing and showing. The null test also
        // backs the moneyPot! in ClaimMoneyPotForFtue.
        if (
            moneyPot == null
            || moneyPotFTUEstate == MoneyPotFTUEState.MiddleOf
            || !AchievementHelper.EligibleForMoneyPotFirstClaim()
        )
            return;
        HomePanel.HideStageList(null, fromUserInput: false);
        SelectPanelByName(LobbyPanelName.Home);
        // Stored as incomplete here; ClaimMoneyPotForFtue marks it complete when the claim goes
        // through.
        PlayerAchievementStore.Add(AchievementType.MoneyPotFirstClaim, completed: false);
        moneyPotFTUEstate = MoneyPotFTUEState.MiddleOf;
        moneyPot.OnlyClaims = true;
        // The claim button closes this modal without its own action, so the claim is left to
        // ClaimMoneyPotForFtue.
        Modals.ShowVeskerModal(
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
        InstallAttribution.TrackEvent(InstallAttribution.EVENT_TUTORIAL_COMPLETE);
    }

    void ClaimMoneyPotForFtue()
    {
        moneyPotFTUEstate = MoneyPotFTUEState.Complete;
        moneyPot!.OnlyClaims = false;
        Modals.CloseAll();
        // Before the claim: its animation may be over at once, and it is the end of that which lifts the block.
        InputManager.Disable(TutorialBlock);
        if (ClaimCurrency(TriggerGameTutorialFinishedAchievement))
        {
            PlayerAchievementStore.Get(AchievementType.MoneyPotFirstClaim)?.MarkComplete(true);
            return;
        }
        // Nothing was claimed, so the callback that would lift the block cannot be relied on.
        InputManager.Enable(TutorialBlock);
    }

    void TriggerGameTutorialFinishedAchievement()
    {
        // Comes before the eligibility check, or the early return would leave input disabled.
        InputManager.Enable(TutorialBlock);
        if (!AchievementHelper.EligibleForGameTutorialFinished())
            return;
        PlayerAchievementStore.Add(AchievementType.GameTutorialFinished, completed: true);

        // With the flag on, the journey button closes the modal and the way to the first stage is
        // animated. With it off, the button gets an added action that closes the modals and goes
        // on.
        var forced = Feature.Enabled(Feature.ForceJourneyModeInFTUE);
        var tile = HomePanel.GridJourneyButton;
        var data = new VeskerModalData
        {
            Message = new("ftue.game_tutorial_finished"),
            Position = VeskerModal.PositionFTUEFirstTutorialCompletedNewLobby,
        };
        if (forced)
        {
            HomePanel.LoadAllStageAssetsInPreparationForAnimation(null);
            data = data with
            {
                CloseButtons = [tile.JourneyButton],
                TapMessage = new(new Translateable("ftue.tap_world_tour_to_continue")),
            };
        }
        else
        {
            tile.JourneyButton.AddToAction(() =>
            {
                Modals.CloseAll();
                GoOn();
            });
        }
        Modals.ShowVeskerModal(data, GoOn, [tile]);
        BrindlexLogger.FinalFTUEPopupShown();

        void GoOn()
        {
            tile.ResetJourneyButton(() => HomePanel.ShowStageList());
            if (forced)
                AnimateDownFromLastStage();
            BrindlexLogger.FinalFTUEWorldTourPlayClicked();
        }
    }

    /// <summary>Shows the whole journey from its far end, and comes to rest on the first stage.</summary>
    void AnimateDownFromLastStage()
    {
        HomePanel.ShowStageList();
        // Held until PointAtPlay, the callback of the move to the first stage, so that taps do not
        // disturb the journey.
        InputManager.Disable(TutorialBlock);
        HomePanel.FocusOnStage(StageStore.LastNonSpecialStage().Reference, animate: false);
        Schedule(
            .5,
            () => HomePanel.ShowRecentlyUnlockedStage(StageStore.FirstNonSpecialStage().Reference, PointAtPlay)
        );

        void PointAtPlay()
        {
            var play = HomePanel.GetStageInFocus()!.PlayButton;
            InputManager.Enable(TutorialBlock);
            Modals.ShowVeskerModal(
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
        // The first active stage that exists and is no win-streak stage is the one considered; a
        // null from StageStore.Get fails the pattern. If that stage needs no introduction, the
        // journey is looked at, not the next event.
        var eventStage = EventStore
            .GetActive(Event.STAGE_MODEL, Event.EventTypes.Active)
            .Select(running => StageStore.Get(running.TargetReference))
            .FirstOrDefault(stage => stage is { IsWinStreakEventStage: false });
        return eventStage != null && AwaitsIntroduction(eventStage)
            ? eventStage
            : StagesOfTheNextIntroduction().LastOrDefault();
    }

    /// <summary>The last of them is introduced, and its reward box pays for them all.</summary>
    static List<Stage> StagesOfTheNextIntroduction()
    {
        // With stages 4 and 5 waiting and the setting on, the list is 4 and 5, so 5 is introduced
        // and both are recorded. With it off the list is 4 alone, and 5 follows when ShowCard
        // queues again.
        var waiting = StageStore.AllNonSpecial().Where(AwaitsIntroduction);
        return SettingStore.GetBool("stage_unlock.introduce_only_newest") ? [.. waiting] : [.. waiting.Take(1)];
    }

    /// <summary>
    /// However many levels ago it opened: a match can gain two, and "play again" does not come through the lobby.
    /// A stage without an achievement to record it by would be introduced, and paid for, at every entry.
    /// </summary>
    static bool AwaitsIntroduction(Stage stage) =>
        stage.IsUnlocked(User)
        && AchievementStore.ContainsKey(AchievementType.StageFactSeen(stage))
        && AchievementHelper.EligibleForStageFactSeen(stage);

    void QueueStageFactModalIfApplicable()
    {
        if (GetEligibleStageForFactModal() == null)
            return;
        Allowance.Count(BoxesOfANewStage);
        LobbyPopUps.Queue(ActionType.StageFactModalIfApplicable);
    }

    void TriggerStageFactModalIfApplicable()
    {
        if (GetEligibleStageForFactModal() is { } stage)
            ShowRecentlyUnlockedStage(stage);
    }

    void ShowRecentlyUnlockedStage(Stage stage)
    {
        if (stage.Special)
        {
            SelectPanelByName(LobbyPanelName.Events, () => eventsPanel.ShowRecentlyUnlockedStage(stage.Reference));
            // Here as well as on its card: a stage without a card would lead to this panel at every entry.
            RecordSeen(stage);
            return;
        }
        // Must be read before RecordSeen runs, because recorded stages no longer await
        // introduction and would drop out.
        var opened = StagesOfTheNextIntroduction();
        // Marks the introduced stage and the waiting ones after it, not those before: with 4 and 5
        // waiting and 5 introduced, 4 is left unmarked.
        foreach (var locked in StageStore.AllNonSpecial().Where(AwaitsIntroduction).SkipWhile(each => each != stage))
            locked.RecentlyUnlocked = true;
        showingUnlock = true;
        InputManager.Disable(UnlockBlock);
        HomePanel.LoadAllStageAssetsInPreparationForAnimation(stage.Reference);
        SelectPanelByName(LobbyPanelName.Home, ShowStage);

        void ShowStage()
        {
            HomePanel.ShowRecentlyUnlockedStage(stage.Reference, Introduce);
            if (opened.Contains(StageStore.AllNonSpecial()[1]))
                InstallAttribution.TrackEvent(InstallAttribution.EVENT_SECOND_STAGE_UNLOCKED);
        }

        void Introduce()
        {
            InputManager.Enable(UnlockBlock);
            // The box that pays tells the fact as well.
            if (Feature.Enabled(Feature.StageUnlockReward))
                Modals.ShowStageUnlockRewardModal(opened, RecordOpened, ShowCard);
            else
                Modals.ShowStageFactModal(stage, () => Guarded.Run(RecordOpened, ShowCard));
        }

        // Has to run before ShowCard ends, whose new queueing would otherwise find the same stages
        // again.
        void RecordOpened() => opened.ForEach(RecordSeen);

        void ShowCard()
        {
            // Introduce enabled input for the modal; it is disabled a second time while the card's
            // content appears.
            InputManager.Disable(UnlockBlock);
            HomePanel.ShowRecentlyUnlockedStageContent(() =>
            {
                showingUnlock = false;
                InputManager.Enable(UnlockBlock);
                QueueStageFactModalIfApplicable();
            });
        }

        static void RecordSeen(Stage seen) =>
            PlayerAchievementStore.Add(AchievementType.StageFactSeen(seen), completed: true);
    }
}
