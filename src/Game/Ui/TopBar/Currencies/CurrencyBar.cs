namespace Brindlex.Ui;

/// <summary>The coins or the gems. Open, it is lit and shows every digit; of the two only one is open at a time.</summary>
public sealed class CurrencyBar : GenericCurrencyBar
{
    public enum AnimationState
    {
        Closed,
        Opening,
        Opened,
        Closing,
    }

    const float MoveSeconds = .12f;

    static readonly Skin lit = new() { Radius = 26, Stroke = Kit.Ring(Kit.Amber, 3) };

    readonly Box ring = new() { Skin = lit, Alpha = 0 };
    readonly BroadcastAndForget afterExpand = new(),
        afterContract = new();
    readonly GroupSwitch expandSwitch = new(false);
    Action? unlockPurchaseButton;
    bool heldOpen;

    public CurrencyBar(string itemReference)
        : base(itemReference) => Add(ring).ToBack();

    public AnimationState CurrentState { get; private set; }
    public CurrencyBar? Counterpart { get; set; }

    /// <param name="onComplete">Gets the key that holds it open.</param>
    public void ExpandAndLock(Action<Action> onComplete, Action? onBegin = null) =>
        expandSwitch.ToggleOnAndLock(key =>
        {
            // If it was closed while keys still hold it open, it must not ask the counterpart to close again: that may
            // be waiting for those very keys.
            if (heldOpen)
                Open(Opened, onBegin);
            else
                Expand(Opened, onBegin);

            void Opened()
            {
                heldOpen = true;
                onComplete(key);
            }
        });

    /// <param name="onComplete">Gets the key that holds it closed.</param>
    public void ContractAndLock(Action<Action> onComplete, Action? onBegin = null) =>
        expandSwitch.ToggleOffAndLock(key =>
        {
            heldOpen = false;
            Contract(() => onComplete(key), onBegin);
        });

    /// <summary>Ignores the keys that hold it closed.</summary>
    public void Expand(Action? onComplete = null, Action? onBegin = null)
    {
        // The counterpart is asked for first: two bars that each waited for something else could end up waiting for each other.
        if (CurrentState is AnimationState.Opening or AnimationState.Opened || Counterpart == null)
            Open(onComplete, onBegin);
        else
            Counterpart.ContractAndLock(key => Open(Guarded.Of(onComplete + key), onBegin));
    }

    /// <summary>Ignores the keys that hold it open.</summary>
    public void Contract(Action? onComplete = null, Action? onBegin = null)
    {
        if (CurrentState == AnimationState.Opening)
            afterExpand.AddListener(() => Contract(onComplete, onBegin));
        else
            AnimateTo(open: false, onComplete, onBegin);
    }

    public override void InfoExpand(IClickAnywhereModalOwner modals)
    {
        Expand();
        base.InfoExpand(modals);
    }

    public override void InfoCollapse()
    {
        base.InfoCollapse();
        Contract();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        expandSwitch.Kill();
    }

    void Open(Action? onComplete, Action? onBegin)
    {
        if (CurrentState == AnimationState.Closing)
            afterContract.AddListener(() => Open(onComplete, onBegin));
        else
            AnimateTo(open: true, onComplete, onBegin);
    }

    void AnimateTo(bool open, Action? onComplete, Action? onBegin)
    {
        var (moving, there, after) = open
            ? (AnimationState.Opening, AnimationState.Opened, afterExpand)
            : (AnimationState.Closing, AnimationState.Closed, afterContract);
        if (CurrentState == there)
        {
            Guarded.Run(onBegin, onComplete);
            return;
        }
        if (onComplete != null)
            after.AddListener(onComplete);
        if (CurrentState != moving)
        {
            CurrentState = moving;
            if (open)
                unlockPurchaseButton = HoldPurchaseButtonHidden();
            else
                InfoBubble.Hide();
            ring.FadeTo(open ? 1 : 0, MoveSeconds)
                .Then(() =>
                {
                    CurrentState = there;
                    Currency.SetUseLong(open);
                    if (!open)
                        unlockPurchaseButton?.Invoke();
                    after.Broadcast();
                });
        }
        onBegin?.Invoke();
    }
}
