/*
 * Offers the power-ups between Initialize, which builds a hidden view, and DestroyView, which
 * removes it. ShowView reveals the view and may explain one power-up that is new to the player.
 * Both Play and Skip end in the leave action, which passes DestroyView on to be called when the
 * screen is out of sight. Play charges first, applies what was chosen, and leaves once the top bar
 * has finished counting down.
 */
using static Brindlex.RefData.PreGamePowerUp;

namespace Brindlex.MatchScene;

/// <summary>Runs the offer of power-ups that act on a whole match: charges those that are ticked, and applies them.</summary>
public sealed class PregamePowerUpController(GameModals modals) : BaseController
{
    const float FTUE_DELAY = 1.5f;
    const string Round = "PreBrindlex";

    /// <summary>
    /// Shared with the view, and searched by ShowView for a power-up to explain.
    /// </summary>
    Dictionary<PreGamePowerUpType, PregamePowerUpViewData> viewDatas = [];
    Logic model = null!;
    IMode mode = null!;
    ILogger logger = null!;
    IBoostRetriever? boostRetriever;
    Action<ImpulsePurchaseModalData> showImpulsePurchaseModalAction = null!;
    Action leave = null!;

    /// <summary>From <see cref="Initialize"/> until the player has left it.</summary>
    public PregamePowerUpView? View { get; private set; }

    /// <param name="playBtnAction">Leaves the screen, and calls what it is given once that is out of sight.</param>
    public void Initialize(
        IGameTheme theme,
        Logic model,
        IMode mode,
        ILogger logger,
        Action<Action> playBtnAction,
        Action<ImpulsePurchaseModalData> showImpulsePurchaseModal,
        IBoostRetriever? boostRetriever
    )
    {
        this.model = model;
        this.mode = mode;
        this.logger = logger;
        this.boostRetriever = boostRetriever;
        showImpulsePurchaseModalAction = showImpulsePurchaseModal;
        // DestroyView is handed over here and not called, so the view stays up while the screen is
        // being left.
        leave = () => playBtnAction(DestroyView);
        viewDatas = PreGamePowerUpHelper.GetPowerUpViews(mode, model.IsSpeedBrindlex, model.User.Level);
        View = Add(new PregamePowerUpView { Active = false });
        // Events that the player has already completed are filtered out before the view gets them.
        View.Initialize(
            theme,
            Play,
            Skip,
            viewDatas,
            ShowVeskerModalForPowerUpFTUE,
            mode.PointGrantingEvents.FindAll(running => !running.PlayerHasCompleted()),
            ShowVeskerModalForPowerUpCheckBox
        );
    }

    public void ShowView()
    {
        // Without a view, before Initialize or after DestroyView, there is nothing to show.
        if (View is not { } view)
            return;
        view.Show();
        TopBarPro.ShowBar();
        // One hint at most comes from each call: with two unseen power-ups, the first one found is
        // explained and the other is left unseen.
        if (new List<PregamePowerUpViewData>(viewDatas.Values).Find(data => data.FirstTimeShown) is not { } unseen)
            return;
        view.Schedule(
            FTUE_DELAY,
            () =>
            {
                // A quick player may have left the view already, or have a hint open.
                if (view.IgnoresTouches || modals.NumberOfModalsOnStack > 0)
                    return;
                // The view may have no card for this type, and then no hint is shown.
                if (view.GetPowerUpContainer(unseen.Type) is { } card)
                    ShowVeskerModalForPowerUpFTUE(unseen, card);
            }
        );
    }

    void DestroyView()
    {
        // A repeated call ends here, so the modals and the top bar are not touched twice.
        if (View == null)
            return;
        modals.CloseAll();
        TopBarPro.HideBar();
        View.Destroy();
        View = null;
    }

    void Skip()
    {
        // The buttons are turned off before leaving, so that a second tap does not start it again.
        View?.UpdateButtons(interactable: false);
        leave();
    }

