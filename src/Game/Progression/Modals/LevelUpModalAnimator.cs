using System.Collections;

namespace Brindlex.Progression;

/// <summary>The badge spins in, the reward goes up into the top bar, and the host comes to look.</summary>
public sealed class LevelUpModalAnimator(Node title, LevelBadge badge, Confetti confetti, Node reward, HostBox box) : Component
{
    const float SpinTime = .5f;

    Routine? playing;
    (string Item, int Amount)? unpaid;

    public void Play(string itemReference, int rewardAmount)
    {
        unpaid = (itemReference, rewardAmount);
        playing = Run(PopInTop(itemReference, rewardAmount));
    }

    /// <summary>For a player who does not wait: the top bar gets its reward all the same.</summary>
    public void Stop()
    {
        playing?.Stop();
        if (unpaid is var (item, amount)) TopBarPro.AddAndCommitCurrency(item, amount, new() { RevertTopBarStateAfter = true });
        unpaid = null;
    }

    IEnumerator PopInTop(string itemReference, int rewardAmount)
    {
        (confetti.Active, reward.Scale, badge.Number.Scale, badge.Rotation) = (false, 0, 0, 360);
        box.HideHost();
        Audio.Play("roundEndPlayerWinning");
        title.Slam();
        badge.Appear(SpinTime);
        yield return badge.RotateTo(0, SpinTime, Ease.OutCubic);
        confetti.Throw();
        yield return TweenHelper.PopIn(badge.Number, 1.3f, .25f);
        yield return reward.Appear();
        unpaid = null;
        TopBarPro.SendUpAndAdd(itemReference, rewardAmount, reward, new() { RevertTopBarStateAfter = true, OnComplete = PopInVesker });
    }

    void PopInVesker()
    {
        if (!Node.ActiveInScene) return;
        Audio.Play("finalResultsAwarded");
        box.RaiseHost();
    }
}
