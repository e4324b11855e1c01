namespace Brindlex.MatchViews;

/// <summary>Deals new categories.</summary>
public sealed class CategoryShuffler : BoardHelper
{
    readonly DiscountHolder discountHolder;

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
        if (Vesker.User.CanAffordHardCurrency(cost.FinalCost))
            InfoButton.Disable();
        else
            InfoButton.Enable();
    }

    public override void BeginUse()
    {
        base.BeginUse();
        discountHolder.Hide(force: true);
        InfoButton.Disable();
    }
}
