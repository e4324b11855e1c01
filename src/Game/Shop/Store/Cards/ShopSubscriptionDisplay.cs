/*
 * Builds the membership card from the player's subscription: a card-sized button at the back, the
 * name and benefits over it, and a labelled button in front. Both buttons call the same action
 * with the same purchase. The status is noted at construction, and Expired reports when the live
 * one has moved away from it, since label and button state are set only once.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The membership's card. All of it leads to the benefits.</summary>
public sealed class ShopSubscriptionDisplay : SpecialShopDisplay
{
    readonly PlayerSubscription subscription;
    /// <summary>
    /// Kept apart from the subscription, whose Status can change while the card is on show.
    /// </summary>
    readonly PlayerSubscription.SubscriptionStatus shownStatus;

    public ShopSubscriptionDisplay(Purchase purchase, Action<Purchase>? clickSubscriptionAction)
        : base(purchase.Reference, UsualHeight)
    {
        subscription = new(purchase);
        shownStatus = subscription.Status;
        // Active is tested first, so a present member sees "subscribed" even though they have been
        // subscribed before. A lapsed one gets "subscribe", and someone who never joined
        // "learn_more".
        var label =
            subscription.Active ? "subscribed"
            : subscription.HasBeenSubscribed ? "subscribe"
            : "learn_more";
        // For the keys its button does the same, unless it is a member's already.
        var card = new ZButton
        {
            Name = "Membership card",
            Animates = false,
            IsKeyStop = subscription.Active,
        };
        // A member's button can't be used, so the card takes over as the key stop; exactly one of
        // the two serves the keys.
        var button = new ZButton(Kit.Premium, GetTranslation("subscription.shop_button." + label))
        {
            Place = At(372, 207, 206, 64),
            Usable = !subscription.Active,
        };
        // With no action given, a click does nothing.
        card.SetAction(() => clickSubscriptionAction?.Invoke(purchase));
        button.SetAction(() => clickSubscriptionAction?.Invoke(purchase));

        var tint = ShopTint.Member;
        Skin = tint.Frame(
            tint.Beams(470, 110, 236),
            tint.Light(470, 110, 144),
            new(Skin.Picture("shop/pass"), 352, 0, 236, 197)
        );
        Children =
        [
            card,
            Sash(GetTranslation("subscription.name"), ShopChips.MemberSash),
            new Column(4)
            {
                Place = At(26, 82, 340, 190),
                Gravity = Gravity.Middle,
                Children =
                [
                    .. SubscriptionBenefit
                        .Current()
                        .Where(benefit => benefit.OnCard)
                        .Select(benefit => new Node
                        {
                            Place = Across(0, 44),
                            Children =
                            [
                                benefit.Picture(LeftMiddle(0, 36, 36)),
                                new ZText(benefit.Text, 20)
                                {
                                    Place = Fill(left: 46),
                                    Align = TextAlign.Left,
                                    Wrap = false,
                                },
                            ],
                        }),
                ],
            },
            button,
        ];
    }

    /// <summary>
    /// Any change of status counts, in either direction: joining and lapsing both call for a new
    /// label.
    /// </summary>
    public override bool Expired => subscription.Status != shownStatus;
}
