namespace Brindlex.Ui;

// A commit takes what is staged and shows it. Its count holds the bar in view from the moment it queues for a pill.
public sealed partial class TopBarPro
{
    readonly GroupLock levelUpdateInProgress = new();
    int contentUpdates;

    public static void CommitSoftCurrencyChanges(TopBarAnimProperties settings = default) =>
        CommitCurrencyChanges(Item.SOFT_CURRENCY, settings);

    public static void CommitHardCurrencyChanges(TopBarAnimProperties settings = default) =>
        CommitCurrencyChanges(Item.HARD_CURRENCY, settings);

    public static void CommitChallengeEnergyChanges(TopBarAnimProperties settings = default) =>
        CommitCurrencyChanges(ChallengeEnergyStore.ITEM_REFERENCE, settings);

    public static void CommitCurrencyChanges(string itemReference, TopBarAnimProperties settings = default) =>
        Instance.CommitCurrency(Instance.CurrencyOf(itemReference), settings);

    /// <summary>One that joins a running update completes with it and never begins.</summary>
    public static void CommitLevelChanges(TopBarAnimProperties settings = default) => Instance.CommitLevel(settings);

    public static void CommitRegularSpinnerTokenChanges(SpinnerTokenBarAnimProperties settings = default) =>
        Instance.CommitTokens(Instance.regularTokens, SpinnerTokenBar.Regular, settings);

    public static void CommitPremiumSpinnerTokenChanges(SpinnerTokenBarAnimProperties settings = default) =>
        Instance.CommitTokens(Instance.premiumTokens, SpinnerTokenBar.Premium, settings);

    void CommitCurrency(Staged staged, TopBarAnimProperties settings)
    {
        skipTweenWhenEnd &= settings.SkipAnimation;
        var delta = staged.Take();
        var updatesBefore = contentUpdates;
        if (delta == 0)
            RunAtOnce(settings);
        else if (staged == hard)
            Change(hardCurrencyBar, settings);
        else
        {
            var pill = staged == energy ? challengeEnergyBar : softCurrencyBar;
            if (challengeModeSwitch.IsHeldFrom(staged == energy))
            {
                // A screen holds the counter's place for as long as it is open, and whoever pays in would wait for that.
                // A claim has lifted the counter into view all the same.
                settings.OnBegin?.Invoke();
                var atOnce = settings.SkipAnimation || !pill.ActiveInScene;
                Change(pill, settings with { OnBegin = null, SkipAnimation = atOnce });
                LockMode(staged == energy, default)();
                return;
            }
            var key = LockMode(
                staged == energy,
                settings with
                {
                    OnComplete = () => Change(pill, settings with { OnBegin = null }),
                }
            );
            key();
        }

        // A bar that was brought up to date while the change waited for its turn shows it already.
        long Due() => contentUpdates == updatesBefore ? delta : 0;

        void Change(GenericCurrencyBar pill, TopBarAnimProperties rest)
        {
            if (rest.SkipAnimation)
            {
                rest.OnBegin?.Invoke();
                pill.Currency.SetText(pill.Currency.ExpectedQuantity + Due());
                rest.OnComplete?.Invoke();
            }
            else if (pill is CurrencyBar wide)
                ShowThen(rest, () => CountWidened(wide, staged, Due, rest));
            else
                ShowThen(rest, () => CountHearts(Due, rest));
        }
    }

    void CountWidened(CurrencyBar pill, Staged staged, Func<long> delta, TopBarAnimProperties settings)
    {
        var countKey = inAnimation.GetNewKey();
        pill.ExpandAndLock(
            widenKey =>
            {
                pill.ContractAndLock(narrowKey => Guarded.Run(narrowKey, countKey, settings.OnComplete));
                staged.WhenReady(() => Count(pill, delta(), staged.CountSeconds, settings, widenKey));
            },
            settings.OnBegin
        );
    }

    void CountHearts(Func<long> delta, TopBarAnimProperties settings) =>
        WithPillsNarrowed(release =>
            energy.WhenReady(() =>
                Count(challengeEnergyBar, delta(), energy.CountSeconds, settings, release + settings.OnComplete)
            )
        );

    void Count(GenericCurrencyBar pill, long delta, float seconds, TopBarAnimProperties settings, Action onCounted)
    {
        if (settings.ShowQuantityChange)
            pill.Currency.TweenQuantityChange(delta, onTweenComplete: inAnimation.GetNewKey());
        pill.Currency.TweenTextByAmount(
            delta,
            seconds,
            onTweenComplete: inAnimation.GetNewKey() + onCounted,
            animateScale: true
        );
        Audio.Play("currencyTween");
    }

    void CommitLevel(TopBarAnimProperties settings)
    {
        skipTweenWhenEnd &= settings.SkipAnimation;
        if (settings.OnComplete != null)
            levelUpdateInProgress.AddNextUnlockListener(settings.OnComplete);
        if (levelUpdateInProgress.IsLocked)
            return;
        var levelKey = levelUpdateInProgress.GetNewKey();
        if (settings.SkipAnimation)
            Fill(levelKey);
        else
            ShowThen(settings, () => WithPillsNarrowed(release => Fill(levelKey + release)));

        void Fill(Action onFilled)
        {
            settings.OnBegin?.Invoke();
            levelProgress.UpdateXp(tween: !settings.SkipAnimation, onFilled);
        }
    }

    void CommitTokens(Staged staged, SpinnerTokenBarTokenCount count, SpinnerTokenBarAnimProperties settings)
    {
        skipTweenWhenEnd &= settings.SkipAnimation;
        var delta = staged.Take();
        spinnerTokenBar.Show(
            new(OnComplete: () =>
            {
                if (settings.SkipAnimation)
                {
                    count.SetChange(delta);
                    Finish();
                }
                else
                    staged.WhenReady(() => count.AnimateChange(delta, Finish));
            })
        );

        void Finish()
        {
            if (settings.RevertTopBarStateAfter)
                spinnerTokenBar.Hide(new(settings.OnComplete));
            else
                settings.OnComplete?.Invoke();
        }
    }

    void ShowThen(TopBarAnimProperties settings, Action next) =>
        Slide(true, settings with { OnBegin = null, OnComplete = next });

    /// <param name="animate">Gets the key that frees both pills and the bar.</param>
    void WithPillsNarrowed(Action<Action> animate)
    {
        var animationKey = inAnimation.GetNewKey();
        softCurrencyBar.ContractAndLock(softKey =>
            hardCurrencyBar.ContractAndLock(hardKey => animate(softKey + hardKey + animationKey))
        );
    }
}
