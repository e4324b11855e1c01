namespace Brindlex.Data;

/// <summary>One of the goods of an offer, with the player's VIP bonus.</summary>
public sealed class OfferOutput(Reward reward) : Reward(reward)
{
    public OfferOutput(string itemReference, float quantity)
        : this(new Reward("lto", Model.Item, itemReference, quantity)) { }

    public override int Quantity => new PurchaseBonuses(RewardReference, RewardQuantity).ApplyLtoBonuses();
}
