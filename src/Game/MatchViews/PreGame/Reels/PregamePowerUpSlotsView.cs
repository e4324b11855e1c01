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
    readonly Dictionary<int, Routine?> revealPupsRoutines = [];
    PowerUpSlot[] powerUpSlots = [];
    PregamePowerUpSlotsLogic slotsLogic = null!;
    IRewardedAdController rewardedAdController = null!;
    ICommonModalOwner modalOwner = null!;
    Stage stage = null!;
    Action<int, string> logSlotReveal = null!;
    bool offersAd;
    int respinCount;

    /// <param name="shuffleAction">Is given a slot's index, and says whether the spin was paid for.</param>
    /// <param name="showPowerupFtue">Is given the index of each reel that stops.</param>
    public void Initialize(
        IGameTheme theme,
        ICommonModalOwner modalOwner,
        Stage stage,
        InGameQuestData? questData,
        PregamePowerUpSlotsLogic slotsLogic,
        bool respinEnabled,
        Func<int, bool> shuffleAction,
        Action playButtonAction,
        Action<int> showPowerupFtue,
        Action<int> showSlotInfo,
        Action showGeneralInfo,
        Action<int, string> logSlotRevealAction,
        Action logRespinAdAppear
    )
    {
        this.modalOwner = modalOwner;
        this.stage = stage;
        this.slotsLogic = slotsLogic;
        logSlotReveal = logSlotRevealAction;
        rewardedAdButton.OnAppear = logRespinAdAppear;
        offersAd =
            respinEnabled && RewardedAdsHelper.ShouldShowRewardedAd(Vesker.User, RewardedAd.AdPlacement.PowerupRespin);
        theme.ApplyLook(backdrop);
        gems.SetVisible(respinEnabled);
        reels.Children = powerUpSlots = MakeReels(slotsLogic.SlotCount());
        foreach (var slot in powerUpSlots)
        {
            slot.ResultPowerUpType = slotsLogic.PowerUpInSlot(slot.SlotIndex).Type;
            slot.Initialize(
                respinEnabled,
                slotsLogic.IsSlotLocked(slot.SlotIndex),
                slotsLogic.GetRandomType,
                shuffleAction,
                showSlotInfo,
                reel =>
                {
                    showPowerupFtue(reel.SlotIndex);
                    EvaluatePowerUps();
                }
            );
        }
        RefreshSlotCost();
        playButton.SetAction(() =>
        {
            IgnoresTouches = true;
            playButtonAction();
        });
        infoButton.SetAction(showGeneralInfo);
        rewardedAdController = RewardedAdControllerFactory.GetPowerUpRespinPlacement(
            Vesker.User,
            modalOwner,
            new PowerUpRespinRewardedAdPlacementLogic(slotsLogic, () => respinCount),
            new SimpleRewardedAdButtonView(rewardedAdButton),
            this,
            this
        );
        if (questData != null)
            inGameQuestView.Initialize(questData);
        ArrangeFoot(questData != null);
    }

    /// <summary>Play has been pressed.</summary>
    public bool Leaving => IgnoresTouches;

    public void StartAllSlotSpin() => Run(SpinAll());

    public bool GetAllPowerUpsRevealed() => Array.TrueForAll(powerUpSlots, slot => slot.PowerUpRevealed);

    public void RefreshSlotCost()
    {
        foreach (var slot in powerUpSlots)
            slot.RefreshCost(slotsLogic.PowerUpSlotCost(slot.SlotIndex));
    }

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
        ArrangeFoot(inGameQuestView.Active);
        StartReel(index, method);
        SetRespinButtonsInteractable(false);
        Duck(true);
    }

    /// <summary>Stops a reel on its power-up; nothing for one that is not spinning freely.</summary>
    public void RevealPowerUp(int index, string method, float extraSeconds = 0)
    {
        if (revealPupsRoutines.Remove(index, out var timed))
            timed?.Stop();
        if (index < 0 || index >= powerUpSlots.Length || !powerUpSlots[index].AwaitsReveal)
            return;
        logSlotReveal(index, method);
        powerUpSlots[index].AnimatePowerupReveal(method, StopSeconds + extraSeconds);
    }

    void IRewardedAdRewardAnimator.AfterAdRewarded()
    {
        RefreshSlotCost();
        rewardedAdButton.Active = false;
    }

    IEnumerator SpinAll()
    {
        var count = slotsLogic.UnlockedSlotCount();
        for (var i = 0; i < count; i++)
        {
            StartReel(i, "auto");
            yield return Wait.Seconds(TimeToWaitBetweenSpin);
        }
        for (var i = 0; i < count; i++)
            RevealPowerUp(i, "tap", i * StopSecondsApart);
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
        if (!GetAllPowerUpsRevealed())
            return;
        Audio.Play("slotReelsEnd");
        infoButton.Usable = true;
        modalOwner.HideClickAnywhereModal();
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
        rewardedAdButton.Active = interactable && offersAd && respinCount < 1;
        if (rewardedAdButton.Active)
            rewardedAdController.Initialize();
        discountHolder.Initialize(
            JourneyMultipliersHelper.GetJourneyMultiplierValue(
                JourneyMultiplier.BonusTypes.PowerupRespinDiscount,
                stage
            )
        );
    }
}
