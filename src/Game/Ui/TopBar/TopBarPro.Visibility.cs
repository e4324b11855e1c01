/*
 * Moves the bar in and out through Slide and swaps the coin and energy pills through LockMode. One
 * lock, inAnimation, marks that something is moving; requests made meanwhile leave their callbacks
 * in forShown or forHidden and are served by OnAnimationsEnded when the lock opens. That method
 * also starts the opposite slide if one was asked for, or if the bar is not in its default state.
 * LockMode relies on this: it hides the bar, swaps the pills out of sight and lets the bar return
 * by itself.
 */
namespace Brindlex.Ui;

// Sliding in and out, and the two modes. While anything moves, requests wait for the end of it.
public sealed partial class TopBarPro
{
    /// <summary>Those who wait for the bar to be shown, or to be hidden.</summary>
    sealed class Waiting
    {
        public readonly BroadcastAndForget Begin = new(),
            Complete = new();
        /// <summary>
        /// Set when a request for this state arrived while the bar was moving to, or resting in,
        /// the other one.
        /// </summary>
        public bool SlideDue;
    }

    readonly GroupLock inAnimation = new();
    readonly GroupSwitch challengeModeSwitch = new(false);
    readonly Waiting forShown = new(),
        forHidden = new();
    /// <summary>
    /// The direction is recorded at the start of a slide, so isRevealed alone does not tell that
    /// the bar has arrived.
    /// </summary>
    bool isRevealed,
        defaultHidden = true,
        skipTweenWhenEnd;

    /// <summary>In view, or on its way there.</summary>
    public static bool IsVisible => Instance.isRevealed;
    public static bool IsAnimating => Instance.inAnimation.IsLocked;

    public static void ShowBar(TopBarAnimProperties settings = default) => Instance.Slide(true, settings);

    public static void HideBar(TopBarAnimProperties settings = default) => Instance.Slide(false, settings);

    public static void SetSlideSpeed(float multiplier) => Instance.animator.SlideSpeed = multiplier;

    public static void ShowSpinnerTokenBar(SpinnerTokenBarData data = default) => SpinnerTokenBar.Show(data);

    public static void HideSpinnerTokenBar(SpinnerTokenBarData data = default) => SpinnerTokenBar.Hide(data);

    /// <summary>Hearts in place of the coins, as soon as nobody holds the other mode.</summary>
    /// <returns>The key that holds the mode.</returns>
    public static Action ActivateAndLockChallengeMode(TopBarAnimProperties settings = default) =>
        Instance.LockMode(true, settings);

    /// <returns>The key that holds the mode.</returns>
    public static Action ActivateAndLockNormalMode(TopBarAnimProperties settings = default) =>
        Instance.LockMode(false, settings);

    void Slide(bool visible, TopBarAnimProperties settings)
    {
        // The automatic way back skips its tween only if each request since the last reset did; a
        // single animated one makes it slide.
        skipTweenWhenEnd &= settings.SkipAnimation;
        if (!settings.RevertTopBarStateAfter)
            defaultHidden = !visible;
        if (!inAnimation.IsLocked && isRevealed == visible)
        {
            RunAtOnce(settings);
            return;
        }
        var waiting = visible ? forShown : forHidden;
        if (settings.OnBegin != null)
            waiting.Begin.AddListener(settings.OnBegin);
        if (settings.OnComplete != null)
            waiting.Complete.AddListener(settings.OnComplete);
        if (inAnimation.IsLocked)
        {
            // A request for the way the bar is already going needs no further slide and merely
            // joins those waiting.
            waiting.SlideDue |= isRevealed != visible;
            return;
        }
        isRevealed = visible;
        waiting.SlideDue = false;
        if (settings.SkipAnimation)
        {
            // A jump takes no key, so no unlock will call OnAnimationsEnded and it is called here.
            animator.Jump(visible);
            OnAnimationsEnded();
            return;
        }
        animator.Slide(visible, inAnimation.GetNewKey());
        waiting.Begin.Broadcast();
    }

    void OnAnimationsEnded()
    {
        if (inAnimation.IsLocked)
            return;
        var served = isRevealed ? forShown : forHidden;
        // Begin is sent here for jumps and for requests that joined during the slide.
        served.Begin.Broadcast();
        served.Complete.Broadcast();
        // A callback may have started another animation, whose own end will do the rest.
        if (inAnimation.IsLocked)
            return;

        var back = new TopBarAnimProperties { RevertTopBarStateAfter = true, SkipAnimation = skipTweenWhenEnd };
        var due = (isRevealed ? forHidden : forShown).SlideDue;
        // A bar shown by default but hidden with RevertTopBarStateAfter ends with both flags
        // false, and so slides back. The same setting in back leaves the default untouched.
        if (due || isRevealed == defaultHidden)
            Slide(!isRevealed, back);
        if (!due)
            skipTweenWhenEnd = true;
    }

    Action LockMode(bool challenge, TopBarAnimProperties settings)
    {
        // The mode is already right, so nothing slides, but a key is still taken to hold it.
        if (challengeModeSwitch.CurrentlyOn == challenge)
        {
            RunAtOnce(settings);
            return challengeModeSwitch.ToggleAndLock(challenge);
        }
        return challengeModeSwitch.ToggleAndLock(
            challenge,
            () =>
            {
                if (challenge)
                    ShowChallengeEnergyCapacity();
                // SwapPills comes first in the combined callback, so the caller's OnComplete finds
                // the new pill in place.
                Slide(
                    false,
                    settings with
                    {
                        RevertTopBarStateAfter = true,
                        OnComplete = SwapPills + settings.OnComplete,
                    }
                );
            }
        );

        void SwapPills()
        {
            challengeEnergyBar.Active = challenge;
            softCurrencyBar.Active = !challenge;
        }
    }

    static void RunAtOnce(TopBarAnimProperties settings)
    {
        settings.OnBegin?.Invoke();
        settings.OnComplete?.Invoke();
    }
}
