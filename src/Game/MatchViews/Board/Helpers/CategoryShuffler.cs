namespace Brindlex.MatchViews;

/// <summary>Deals new categories.</summary>
public sealed class CategoryShuffler : BoardHelper
{
    readonly DiscountHolder discountHolder;
    int price;

    public CategoryShuffler()
        : base("board.shuffle", "dice", "category_shuffler") =>
        Children = [
            discountHolder = new DiscountHolder { Place = FromRight(-2, -14, 60, 36) },
            InfoButton = new ShufflerInfoButton(At(-8, -14, 40, 40)),
        ];

    public ShufflerInfoButton InfoButton { get; }

    /// <param name="discount">The part of the price that is still paid.</param>
    public void Show(ICost cost, float discount)
    {
        ShowCost(cost);
        discountHolder.Initialize(discount);
        price = cost.FinalCost;
    }

    public override void BeginUse()
    {
        base.BeginUse();
        discountHolder.Hide(force: true);
    }

    // The other helpers and the store change what the player can afford.
    protected override void LateUpdate() =>
        InfoButton.Active = CostHolder.Active && !Vesker.User.CanAffordHardCurrency(price);
}
