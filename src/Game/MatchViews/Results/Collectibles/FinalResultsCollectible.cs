/*
 * Shows one granted collectible with its count, and keeps a second, hidden picture in the same
 * spot to do the flying. Initialize gives both pictures the same image; TweenIconTo then wakes the
 * copy and sends it off, so the icon and its count stay behind on the panel. IncreaseCountBy
 * counts on from the quantity that Initialize stored.
 */
namespace Brindlex.MatchViews;

/// <summary>One collectible on the rewards panel, with the copy of its picture that flies into the collection.</summary>
public sealed class FinalResultsCollectible : Box
{
    const float TweenToTierTime = .7f,
        FlashTime = .3f,
        CountIncreaseMaxScale = 1.7f,
        PopScaleAmount = .3f,
        PullBackDistance = 24;

    readonly Picture icon,
        flyingIcon;
    readonly ZText countText;
    int quantity;

    public FinalResultsCollectible()
    {
        Skin = Kit.Well;
        var picture = Fill(8, 8, 8, 30);
        Children =
        [
            icon = new Picture { Place = picture },
            countText = new ZText("", 28, font: Face.Display)
            {
                Place = FromBottomRight(2, 2, 60, 30),
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            flyingIcon = new Picture
            {
                Place = picture,
                Active = false,
                SilhouetteColor = Kit.White,
            },
        ];
    }

    public string CollectibleReference { get; private set; } = "";

    public void Initialize(string collectibleReference, int quantityGranted)
    {
        CollectibleReference = collectibleReference;
        quantity = quantityGranted;
        icon.Path = flyingIcon.Path = CollectibleStore.Get(collectibleReference)?.Icon();
        // A single item carries no number: 1 hides the text, 2 shows it.
        countText.Active = quantity > 1;
        countText.Text = TextFormatter.AbbreviatedCount(quantity, false);
    }

    /// <summary>Pulls back, darts onto the target and flashes there.</summary>
    public TweenCollection TweenIconTo(Node target)
    {
        var start = flyingIcon.LocalPosition;
        // Measured in the copy's own local space, so the target may sit under another parent.
        var end = flyingIcon.LocalPositionOf(target);
        var way = end - start;
        // With almost no way to go the direction is zero, which avoids dividing by zero and drops
        // the pull-back.
        var direction = way.Length > 1e-5f ? way / way.Length : Vec2.Zero;
        // Shrinks to fit the target but does not grow: a shorter side of 80 and a target 50 high
        // give .625, a target 100 high gives 1.
        var finalScale = Math.Min(1, target.Height / Math.Min(flyingIcon.Width, flyingIcon.Height));
        const float half = TweenToTierTime / 2;
        flyingIcon.Active = true;
        flyingIcon.Lift(FindAbove<ModalView>() == null ? SortingLayer.Default : SortingLayer.Modals, 1);
        // Two moves of .35 s fill the .7 s of the shrink. The flash starts when the second ends
        // and is not among the returned tweens, so waiting for the flight does not cover it.
        return new(
            flyingIcon.MoveLocalTo(start - direction * PullBackDistance, half, Ease.InOutQuad),
            flyingIcon.ScaleTo(finalScale, TweenToTierTime, Ease.InQuint),
            flyingIcon.MoveLocalTo(end, half, Ease.InQuint).After(half).Then(() => Flash(finalScale))
        );
    }

    public void IncreaseCountBy(int additionalAmount, Action? onComplete)
    {
        var before = quantity;
        // The stored total changes before the text does, so a further call starts from the new
        // sum: 1 plus 2 counts from 1 to 3.
        var after = quantity += additionalAmount;
        countText.Active = after > 1;
        TweenHelper.PopAndIncreaseCount(
            countText,
            () => TweenHelper.TweenAbbreviatedCountNoSpace(countText, before, after, .4f),
            CountIncreaseMaxScale,
            .2f,
            onComplete
        );
    }

    void Flash(float scale)
    {
        const float half = FlashTime / 2;
        flyingIcon.Animate(0, .85f, FlashTime, white => flyingIcon.Silhouette = white, Ease.OutCubic);
        flyingIcon
            .ScaleTo(scale + PopScaleAmount, half, Ease.OutSine)
            .Then(() =>
            {
                flyingIcon.ScaleTo(scale, half, Ease.InSine);
                flyingIcon.FadeOut(half);
            });
    }
}
