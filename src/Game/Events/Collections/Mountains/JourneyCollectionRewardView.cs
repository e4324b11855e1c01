namespace Brindlex.Events;

/// <summary>One prize beside a mountain, 112 by 88.</summary>
public class JourneyCollectionRewardView : Box
{
    static readonly Skin plain = Tile(Kit.Secondary);
    static readonly Skin ringed = Kit.Lit(plain);

    public JourneyCollectionRewardView(EventReward eventReward)
    {
        Name = eventReward.Reference;
        ClaimableReward = eventReward;
        Reward = eventReward.GetReward();
        Skin = plain;
        Children = [Window, Item];
        if (Reward != null)
            Item.Initialize(eventReward.EventReference, Reward);
    }

    public EventReward ClaimableReward { get; }
    public Reward? Reward { get; }

    /// <summary>It is the one that the player is climbing to.</summary>
    public virtual bool IsNext
    {
        set => Skin = value ? ringed : plain;
    }

    protected Box Window { get; } = new(Kit.Plum8, 16) { Place = Across(6, 48, 6) };

    // Square and to the right, so that its lock and its check lie on the tile's corner.
    protected GenericRewardItemPro Item { get; } =
        new(25)
        {
            Place = FromRight(0, 0, 88, 88),
            Image = { Place = At(10, 8, 44, 44) },
            Amount = { Place = At(-20, 53, 104, 28), Shadow = default },
        };

    public virtual void UpdateRewardView(JourneyCollectionRewardViewData viewData)
    {
        Item.SetClaimed(viewData.IsClaimed);
        Item.Image.Alpha = viewData.IsClaimed ? .55f : 1;
    }

    public void AnimateClaim(Action onComplete)
    {
        this.Pulse();
        Item.AnimateClaim(onComplete);
    }

    protected static Skin Tile(ButtonStyle style) => (style with { Radius = 22, LipDepth = 6 }).SkinAt(88);
}