    /// <summary>
    /// The costs are put into a list at once because a lazy query would run after the charge, when
    /// the free uses are gone, and would give the wrong prices to the log and the top bar.
    /// </summary>
    void Play()
    {
        var chosen = PreGamePowerUpHelper.EligibleAndSelectedPowerUps(mode, model.User.Level);
        // Read first: the charge uses up the free uses.
        var costs = chosen
            .Select(powerUp => powerUp.HasFreeUsages() ? 0 : powerUp.Cost(model.IsSpeedBrindlex))
            .ToList();
        // When the charge fails nothing is applied and the buttons stay on, so the player can buy
        // currency and press Play again.
        if (!PreGamePowerUpHelper.TryToCharge(model.User, model.IsSpeedBrindlex, mode, chosen, model.CurrencySpender))
        {
            showImpulsePurchaseModalAction(
                new() { InputItemReference = Item.HARD_CURRENCY, Context = StorePurchaseContext.PreGamePowerUps }
            );
            return;
        }
        View?.UpdateButtons(interactable: false);
        // The two lists run in step: costs[i] is the price of chosen[i].
        for (var i = 0; i < chosen.Count; i++)
            Apply(chosen[i], costs[i]);
        // For a free power-up and one that costs 5, the costs are 0 and 5 and the bar is changed
        // by -5. Leaving hangs on OnComplete, also when nothing was chosen and the sum is 0.
        TopBarPro.AddAndCommitHardCurrency(
            -costs.Sum(),
            new()
            {
                RevertTopBarStateAfter = true,
                ShowQuantityChange = true,
                OnComplete = leave,
            }
        );
    }

    void Apply(PreGamePowerUp powerUp, int cost)
    {
        // A type without a case here has no effect on the match and gets just the general log
        // entry below. A new type needs its own case.
        switch (powerUp.Type)
        {
            case PreGamePowerUpType.DailyDoubleFinder:
                logger.DailyDoubleFinderUsed(model, cost, Round);
                model.SetFoundDailyDoubleInAllRounds();
                break;
            case PreGamePowerUpType.EventPointsMultiplier:
                logger.EventPointMultiplierUsed(model, cost, powerUp.Value, Round);
                boostRetriever?.Add(new EventPointMultiplierBoost(powerUp.Value));
                break;
            case PreGamePowerUpType.PremiumShuffler:
                logger.PremiumShufflerHardCurrencySpend(
                    model,
                    cost,
                    powerUp.TargetReference,
                    CategoryShuffleLogic.FreeReason.None,
                    Round
                );
                model.SetCategoriesForAllRoundsBySubject(powerUp.TargetReference);
                break;
        }
        logger.PreGamePowerUpUsed(powerUp.Reference, powerUp.TargetReference);
    }

    /// <summary>
    /// The power-up is marked as seen by the callback given to the modal, so a hint that ShowView
    /// gives up on remains due.
    /// </summary>
    void ShowVeskerModalForPowerUpFTUE(PregamePowerUpViewData data, Node card) =>
        modals.ShowVeskerModal(
            new()
            {
                Position = TipPosition(data),
                Message = new($"ftue.pre_game_{data.Reference.Underscore()}.message"),
            },
            () => PreGamePowerUpHelper.MarkPowerUpSeen(data.Reference),
            [new(card, Interactable: false)]
        );

    /// <summary>
    /// Passes no callback, so unlike the first-time hint it marks nothing as seen.
    /// </summary>
    void ShowVeskerModalForPowerUpCheckBox(
        PregamePowerUpViewData data,
        Node card,
        string message,
        List<ZButton> closeButtons
    ) =>
        modals.ShowVeskerModal(
            new()
            {
                Position = TipPosition(data),
                Message = new(message),
                CloseButtons = closeButtons,
                TapMessage = new(new Translateable("")),
            },
            null,
            [card]
        );

    /// <summary>
    /// A type added later gets the bottom position unless it is named here.
    /// </summary>
    static string TipPosition(PregamePowerUpViewData data) =>
        data.Type == PreGamePowerUpType.PremiumShuffler
            ? VeskerModal.PositionFTUEPreGamePowerUpsTop
            : VeskerModal.PositionFTUEPreGamePowerUpsBottom;
}
