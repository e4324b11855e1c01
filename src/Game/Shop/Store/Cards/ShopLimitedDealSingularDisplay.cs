/*
 * Builds the wide card for an offer's first choice. The choice's contents decide the tint, which
 * in turn decides the frame, the sash and whether the membership flag shows; the height decides
 * the sizes of art, text and star. The parts that depend on the offer, the old price and the
 * savings star, are added after the fixed ones. The button reports to onClick, and Expired asks
 * the PlayerOffer kept from the constructor.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The card of an offer that has one choice.</summary>
public sealed class ShopLimitedDealSingularDisplay : SpecialShopDisplay
{
    readonly PlayerOffer playerOffer;

    public ShopLimitedDealSingularDisplay(PlayerOffer held, Action<OfferChoice> onClick, float height)
        : base(held.OfferReference, height)
    {
        playerOffer = held;
        var offer = held.Offer!;
        var group = offer.OfferGroup!;
        var choice = offer.OfferChoices[0];
        // May be null; the text colour is then null too, and the lines in Outputs keep their own.
        var config = group.Promotion.LimitedDealConfig();
        var tint = TintOf(choice);
        var tall = height > 340;
        // The picture grows with the card: a height of 300 gives (300 - 80) * 1.2 = 264, and from
        // about 372 on it stays at 350.
        var artWidth = Math.Min(350, (height - 80) * 1.2f);
        // Puts the light and the beams roughly behind the middle of the picture, which sits at the
        // right edge. At height 300 that is 590 - 132 = 458 across and 105 down.
        var (lightX, lightY) = (590 - artWidth / 2, (height - 90) / 2);
        var button = new PriceButton(33) { Name = $"Buy {choice.Reference}", Text = choice.Purchase!.PriceString() };
        button.SetAction(() => onClick(choice));

        Skin = tint.Frame(tint.Beams(lightX, lightY, tall ? 290 : 236), tint.Light(lightX, lightY, height * .48f));
        Children =
        [
            new ArtView
            {
                Radius = 40,
                Place = Fill(bottom: 10),
                Template = config,
            },
            Foot(() => held.TimeRemaining, button),
            choice.OutputVipPointsOnly
                ? new NoAdsPicture { Place = FromBottomRight(44, 120, artWidth * .66f, artWidth * .66f) }
                : new Picture(ShopArt.Of(choice)) { Place = FromBottomRight(8, 96, artWidth, artWidth / 1.2f) },
            new Row(16)
            {
                Place = At(-8, 20, 420, 48),
                Children =
                [
                    Sash(GetTranslation(group.Translation), tint == ShopTint.Member ? ShopChips.MemberSash : null),
                    new Badge(GetTranslation("subscription.flag"), Badge.Amber) { Active = tint == ShopTint.Member },
                ],
            },
            Outputs(offer, choice, config?.Color("text_color"), tall),
        ];
        if (choice.OldPurchase is { } old)
            Add(OldPrice(old.PriceString()));

        // ShowBonus changes both the threshold and the word, so the two must be switched together.
        // The figure itself comes from the same calculator either way.
        var savings = OfferSavingsCalculator.Get(choice, Vesker.User);
        var least = SettingStore.GetFloat(
            group.ShowBonus ? "lto.minimum_bonus_to_display" : "lto.minimum_savings_to_display"
        );
        var word = GetTranslation(group.ShowBonus ? "lto.bonus" : "lto.off");
        // Savings equal to the threshold show no star. The tall card has room for it above the
        // upper edge; the low one gets a smaller star further left.
        if (!offer.IsVipPointsOnlyOffer && savings > least)
            Add(tall ? new SavingsBurst(savings, word, 504, -26, 100) : new SavingsBurst(savings, word, 246, 72, 84));
    }

    public override bool Expired => playerOffer.Expired;

    /// <summary>
    /// The first match wins, so the order matters. A subscriber special that holds gems is tinted
    /// Member, not Gems, and the case for both currencies must stand before those for one, or Mixed
    /// would never be reached.
    /// </summary>
    static ShopTint TintOf(OfferChoice choice) =>
        choice switch
        {
            { OutputVipPointsOnly: true } => ShopTint.Vip,
            { IsSubscriberSpecial: true } => ShopTint.Member,
            { OutputsHardCurrency: true, OutputsSoftCurrency: true } => ShopTint.Mixed,
            { OutputsHardCurrency: true } => ShopTint.Gems,
            { OutputsSoftCurrency: true } => ShopTint.Coins,
            _ => ShopTint.Plain,
        };

    static Column Outputs(Offer offer, OfferChoice choice, Color? textColor, bool tall)
    {
        // Only a player who is in a club sees the gift line; for others gift stays null and isn't
        // counted.
        var gift = PlayerClub.Status == ClubJoinStatus.InAClub ? ClubLtoHelper.GetClubMemberGift(offer) : null;
        // Counts the lines before any is built, because they share one height and the type shrinks
        // as lines are added. Two outputs with VIP points make 3 lines: 42 each on a low card, 58
        // on a tall one. A new kind of line has to be counted here too.
        var lines = choice.Outputs.Count + (choice.VipPointsOverride >= 1 ? 1 : 0) + (gift == null ? 0 : 1);
        var size =
            lines == 1 ? 76
            : tall || lines == 2 ? 58
            : lines == 3 ? 42
            : 32;
        var column = new Column(tall ? 8 : 0)
        {
            Place = Fill(26, 72, 300, 104),
            Gravity = Gravity.Middle,
            CrossGravity = Gravity.Start,
        };
        foreach (var output in choice.Outputs)
            column
                .Add(new LimitedDealPurchase { Height = size })
                .Initialize(output.RewardReference, output.Quantity, textColor);
        if (choice.VipPointsOverride >= 1)
        {
            // Alone, the points take the full 76. Beside other lines they stay smaller: 58 * .8 =
            // 46.4 is cut to 42, and 42 gives 33.6.
            var points = new LimitedDealPurchase { Height = lines == 1 ? size : Math.Min(42, size * .8f) };
            points.InitializeVip(choice.VipPointsOverride, textColor);
            column.Add(Line(points.Height, points, Note("vip_points")));
        }
        if (gift != null)
            column.Add(
                Line(
                    34,
                    new Picture("tent") { Place = Centre(30, 30) },
                    Note("lto.club_gift"),
                    new Amount(ShopArt.Of(gift), TextFormatter.Cash(gift.Quantity)) { Height = 26 }
                )
            );
        return column;
    }

    static Row Line(float height, params Node[] parts) => new(8) { Place = Across(0, height), Children = parts };

    static ZText Note(string key)
    {
        // Starts with a width of 0 and is then fitted to the translated text, whose length varies
        // by language.
        var note = new ZText(GetTranslation(key), 15) { Place = Centre(0, 24), Wrap = false };
        note.FitWidth();
        return note;
    }

    static ZText OldPrice(string price)
    {
        // The child box is the line drawn through the price. It is anchored to both sides of the
        // text and so follows its width.
        var text = new ZText(price, 23, Kit.Lilac)
        {
            Wrap = false,
            Children = [new Box(Kit.Lilac) { Place = new((0, .5f), (1, .5f), (0, -2), 0) }],
        };
        // Placed only now, as the width comes from measuring the finished text.
        text.Place = FromBottomRight(248, 22, text.Measure().X, 78);
        return text;
    }
}
