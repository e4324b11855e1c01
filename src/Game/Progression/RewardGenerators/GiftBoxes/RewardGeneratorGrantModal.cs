/*
 * Plays the grant of reward generators that are already decided; it only shows them. Initialize
 * builds the gift boxes and one view for each generator of the event, and OnOpen starts the Grant
 * routine. Grant opens the boxes, sends one icon per granted copy to its view through Fly, waits
 * for the last to land and closes the modal. The dictionary links a granted generator to the view
 * its icons fly to.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>New generators fly out of a gift box to their places; then it closes by itself, or sooner at a tap.</summary>
public sealed partial class RewardGeneratorGrantModal : Modal
{
    const float DelayBeforeGrantAnimation = .6f;
    const float DelayBetweenTweens = .16f;
    const float ScaleUpTime = .2f;
    const float FadeInTime = .12f;
    const float FlyDownDelayTime = .15f;
    const float SplineDuration = .55f;
    /// <summary>
    /// Counted from the start of a flight, which lasts .15 + .55 = .7 seconds, so the target
    /// flashes .08 seconds before the icon is gone.
    /// </summary>
    const float FlashDelay = .62f;
    const float GrantAnimationDuration = 1.6f;

    readonly Dictionary<RewardGenerator, FinalResultsRewardGeneratorView> rewardGeneratorViewsByModel = [];
    readonly ShowBox box;
    readonly Node giftBoxHolder,
        generatorViews,
        flyingIcons,
        flyUpPoint;
    RewardGeneratorEventRewards rewards = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// Keeps the modal from being dismissable until Grant has run its course.
    /// </summary>
    bool finished;

    public override ModalDismissability Dismissability =>
        finished ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    public void Initialize(RewardGeneratorEventRewards rewardGeneratorEventRewards, IModalCloseAction closeAction)
    {
        rewards = rewardGeneratorEventRewards;
        this.closeAction = closeAction;
        // The modal can be initialized again, so the flag, the icons, the boxes and the views of
        // the last grant are all cleared.
        finished = false;
        flyingIcons.DestroyChildren();
        giftBoxHolder.DestroyChildren();
        giftBoxHolder.Children = GiftBoxes(
            rewards.PurchaseTemplateReference is { Length: > 0 } key ? key : GiftBoxTemplates.DEFAULT_GIFTBOX_REFERENCE
        );

        // Cleared before the early return below, or a grant without a collection would show the
        // views of the one before.
        generatorViews.DestroyChildren();
        rewardGeneratorViewsByModel.Clear();
        // Without a collection there are no views: the boxes still open and the waits still pass,
        // but no icon flies.
        if (rewards.CollectionEvent is not { JourneyCollection: { } collection } timed)
            return;
        box.Sign.ApplyLook(collection, collection.Name);
        foreach (var (index, generator) in RewardGeneratorStore.GetByEvent(timed.Reference).Index())
        {
            var view = generatorViews.Add(GeneratorView(index));
            view.Initialize(generator, rewards.GetQuantityOfGrantedRewardGenerator(generator));
            rewardGeneratorViewsByModel[generator] = view;
        }
    }

    public override void OnOpen() => Run(Grant());

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // A tap can close the modal in the middle of Grant, which would otherwise run on and
        // invoke the close action a second time.
        StopRoutines();
    }

    IEnumerator Grant()
    {
        yield return null;
        foreach (var giftBox in giftBoxHolder.FindAll<GenericGiftBoxView>())
            giftBox.AnimateOpenGiftBox();
        yield return Wait.Seconds(DelayBeforeGrantAnimation);
        // Not sooner: the taps that hurried the rewards would close it unseen.
        if (SettingStore.GetBool("reward_generator_grant.tap_to_close"))
            Bind(Overlay, closeAction);
        Audio.Play("finalResultsAwarded");

        foreach (var (generator, count) in rewards.RewardGenerators)
        {
            for (var copy = 0; copy < count; copy++)
            {
                if (rewardGeneratorViewsByModel.TryGetValue(generator, out var view))
                    Fly(generator, view, first: copy == 0);
                // Staggers the copies: three of one generator take off at 0, .16 and .32 seconds.
                // The wait also passes for a generator without a view.
                yield return Wait.Seconds(DelayBetweenTweens);
            }
        }
        // Longer than the flight of the last icon, so its flash is seen before the modal closes.
        yield return Wait.Seconds(GrantAnimationDuration);
        // Set before the close action, so that the modal already reports itself dismissable when
        // that runs.
        finished = true;
        closeAction.Invoke();
    }

    /// <summary>
    /// The icon grows and fades in, flies by way of flyUpPoint to the target's icon and destroys
    /// itself there. The flash runs on a timer of its own, not at the end of the flight.
    /// </summary>
    void Fly(RewardGenerator generator, FinalResultsRewardGeneratorView target, bool first)
    {
        var icon = flyingIcons.Add(
            new ArtView
            {
                Template = generator.Icon(),
                Place = Centre(150, 150),
                Scale = 0,
            }
        );
        // Later icons go behind those already in flight.
        icon.ToBack();
        icon.ScaleTo(1, ScaleUpTime);
        icon.FadeIn(FadeInTime);
        var from = icon.LocalPosition;
        // The target and flyUpPoint hang under other nodes, so their centres are converted from
        // the canvas into the space in which the icon moves.
        var to = flyingIcons.FromCanvas(target.RewardGeneratorIcon.CanvasCentre);
        icon.MoveAlongSpline(
                [from, from, flyingIcons.FromCanvas(flyUpPoint.CanvasCentre), to, to],
                SplineDuration,
                Ease.InQuad
            )
            .After(FlyDownDelayTime)
            .Then(icon.Destroy);
        Schedule(
            FlashDelay,
            () =>
            {
                Audio.Play("collectibleToPanel");
                target.FlashAndScaleIcon(RewardGeneratorView.FlashDuration);
                // The bar goes straight to the full quantity, so the first copy moves it and the
                // others only flash.
                if (first)
                    target.AnimateQuantityProgress();
            }
        );
    }
}
