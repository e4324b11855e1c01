namespace Brindlex.Ui;

/// <summary>
/// The scene's one strip of level, coins and gems. Its numbers lag the player's data: change the data, stage the same amount,
/// register guides if something is to fly, then commit. <see cref="UpdateContents"/> drops the lag.
/// </summary>
public sealed partial class TopBarPro : Node
{
    static TopBarPro? instance;

    readonly Node content;
    readonly LevelProgress levelProgress;
    readonly LevelInfoButton levelInfoButton;
    readonly CurrencyBar softCurrencyBar,
        hardCurrencyBar;
    readonly GenericCurrencyBar challengeEnergyBar;
    readonly SpinnerTokenBar spinnerTokenBar;
    readonly ZText challengeEnergyCapacity;
    readonly IconFlights flights;
    readonly TopBarAnimator animator;

    Action? unlockPurchaseButtons,
        unlockChallengeEnergyPurchaseOnAuth;
    Lift? modalsLayer;
    bool isPaused;

    /// <summary>Every other static member needs a bar in the scene.</summary>
    public static bool IsPresent => instance != null;
    public static TopBarPro Instance => instance ?? throw new InvalidOperationException("The scene has no top bar.");

    public static LevelProgress LevelBar => Instance.levelProgress;
    public static CurrencyBar SoftCurrencyBar => Instance.softCurrencyBar;
    public static CurrencyBar HardCurrencyBar => Instance.hardCurrencyBar;
    public static GenericCurrencyBar ChallengeEnergyBar => Instance.challengeEnergyBar;
    public static SpinnerTokenBar SpinnerTokenBar => Instance.spinnerTokenBar;

    GenericCurrencyBar[] Pills => [softCurrencyBar, hardCurrencyBar, challengeEnergyBar];

    /// <summary>Until then, and so in every scene but the lobby, there are no purchase buttons and no explanations.</summary>
    public void InitializeButtons(
        Action softCurrencyPurchase,
        Action hardCurrencyPurchase,
        Action challengeEnergyPurchase,
        IClickAnywhereModalOwner modals
    )
    {
        MakeRoomForPurchaseButtons();
        softCurrencyBar.Initialize(softCurrencyPurchase, modals);
        hardCurrencyBar.Initialize(hardCurrencyPurchase, modals);
        challengeEnergyBar.Initialize(challengeEnergyPurchase, modals);
        levelInfoButton.Initialize(modals);
    }

    /// <summary>Shows the player's data as it is. What is staged stays staged.</summary>
    public static void UpdateContents()
    {
        CommitLevelChanges(new() { SkipAnimation = true, RevertTopBarStateAfter = true });
        Instance.contentUpdates++;
        Instance.ShowQuantities();
    }

    public static bool ShowsAboveModals => IsPresent && IsVisible && Instance.modalsLayer != null;

    public static void PutOnModalsLayer() => Instance.modalsLayer ??= Instance.Lift(SortingLayer.Modals, 1);

    public static void PutOnDefaultLayer()
    {
        Instance.modalsLayer?.End();
        Instance.modalsLayer = null;
    }

    /// <summary>What shows the item, to be lifted above a modal.</summary>
    public static Node? GetShowableObject(string itemReference) =>
        itemReference switch
        {
            Item.SOFT_CURRENCY => SoftCurrencyBar,
            Item.HARD_CURRENCY => HardCurrencyBar,
            ChallengeEnergyStore.ITEM_REFERENCE => ChallengeEnergyBar,
            Item.REGULAR_SPINNER_TOKEN or Item.PREMIUM_SPINNER_TOKEN => SpinnerTokenBar,
            _ => null,
        };

    /// <summary>Coins and gems stay in view, but lead to no store until the returned action is called.</summary>
    public static Action HoldPurchaseButtonsHidden() =>
        SoftCurrencyBar.HoldPurchaseButtonHidden() + HardCurrencyBar.HoldPurchaseButtonHidden();

    /// <summary>The hearts stop following their refill.</summary>
    public static void Pause() => Instance.isPaused = true;

    public static void Resume() => Instance.isPaused = false;

    protected override void Created()
    {
        instance = this;
        softCurrencyBar.Counterpart = hardCurrencyBar;
        hardCurrencyBar.Counterpart = softCurrencyBar;
        ShowQuantities();
        inAnimation.AddPermanentLockListener(HidePurchaseButtons);
        inAnimation.AddPermanentUnlockListener(ReleasePurchaseButtons);
        inAnimation.AddPermanentUnlockListener(OnAnimationsEnded);
        if (FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized)
            return;
        unlockChallengeEnergyPurchaseOnAuth = challengeEnergyBar.HoldPurchaseButtonHidden();
        AuthenticationStore.OnCredentialUpdate += OnCredentialUpdate;
    }

    protected override void Activated() => Repeat(1, CheckForChallengeEnergyUpdates);

    protected override void Destroyed()
    {
        if (instance == this)
            instance = null;
        AuthenticationStore.OnCredentialUpdate -= OnCredentialUpdate;
        inAnimation.Kill();
        challengeModeSwitch.Kill();
        levelUpdateInProgress.Kill();
    }

    void ShowQuantities()
    {
        softCurrencyBar.Currency.SetText(Vesker.User.SoftCurrency);
        hardCurrencyBar.Currency.SetText(Vesker.User.HardCurrency);
        challengeEnergyBar.Currency.SetText(ChallengeEnergyStore.CurrentChallengeEnergy);
        spinnerTokenBar.UpdateContents();
    }

    void CheckForChallengeEnergyUpdates()
    {
        if (!challengeModeSwitch.CurrentlyOn || inAnimation.IsLocked || isPaused)
            return;
        challengeEnergyBar.Currency.SetText(ChallengeEnergyStore.CurrentChallengeEnergy);
        ShowChallengeEnergyCapacity();
    }

    void ShowChallengeEnergyCapacity()
    {
        challengeEnergyCapacity.Text = $"/{ChallengeEnergyStore.ChallengeEnergyCapacity}";
        challengeEnergyCapacity.Place = LeftMiddle(62 + challengeEnergyBar.Label.Measure().X, 50, 52);
    }

    void HidePurchaseButtons()
    {
        foreach (var pill in Pills)
            unlockPurchaseButtons += pill.HoldPurchaseButtonHidden();
    }

    void ReleasePurchaseButtons()
    {
        // The lock's signals may come late, when the next animation has already begun.
        if (inAnimation.IsLocked)
            return;
        unlockPurchaseButtons?.Invoke();
        unlockPurchaseButtons = null;
    }

    void OnCredentialUpdate()
    {
        if (FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized)
            return;
        AuthenticationStore.OnCredentialUpdate -= OnCredentialUpdate;
        unlockChallengeEnergyPurchaseOnAuth?.Invoke();
    }
}
