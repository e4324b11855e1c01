/*
 * Shows one collectible's progress towards the next tier, first without the match's grant and then
 * with it. Initialize subtracts the grant from the store's figure; TweenQuantityIncrease later
 * reads the store again and counts up to it. Both end in SetComplete, which compares the quantity
 * with the tier's requirement.
 */
namespace Brindlex.MatchViews;

/// <summary>How many of one collectible the player holds towards the next tier.</summary>
public sealed class FinalResultsTierCollectible : Box
{
    const float TweenCountTime = .6f;

    static readonly Skin slot = new() { Fill = Kit.Night.Fade(.45f), Radius = 18 };
    static readonly Skin complete = slot with { Fill = Kit.Mint.Fade(.2f), Stroke = new(3, Kit.Mint) };

    readonly Picture icon;
    readonly ZText quantityText;
    readonly Node checkMark,
        glow;
    long quantity,
        collectiblesNeededForUpgrade;
    int tier;

    public FinalResultsTierCollectible()
    {
        Skin = slot;
        Children =
        [
            glow = new Box { Skin = complete },
            icon = new Picture { Place = TopCentre(9, 50, 50) },
            quantityText = new ZText("", 22, font: Face.Display) { Place = AcrossBottom(4, 32, 3), Wrap = false },
            checkMark = new Mark { Place = FromRight(-4, -8, 28, 28) },
        ];
    }

    public string SubjectReference { get; private set; } = "";
    public Node IconUiRect => icon;

    /// <summary>Shows what was held before the grant.</summary>
    public void Initialize(string reference, int tier, int grantedQuantity)
    {
        SubjectReference = reference;
        this.tier = tier;
        collectiblesNeededForUpgrade = PlayerCollectibleStore.RequiredForTier(tier);
        icon.Path = CollectibleStore.Get(reference)?.Icon();
        // The store's figure already includes the grant: a surplus of 12 with 5 granted starts at
        // 7, and the later update counts from 7 to 12.
        quantity = PlayerCollectibleStore.SurplusFromTier(reference, tier) - grantedQuantity;
        quantityText.Text = TextFormatter.Cash(quantity);
        SetComplete(tween: false);
    }

    public void TweenQuantityIncrease()
    {
        var before = quantity;
        quantity = PlayerCollectibleStore.SurplusFromTier(SubjectReference, tier);
        // The mark waits for the count to end, so it does not appear beside a number that is still
        // too low.
        TweenHelper.TweenCash(quantityText, before, quantity, TweenCountTime).Then(() => SetComplete(tween: true));
        quantityText.Pulse(1.4f, TweenCountTime);
    }

    void SetComplete(bool tween)
    {
        var isComplete = quantity >= collectiblesNeededForUpgrade;
        // Plays the entrance on the change to complete, not for an entry that was complete before.
        // The glow's state must therefore be read before it is set below.
        if (isComplete && tween && !glow.Active)
        {
            glow.FadeIn(TweenCountTime);
            checkMark.Appear();
        }
        checkMark.Active = glow.Active = isComplete;
    }
}
