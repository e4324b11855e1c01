/*
 * Connects the reels' view to the rules in slotsLogic, which decide what each slot holds and
 * costs. Initialize must come first, as it stores the callbacks and builds the hidden view that
 * ShowView then reveals and spins. A respin goes through ShuffleSlot, which has the rules carry it
 * out before it logs and animates the outcome. First-time power-ups go through a queue that
 * ExplainNext works off one at a time, passing itself on as the action to call after each
 * explanation.
 */
namespace Brindlex.MatchScene;

/// <summary>
/// Runs the reels before a match: asks their rules for each spin, and explains power-ups that the player meets for the first time.
/// </summary>
public sealed class PregamePowerUpSlotsController(GameModals modals) : BaseController
{
    const float SlotSpinWaitTime = 1,
        FtueModalShowDelay = .35f;

    /// <summary>
    /// Types waiting for their explanation. The one being explained has already been taken out.
    /// </summary>
    readonly Queue<PowerUpType> ftueInfoModalsQueue = [];
    ILogger logger = null!;
    PregamePowerUpSlotsLogic slotsLogic = null!;
    Action<ImpulsePurchaseModalData> showImpulsePurchaseModalAction = null!;
    Action<List<PowerUpType>> infoModalAction = null!;
    Action<PowerUpType, Action> showUnseenPowerUpModalAction = null!;
    /// <summary>
    /// True while an explanation is scheduled or open. A type revealed in that time just joins the
    /// queue, so two modals do not compete.
    /// </summary>
    bool ftuePowerUpNeedsQueue;

    /// <summary>From <see cref="Initialize"/> until <see cref="DestroyView"/>.</summary>
    public PregamePowerUpSlotsView? View { get; private set; }

    public void Initialize(PregamePowerUpSlotsControllerData data)
    {
        logger = data.Logger;
        slotsLogic = data.SlotsLogic;
        infoModalAction = data.ShowInfoModalAction;
        showUnseenPowerUpModalAction = data.ShowUnseenPowerUpModalAction;
        showImpulsePurchaseModalAction = data.ShowImpulsePurchaseModal;
        View = Add(new PregamePowerUpSlotsView { Active = false });
        // Slots are counted from 0 here and in the rules, but logged from 1: slot 0 is logged as
        // 1.
        View.Initialize(
            new()
            {
                Theme = data.Theme,
                ModalOwner = modals,
                Stage = data.Stage,
                QuestData = data.Mode.QuestData,
                SlotsLogic = slotsLogic,
                RespinEnabled = data.PowerupRespinEnabled,
                ShuffleAction = ShuffleSlot,
                PlayAction = () => data.PlayBtnAction(DestroyView),
                ShowPowerUpFtue = MarkPowerUpSeenAndShowFTUEIfApplicable,
                ShowSlotInfo = ShowPowerUpInfoModal,
                ShowGeneralInfo = data.ShowSlotsInfoModalAction,
                LogSlotReveal = (index, method) =>
                    logger.GetPowerUp(data.Model, slotsLogic.PowerUpInSlot(index), method, index + 1, ""),
                LogRespinAdAppear = logger.RespinPowerupAdVisible,
            }
        );
    }

    public void ShowView()
    {
        if (View == null)
            return;
        View.Active = true;
        View.Enter();
        View.Schedule(SlotSpinWaitTime, View.StartAllSlotSpin);
    }

    public void DestroyView()
    {
        View?.Destroy();
        View = null;
    }

    /// <summary>
    /// Returns whether the slot was respun or unlocked. False means that the view has gone or the
    /// rules refused.
    /// </summary>
    bool ShuffleSlot(int index)
    {
        if (View is not { } view)
            return false;
        // These four are read before RespinOrUnlock, which changes the slot. Read later, they
        // would describe its new state and not what the player paid for.
        var freeSpin = slotsLogic.IsSlotFree(index);
        var method = slotsLogic.IsSlotLocked(index) ? "unlock" : "respin";
        var cost = slotsLogic.PowerUpSlotCost(index).FinalCost;
        var old = slotsLogic.PowerUpInSlot(index);
        // On a refusal the player is offered currency, and no spending or achievement is recorded.
        if (!slotsLogic.RespinOrUnlock(index))
        {
            showImpulsePurchaseModalAction(
                new() { InputItemReference = Item.HARD_CURRENCY, Context = StorePurchaseContext.PowerupRespin }
            );
            logger.PowerupRespinWithoutEnoughHardCurrency(old, cost, index + 1, "");
            return false;
        }
        logger.RespinOrUnlockPowerup(old, cost, index + 1, "", method);
        CrashManager.RecordHardCurrencySpent(cost);
        AchievementHelper.AddProgress(AchievementActions.RESPIN_POWERUP_ACTION, 1);
        // The slot is asked again here, as it now holds the new power-up, while the cost is still
        // the one read before the spin.
        view.SetupForRespin(slotsLogic.PowerUpInSlot(index).Type, index, cost);
        view.RefreshSlotCost();
        view.StartSlotSpin(index, method, freeSpin);
        modals.ShowClickAnywhereModal(() => view.RevealPowerUp(index, method));
        TieredAchievementUpdater.UpdateRespinPowerups();
        return true;
    }

    void ShowPowerUpInfoModal(int index)
    {
        // Comparing with true also covers a missing view, which gives null and opens nothing.
        if (View?.GetAllPowerUpsRevealed() == true)
            infoModalAction([slotsLogic.PowerUpInSlot(index).Type]);
    }

    void MarkPowerUpSeenAndShowFTUEIfApplicable(int index)
    {
        var type = slotsLogic.PowerUpInSlot(index).Type;
        if (!PowerUpFTUEHelper.ShouldShowPregamePowerUpFTUEForPowerUp(type))
            return;
        // The type is queued before ExplainNext looks, so a first one is taken out again at once.
        // ExplainNext shows it after a delay, so MarkSeen below comes before any MarkUnSeen.
        ftueInfoModalsQueue.Enqueue(type);
        if (!ftuePowerUpNeedsQueue)
            ExplainNext();
        PowerUpStore.MarkSeen(type);
    }

    void ExplainNext()
    {
        // If A and B are revealed in quick succession, A is taken and B waits. The end of A's
        // explanation calls this again for B, and the call after that finds the queue empty and
        // clears the flag, so that the next reveal can start a new chain.
        ftuePowerUpNeedsQueue = ftueInfoModalsQueue.TryDequeue(out var type);
        if (!ftuePowerUpNeedsQueue)
            return;
        Schedule(
            FtueModalShowDelay,
            () =>
            {
                // Fails both when the view is destroyed and when it is on its way out. The current
                // type has left the queue already, so it is unmarked first and the waiting ones
                // after it.
                if (View is { Leaving: false })
                {
                    showUnseenPowerUpModalAction(type, ExplainNext);
                    return;
                }
                // The player left before they were explained, so they are explained when they next come up.
                do PowerUpStore.MarkUnSeen(type);
                while (ftueInfoModalsQueue.TryDequeue(out type));
            }
        );
    }
}
