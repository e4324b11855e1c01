/*
 * Shows an earned reward and, once it is collected, plays a timed sequence whose reward-specific
 * steps are left to the hooks. Initialize has to come before OnOpen, which reads the amount from
 * the hooks. Submit then schedules the whole sequence up front, and its last step invokes the
 * close action. OnClose puts the faded and shrunken nodes back for another showing.
 */
namespace Brindlex.Progression;

/// <summary>What an advertisement has earned. Collected, the television switches off and the reward bursts out of it.</summary>
public sealed partial class RewardedAdModal : Modal
{
    const float TelevisionTime = .7f,
        TopBarExpansionTimeGuess = .3f,
        TotalAnimationTimeGuess = 2;

    readonly Node fadeableContent,
        television;
    readonly Amount amount;
    readonly ItemAnimator[] rewardIcons;
    readonly ZButton actionButton;
    IAdExplosionAnimationHooks hooks = null!;
    IModalCloseAction afterAnimate = null!;
    Lift? liftedTarget;

    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(IAdExplosionAnimationHooks explosionAnimationHooks, IModalCloseAction afterAnimate)
    {
        hooks = explosionAnimationHooks;
        this.afterAnimate = afterAnimate;
        amount.Icon = hooks.GetSprite();
        foreach (var icon in rewardIcons)
        {
            icon.Initialize(new() { ShowStaticSprite = false });
            icon.SetSprites(amount.Icon);
        }
        // The top bar is held from here until the sequence ends or the modal closes.
        TopBarPro.Pause();
    }

    public override void OnOpen()
    {
        amount.Text = TextFormatter.Cash(hooks.Amount);
        Bind(actionButton, Submit);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Null if Submit never ran or the hooks named no target to lift.
        liftedTarget?.End();
    }

    public override void OnClose()
    {
        television.Scale = 1;
        fadeableContent.Alpha = 1;
        actionButton.Usable = true;
        TopBarPro.UpdateContents();
        TopBarPro.Resume();
    }

    /// <summary>
    /// Times run from the press: the notice has faded by .28 seconds, MidExplosion comes at .7 - .3
    /// = .4, AfterExplosion at .7 and the close at 2.
    /// </summary>
    void Submit()
    {
        // A second press would schedule the sequence again; OnClose makes the button usable once
        // more.
        actionButton.Usable = false;
        TweenHelper.PopOut(television, 1.3f, TelevisionTime);
        hooks.BeforeExplosion(rewardIcons);
        fadeableContent.FadeTo(0, TelevisionTime * .4f);
        Schedule(TelevisionTime - TopBarExpansionTimeGuess, hooks.MidExplosion);
        Schedule(
            TelevisionTime,
            () =>
            {
                Audio.Play("awardSoftCurrency");
                hooks.AfterExplosion();
            }
        );
        liftedTarget = hooks.GetTargetTransform()?.Parent?.Lift(SortingLayer.Modals, 1);
        Schedule(
            TotalAnimationTimeGuess,
            () =>
            {
                afterAnimate.Invoke();
                TopBarPro.Resume();
            }
        );
    }
}
