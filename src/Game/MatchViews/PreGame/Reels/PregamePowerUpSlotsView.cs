/*
 * Runs the machine that shows which power-ups the coming match will have. Initialize builds the
 * reels from the slots logic, and StartAllSlotSpin then spins the unlocked ones. For a respin,
 * SetupForRespin sets the new result and StartSlotSpin turns that reel. In both cases
 * RevealPowerUp stops a reel, whose callback leads to EvaluatePowerUps; when none is still
 * turning, that gives back the play, info and respin buttons.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>The machine whose reels show the power-ups of the coming match.</summary>
public sealed partial class PregamePowerUpSlotsView : Node, IRewardedAdRewardAnimator
{
    const float TimeToWaitBeforeRevealingPowerup = 1,
        TimeToWaitBetweenSpin = .22f,
        StopSeconds = .6f,
        StopSecondsApart = .4f;

    readonly Backdrop backdrop;
    readonly HostFigure host;
    readonly Node reels;
    readonly ZButton infoButton,
        playButton;
    readonly DiscountHolder discountHolder;
    readonly InGameQuestView inGameQuestView;
    readonly RewardedAdButton rewardedAdButton;
    /// <summary>
    /// Holds, by slot index, the timer that will stop a reel by itself. RevealPowerUp takes the
    /// entry out, whether the timer or another caller got there first.
    /// </summary>
    readonly Dictionary<int, Routine?> revealPupsRoutines = [];
    PowerUpSlot[] powerUpSlots = [];
    PregamePowerUpSlotsViewData data = null!;
    IRewardedAdController rewardedAdController = null!;
    bool offersAd;
    /// <summary>
    /// Counts the spins that were not free. From the first one on, no ad is offered.
    /// </summary>
    int respinCount;

    public void Initialize(PregamePowerUpSlotsViewData viewData)
    {
        data = viewData;
        var slots = data.SlotsLogic;
        rewardedAdButton.OnAppear = data.LogRespinAdAppear;
        offersAd =
            data.RespinEnabled
            && RewardedAdsHelper.ShouldShowRewardedAd(Vesker.User, RewardedAd.AdPlacement.PowerupRespin);
        data.Theme.ApplyLook(backdrop);
        gems.SetVisible(data.RespinEnabled);
        reels.Children = powerUpSlots = MakeReels(slots.SlotCount());
        foreach (var slot in powerUpSlots)
        {
            slot.ResultPowerUpType = slots.PowerUpInSlot(slot.SlotIndex).Type;
            slot.Initialize(
                data.RespinEnabled,
                slots.IsSlotLocked(slot.SlotIndex),
                slots.GetRandomType,
                data.ShuffleAction,
                data.ShowSlotInfo,
                reel =>
                {
                    data.ShowPowerUpFtue(reel.SlotIndex);
                    EvaluatePowerUps();
                }
            );
        }
        RefreshSlotCost();
        playButton.SetAction(() =>
        {
            // Set before the action runs, so that a second press finds the view closed to touches
            // and Leaving is already true for whatever the action calls.
            IgnoresTouches = true;
            data.PlayAction();
        });
        infoButton.SetAction(data.ShowGeneralInfo);
        rewardedAdController = RewardedAdControllerFactory.GetPowerUpRespinPlacement(
            Vesker.User,
            data.ModalOwner,
            new PowerUpRespinRewardedAdPlacementLogic(slots, () => respinCount),
            new SimpleRewardedAdButtonView(rewardedAdButton),
            this,
            this
        );
        if (data.QuestData != null)
            inGameQuestView.Initialize(data.QuestData);
        // Comes after offersAd is set, since the width of the quest depends on it.
        ArrangeFoot(data.QuestData != null);
    }

    /// <summary>Play has been pressed.</summary>
    public bool Leaving => IgnoresTouches;

    public void StartAllSlotSpin() => Run(SpinAll());

    public bool GetAllPowerUpsRevealed() => Array.TrueForAll(powerUpSlots, slot => slot.PowerUpRevealed);

    public void RefreshSlotCost()
    {
        foreach (var slot in powerUpSlots)
            slot.RefreshCost(data.SlotsLogic.PowerUpSlotCost(slot.SlotIndex));
    }

    /// <summary>
    /// Call it before StartSlotSpin, so that the reel has its new result when it comes to stop. The
    /// index must be that of an existing slot. Play and info are withdrawn until EvaluatePowerUps
    /// finds all reels at rest.
    /// </summary>
    public void SetupForRespin(PowerUpType type, int shuffledIndex, int cost)
    {
        powerUpSlots[shuffledIndex].ResultPowerUpType = type;
        if (cost > 0)
            TopBarPro.AddAndCommitHardCurrency(
                -cost,
                new() { ShowQuantityChange = true, RevertTopBarStateAfter = true }
            );
        infoButton.Usable = playButton.Active = false;
    }

    public void StartSlotSpin(int index, string method, bool freeSpin)
    {
        if (!freeSpin)
            respinCount++;
        // The count may just have gone up, which ends the ad offer and gives the quest its full
        // width. The quest's own Active remembers whether there is one.
        ArrangeFoot(inGameQuestView.Active);
        StartReel(index, method);
        SetRespinButtonsInteractable(false);
        Duck(true);
    }

    /// <summary>Stops a reel on its power-up; nothing for one that is not spinning freely.</summary>
    public void RevealPowerUp(int index, string method, float extraSeconds = 0)
    {
        // The timer is dropped before the checks, so that it cannot fire later for a reel that has
        // already been stopped.
        if (revealPupsRoutines.Remove(index, out var timed))
            timed?.Stop();
        if (index < 0 || index >= powerUpSlots.Length || !powerUpSlots[index].AwaitsReveal)
            return;
        data.LogSlotReveal(index, method);
        powerUpSlots[index].AnimatePowerupReveal(method, StopSeconds + extraSeconds);
    }

    void IRewardedAdRewardAnimator.AfterAdRewarded()
    {
        // GrantReward has changed the state of the slots logic, so the prices are asked for again.
        RefreshSlotCost();
        rewardedAdButton.Active = false;
    }

    IEnumerator SpinAll()
    {
        // Spins the slots from 0 up to this count, which takes the unlocked ones to come first.
        var count = data.SlotsLogic.UnlockedSlotCount();
        for (var i = 0; i < count; i++)
        {
            StartReel(i, "auto");
            yield return Wait.Seconds(TimeToWaitBetweenSpin);
        }
        // With three reels this is reached after about .66 seconds, before the first timer at 1.
        // They are all told to stop together but take .6, 1 and 1.4 seconds, so they come to rest
        // from left to right. With five, the first timer has already fired, and the call for that
        // reel does nothing.
        for (var i = 0; i < count; i++)
            RevealPowerUp(i, "tap", i * StopSecondsApart);
        // With no open slot there is no reel to report back, and without this call the play button
        // would not appear.
        if (count == 0)
            EvaluatePowerUps();
    }

    void StartReel(int index, string method)
    {
        powerUpSlots[index].StartSlotAnimation();
        revealPupsRoutines[index] = Schedule(TimeToWaitBeforeRevealingPowerup, () => RevealPowerUp(index, method));
    }

    void EvaluatePowerUps()
    {
        // Each reel that stops comes here, but only the last one still turning gets past this
        // line.
        if (!GetAllPowerUpsRevealed())
            return;
        Audio.Play("slotReelsEnd");
        infoButton.Usable = true;
        data.ModalOwner.HideClickAnywhereModal();
        playButton.Appear();
        foreach (var slot in powerUpSlots)
            slot.SetRespinButtonActive();
        SetRespinButtonsInteractable(true);
        Duck(false);
    }

    void SetRespinButtonsInteractable(bool interactable)
    {
        foreach (var slot in powerUpSlots)
            slot.SetRespinButtonInteractable(interactable);
        // A free spin leaves the count at 0, so the button can return after it. The controller is
        // initialized each time the button comes up.
        rewardedAdButton.Active = interactable && offersAd && respinCount < 1;
        if (rewardedAdButton.Active)
            rewardedAdController.Initialize();
        discountHolder.Initialize(
            JourneyMultipliersHelper.GetJourneyMultiplierValue(
                JourneyMultiplier.BonusTypes.PowerupRespinDiscount,
                data.Stage
            )
        );
    }
}
