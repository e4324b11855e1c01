/*
 * Announces the open jackpot room and offers a match in it at once. Initialize keeps the actions,
 * dresses the box for the stage, starts the clock and sets the price; OnOpen then binds the
 * buttons, logs the unlocking and pops up the set whose assets were loaded before. Play either
 * starts the match or leads to the store, depending on what the player can afford.
 */
namespace Brindlex.Events;

/// <summary>Tells the player, after the match that did it, that the jackpot's room is open.</summary>
public sealed class JackpotRoomUnlockedModal : Modal
{
    readonly ShowBox box;
    readonly BrindlexSet jackpotSet;
    readonly CaptionClock clock;
    readonly RoomPlayButton playButton;

    IModalCloseAction playAction = null!;
    IModalCloseAction dismissAction = null!;
    Action gotoStoreAction = null!;
    Action? onClose;
    /// <summary>
    /// Kept from Initialize so that the check at the press uses the very price that the button
    /// shows.
    /// </summary>
    GameCost cost;

    public JackpotRoomUnlockedModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            box = new ShowBox(660, above: new Heap("coin", 6) { Place = Heap.Standing(290, 284, 100) })
            {
                Place = Centre(580, 660, y: -80),
                Children =
                [
                    jackpotSet = new BrindlexSet { Place = Across(68, 340, 24) },
                    clock = new CaptionClock { Place = TopCentre(390, 38, 38), Style = CaptionClock.Ringed },
                    new ZText(TranslationStore.GetTranslation("jackpot_unlocked_modal.description"))
                    {
                        Place = Across(446, 90, 40),
                    },
                    playButton = new RoomPlayButton { Place = AcrossBottom(24, 88, 40) },
                ],
            },
        ];
    }

    public void Initialize(
        IModalCloseAction playAction,
        IModalCloseAction dismissAction,
        Action gotoStoreAction,
        Action? onClose
    )
    {
        this.playAction = playAction;
        this.dismissAction = dismissAction;
        this.gotoStoreAction = gotoStoreAction;
        this.onClose = onClose;
        var stage = StageStore.GetJackpotStage()!;
        box.Sign.Style = RoomSkins.SignOf(stage);
        box.Sign.Text = stage.Name;
        jackpotSet.Initialize();
        jackpotSet.LoadAssetsForStage(stage);
        clock.CountDownJackpot();
        // There is no bet slider here, so the price is that of the default tier at the player's
        // present level.
        cost = stage.Cost(
            Vesker.User.Level,
            new BetScaleHelper(BetScale.StageTypes.Jackpot).GetDefaultTier(stage.Reference)
        );
        playButton.ShowCost(cost);
    }

    public override void OnOpen()
    {
        Bind(box.Close, dismissAction);
        Bind(playButton, PlayStageOrOpenStore);
        BrindlexLogger.LimitedTimeRoomUnlocked(StageStore.JACKPOT);
        Audio.Play("brindlexSetPopOut");
        jackpotSet.PopUp();
    }

    /// <summary>
    /// Runs however the modal was closed, by Play or by dismissal, and does nothing if no callback
    /// was given.
    /// </summary>
    public override void OnClose() => onClose?.Invoke();

    void PlayStageOrOpenStore()
    {
        // The balance is looked up at the press, so what the player gained or spent since the
        // modal was set up counts.
        if (Vesker.User.CanAfford(cost.Amount, cost.ItemReference))
            playAction.Invoke();
        else
            gotoStoreAction();
    }
}
