/*
 * Decides what a tap on a stage leads to. ViewStage sorts stages by type: special ones go to a
 * room or modal, a plain journey stage to TryPlayingStage. That method stores the parameters in
 * Vesker.CurrentGameParameters, works out price and lock, and then calls StartMatch or opens the
 * modal that fits the obstacle. StartMatch takes no arguments, so the parameters must be in place
 * before it is called.
 */
namespace Brindlex.Lobby;

// From a tapped stage to the match, or to the reason why not. Nothing is charged here: the match does that.
public sealed partial class LobbyController
{
    /// <summary>
    /// The first test that fits decides. Jackpot stages skip the level check here, and the join
    /// click of event and tournament stages is logged even if the locked modal came up.
    /// </summary>
    public void ViewStage(Stage stage, IBetTier? betTier, Parameters.LaunchLocations launchLocation)
    {
        var rooms = Get<RoomsLobby>();
        if (stage.IsJackpotStage)
        {
            rooms.ShowJackpotRoomModal();
        }
        else if (stage.IsWinStreakEventStage)
        {
            IfLevelAllows(() => rooms.ShowWinStreakEventModal(stage));
        }
        else if (stage.IsTurboZStage || stage.IsEventStage)
        {
            IfLevelAllows(
                stage.IsTurboZStage
                    ? () => rooms.OpenTurboZRoomModal(stage)
                    : () => rooms.OpenEventRoom(stage, launchLocation)
            );
            BrindlexLogger.EventRoomJoinButtonClick(stage.Event.LoggingReference());
        }
        else if (stage.IsTournamentStage)
        {
            IfLevelAllows(() => Get<TournamentsLobby>().ShowTournamentModal(stage.Tournament!));
            BrindlexLogger.EventRoomJoinButtonClick(stage.Tournament!.LoggingReference());
        }
        else
        {
            TryPlayingStage(Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, betTier));
        }

        void IfLevelAllows(Action openRoom)
        {
            // Reaching UnlockLevel exactly is enough: for 20, level 19 gets the locked modal and
            // level 20 the room.
            if (User.Level < stage.UnlockLevel)
                ShowStageLockedModal(stage);
            else
                openRoom();
        }
    }

    public void ShowFeatureLockedModal(UnlockableFeature feature, int level) =>
        Modals.ShowFeatureLockedModal(feature, level);

    public void TryPlayingStage(Parameters parameters, bool forSocialChallenge = false)
    {
        // The match that is being loaded reads Vesker.CurrentGameParameters, so they must not change during the
        // transition.
        if (LevelManager.Instance.IsTransitioning)
            return;
        // Must come before CurrentStage is read, which has to be the stage of these parameters.
        // They stay set even if the match is then refused.
        Vesker.CurrentGameParameters = parameters;
        var stage = Vesker.CurrentStage;
        // A social challenge is priced by its own charger and ignores the stage's lock; otherwise
        // the price depends on level and bet tier.
        var cost = forSocialChallenge ? new ChallengeEnergyCharger().Cost : stage.Cost(User.Level, parameters.BetTier);
        var open = forSocialChallenge || stage.IsUnlocked(User);

        if (open && User.CanAfford(cost.Amount, cost.ItemReference))
        {
            StartMatch();
        }
        else if (open)
        {
            // The event's reference is logged if the parameters name an event; otherwise, or if
            // that yields null, the stage's own is used.
            var logReference = string.IsNullOrEmpty(parameters.StageEventReference)
                ? null
                : stage.Event.LoggingReference();
            ShowCurrencyWarnModal(
                "lobby.cannot_afford_stage",
                logReference ?? stage.Reference,
                cost.ItemReference,
                null,
                parameters.LaunchLocation
            );
        }
        else if (stage == StageStore.FirstPowerupEnabledStage())
        {
            Modals.ShowInformationModal(
                new ModalData { Description = new("lobby.not_at_stage_unlocks_powerups", $"{stage.UnlockLevel}") }
            );
        }
        else if (!stage.IsEventStage || stage.IsActiveEventStage)
        {
            // Meant for locked journey stages and for events still running; an event stage that is
            // no longer active gets the timed-out message below.
            ShowStageLockedModal(stage);
        }
        else
        {
            ShowStageTimedOut(stage);
        }
    }

    public static void StartMatch()
    {
        Audio.Play("fadeOutLobby");
        TransitionToScene(SceneName.Game);
    }

    void ShowStageLockedModal(Stage stage)
    {
        var kind = stage.Special ? TranslationStore.GetTranslation("event") : TranslationStore.GetTranslation("stage");
        // Taken from the stage in focus on the home panel, not looked up from the argument. It is
        // null for special stages or with nothing in focus, and then just the level bar is lifted.
        var lockSign = stage.Special ? null : HomePanel.GetStageInFocus()?.UnlockInfo;
        ShowGameLockedModal(kind, stage.UnlockLevel, stage.Name, lockSign);
    }

    public void ShowGameLockedModal(string kind, int level, string name, Node? lockSign = null)
    {
        List<ShowableObject> lifted = [TopBarPro.LevelBar];
        if (lockSign != null)
            lifted.Add(new(lockSign, Interactable: false));
        Modals.ShowStageLockedModal(
            new ModalData
            {
                Title = new("lobby.stage_locked_interpolated", kind),
                Description = new("game.level_up_next_stage", level, name),
                ObjectsToShow = lifted,
                ArrowData = new(TopBarPro.LevelBar.Slider, FTUEArrowData.StageLocked),
            }
        );
    }

    public void ShowStageTimedOut(Stage stage) =>
        Modals.ShowVeskerModal(
            new VeskerModalData
            {
                Message = new("game.stage_timed_out", stage.Name),
                TapMessage = new(new Translateable("modal.tap_to_dismiss")),
            }
        );

    /// <param name="toLift">Left out, it is the purse of the currency.</param>
    public void ShowCurrencyWarnModal(
        string descriptionKey,
        string logReference,
        string currency,
        Node? toLift,
        Parameters.LaunchLocations from
    )
    {
        BrindlexLogger.CannotAffordGame(logReference);
        // An offer goes to the queue, while the warning is opened directly.
        if (OfferManager.Trigger(OfferManager.InsufficientFundsTrigger, User))
            LobbyPopUps.Queue(ActionType.ShowOfferModal);
        // toLift wins over the purse; if both are null, the list itself is null and nothing is
        // lifted.
        Modals.ShowCurrencyWarnModal(
            new CurrencyWarnModalData
            {
                CurrencyItemReference = currency,
                Description = new(descriptionKey),
                ObjectsToShow = (toLift ?? TopBarPro.GetShowableObject(currency)) is { } node ? [node] : null,
            },
            () => BrindlexLogger.GoToStoreAfterUnableToAffordStageButtonClicked(logReference, from)
        );
    }
}
