using System.Collections;

namespace Brindlex.Progression;

/// <summary>The badge spins in, the reward goes up into the top bar, and the host comes to look.</summary>
public sealed class LevelUpModalAnimator(Node title, LevelBadge badge, Confetti confetti, Node reward, ItemAnimator rewardIcon, HostBox box)
    : Component
{
    const float SpinTime = .4f;

    Routine? playing;
    Lift? topBarAbove;
    (string Item, int Amount)? unpaid;

    public void Play(string itemReference, int rewardAmount)
    {
        unpaid = (itemReference, rewardAmount);
        topBarAbove = TopBarPro.Instance.Lift(SortingLayer.Modals, 1, touchable: false);
        playing = Run(PopInTop(itemReference, rewardAmount));
    }

    /// <summary>For a player who does not wait: the top bar gets its reward all the same.</summary>
    public void Stop()
    {
        playing?.Stop();
        topBarAbove?.End();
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
        TweenHelper.PopIn(badge.Number, 1.3f, .25f);
        yield return reward.Appear();
        unpaid = null;
        TopBarPro.AddAndCommitCurrency(itemReference, rewardAmount,
            new() { RevertTopBarStateAfter = true, OnBegin = () => TweenReward(itemReference), OnComplete = PopInVesker });
    }

    void TweenReward(string itemReference)
    {
        rewardIcon.Initialize(new() { AnimatedSprite = ItemIcons.For(itemReference), ShowStaticSprite = false });
        rewardIcon.SendUp((itemReference == Item.HARD_CURRENCY ? TopBarPro.HardCurrencyBar : TopBarPro.SoftCurrencyBar).Icon);
    }

    void PopInVesker()
    {
        if (!Node.ActiveInScene) return;
        Audio.Play("finalResultsAwarded");
        box.RaiseHost();
    }
}
