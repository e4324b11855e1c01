/*
 * Plays the level-up sequence and makes sure that each reward reaches the top bar once. Play
 * queues the payments, lifts the top bar above the modals and starts the PopIn routine, which
 * drains the queue at its end. Stop may cut in at any point and commits what is still queued
 * without animation. The queue is the state they share: a payment leaves it before it is handed
 * over, so the two paths cannot both pay it.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>The badge spins in and the host comes to look, then the rewards go up into the top bar.</summary>
public sealed class LevelUpModalAnimator(Node title, LevelBadge badge, Confetti confetti, Node rewards, HostBox box)
    : Component
{
    public readonly record struct Payment(string ItemReference, int Amount, Node Source);

    const float SpinTime = .4f;

    readonly Queue<Payment> unpaid = new();
    Routine? playing;
    Lift? topBarAbove;

    public void Play(List<Payment> payments)
    {
        payments.ForEach(unpaid.Enqueue);
        // The lift outlasts PopIn, which does not end it; the owner has to call Stop for that,
        // even after a full run.
        topBarAbove = TopBarPro.Instance.Lift(SortingLayer.Modals, 1, touchable: false);
        playing = Run(PopIn());
    }

    /// <summary>Ends the animation early; the top bar still counts the rewards in.</summary>
    public void Stop()
    {
        playing?.Stop();
        topBarAbove?.End();
        while (unpaid.TryDequeue(out var payment))
            TopBarPro.AddAndCommitCurrency(
                payment.ItemReference,
                payment.Amount,
                new() { RevertTopBarStateAfter = true, SkipAnimation = true }
            );
    }

    IEnumerator PopIn()
    {
        confetti.Active = false;
        rewards.Scale = 0;
        badge.Number.Scale = 0;
        badge.Rotation = 360;
        box.HideHost();
        box.RaiseHost();
        Audio.Play("roundEndPlayerWinning");
        title.Slam();
        badge.Appear(SpinTime);
        yield return badge.RotateTo(0, SpinTime, Ease.OutCubic);
        confetti.Throw();
        TweenHelper.PopIn(badge.Number, 1.3f, .25f);
        yield return rewards.Appear();
        // Counted before the queue is drained, because each OnComplete lowers it. With three
        // payments it goes from 3 to 0 and the closing sound follows; with none the wait ends at
        // once.
        var uncounted = unpaid.Count;
        while (unpaid.TryDequeue(out var payment))
            TopBarPro.SendUpAndAdd(
                payment.ItemReference,
                payment.Amount,
                payment.Source,
                new() { RevertTopBarStateAfter = true, OnComplete = () => uncounted-- }
            );
        yield return Wait.Until(() => uncounted == 0);
        Audio.Play("finalResultsAwarded");
    }
}
