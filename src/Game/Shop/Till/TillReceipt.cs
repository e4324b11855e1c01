/*
 * Draws the paper slip at the till. The constructor lays out fixed captions and empty figures;
 * ShowGoods then fills in the upper part, once per slip, and ShowSum rewrites the lower part
 * whenever the quote or the outcome changes. ShowSum keeps no state of its own, so it can be
 * called as often as needed.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The slip that the till prints: what is bought, and what that does to the credit.</summary>
public sealed class TillReceipt : Box
{
    static readonly Color Refusal = 0xB32E08;
    static readonly ChipStyle inked = Amount.Bare with { Color = Kit.Ink };
    /// <summary>
    /// Must stay above slip: static fields are set in the order they are written, and slip's dotted
    /// rules take this skin while slip is being built.
    /// </summary>
    static readonly Skin dot = new() { Fill = 0xC99A72, Radius = Corners.Oval };
    /// <summary>
    /// The lower edge is torn into 20 teeth, each 27 wide and 14 deep. Together they run 20 × 27 =
    /// 540 back to the left side, and 344 + 14 gives the height of 358 that the grid and Place use
    /// as well.
    /// </summary>
    static readonly Skin slip = new()
    {
        Fill = 0xFFFAF1,
        Outline = "M0 0H540V344" + string.Concat(Enumerable.Repeat("l-13.5 14l-13.5 -14", 20)) + "Z",
        Grid = (540, 358),
        Layers = new([
            new(new() { Fill = new(Kit.Ink.Fade(.3f), Kit.Ink.Fade(0)) }, 0, 0, 540, 20),
            .. Rule(158),
            .. Rule(272),
        ]),
    };

    readonly PurchaseIcon art;
    readonly ZText name,
        credit,
        price,
        verdict,
        rest;
    readonly Row goods;

    public TillReceipt()
    {
        Skin = slip;
        Place = Across(0, 358);
        Children =
        [
            art = new PurchaseIcon { Place = At(20, 20, 150, 125) },
            name = new ZText("", 34, Kit.Ink, Face.Display)
            {
                Place = At(186, 36, 340, 42),
                Align = TextAlign.Left,
                Wrap = false,
            },
            goods = new Row(16) { Place = At(186, 84, 340, 44) },
            Caption(GetTranslation("till.your_credit"), 168),
            credit = Figure(168),
            Caption(GetTranslation("till.price"), 216),
            price = Figure(216),
            verdict = Caption("", 284),
            rest = Figure(284),
        ];
    }

    /// <summary>
    /// Adds to the goods row without emptying it, so a second call would list the goods twice.
    /// </summary>
    public void ShowGoods(PurchaseFlowData data, bool freeTrial)
    {
        var displayed = data.PurchaseRequestData.DisplayedPurchaseReference;
        var choice = OfferGroupStore.GetChoice(data.OfferChoiceReference);
        // The rank counts the choices that compare lower, up to 2: four different choices get 0,
        // 1, 2 and 2, and a lone choice gets 2.
        art.Set(displayed, data.DynamicSprite, choice == null ? null : ShopArt.Of(choice, RankOf(choice)));
        name.Text = choice?.Offer?.OfferGroup is { } group
            ? GetTranslation(group.Translation)
            : PurchaseHelper.GetPurchaseNameFromRef(displayed);

        // A subscription shows its days, whatever the offer holds. A choice without outputs shows
        // its VIP points. Otherwise the choice's outputs are listed or, without a choice, the
        // purchase's own reward, where OfType drops a null.
        if (data.Purchase.Subscription)
            goods.Add(
                Goods(
                    null,
                    GetTranslation(
                        freeTrial ? "till.trial_days" : "till.days",
                        PlayerSubscription.DaysOfPeriod(freeTrial)
                    )
                )
            );
        else if (choice is { Outputs.Count: 0 })
            goods.Add(Goods(ShopArt.VipPoints, $"+{choice.VipPointsOverride}"));
        else
            foreach (
                var reward in choice?.Outputs.Cast<Reward>()
                    ?? new Reward?[] { data.Purchase.PurchaseReward }.OfType<Reward>()
            )
                goods.Add(Goods(ShopArt.Of(reward), TextFormatter.Cash(reward.Quantity)));
    }

    public void ShowSum(TillQuote quote, TillOutcome? outcome)
    {
        var failed = outcome is TillOutcome.Refused or TillOutcome.NoAnswer;
        // A refusal or a lost answer goes before a shortage, as its message takes the same line.
        // With credit 500 and price 800 the slip says that 300 is missing; the other way round,
        // that 300 is left.
        var isShort = quote.Missing > 0 && !failed;
        credit.Text = TextFormatter.Iap(quote.Credit);
        price.Text = TextFormatter.Iap(quote.Price);
        verdict.Text = GetTranslation(
            outcome switch
            {
                TillOutcome.Refused => "till.refused",
                TillOutcome.NoAnswer => "till.no_answer",
                _ => isShort ? "till.too_little" : "till.left",
            }
        );
        rest.Text =
            failed ? ""
            : isShort ? GetTranslation("till.short", TextFormatter.Iap(quote.Missing))
            : TextFormatter.Iap(quote.Credit - quote.Price);
        verdict.Color = rest.Color = failed || isShort ? Refusal : Kit.Ink;
    }

    /// <summary>As on its card: by its price among several choices, and the largest picture for the only one.</summary>
    static int RankOf(OfferChoice choice) =>
        choice.Offer?.OfferChoices is { Count: > 1 } choices
            ? Math.Min(2, choices.Count(other => other.CompareTo(choice) < 0))
            : 2;

    static Amount Goods(string? picture, string text) => new(picture, text) { Style = inked };

    static ZText Caption(string text, float top) =>
        new(text, 23, Kit.SoftInk) { Place = Across(top, 48, 28), Align = TextAlign.Left };

    static ZText Figure(float top) =>
        new("", 34, Kit.Ink, Face.Display) { Place = Across(top, 48, 28), Align = TextAlign.Right };

    /// <summary>
    /// The dots start at 28 and stand 6 apart, so the last begins at 28 + 80 × 6 = 508 and ends at
    /// 511, which leaves nearly equal margins on a slip 540 wide.
    /// </summary>
    static IEnumerable<Layer> Rule(float top) =>
        Enumerable.Range(0, 81).Select(i => new Layer(dot, 28 + i * 6, top, 3, 3));
}
