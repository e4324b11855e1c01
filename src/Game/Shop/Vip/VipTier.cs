/*
 * Builds a row with the tier's card, four bonus figures and a column for freedom from ads. The
 * constructor draws the ordinary look; RenderInviteOnlyVisuals and MarkAsYours change it
 * afterwards. Both replace the whole skin, so the later call decides the background.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>One row of the VIP ladder: a tier's card and its bonuses.</summary>
public sealed class VipTier : Box
{
    /// <summary>
    /// Five columns follow the card, which ends at 10 + 72 = 82. The last starts at 92 + 4 × 96 =
    /// 476 and has its middle at 524, hence the check mark, 28 wide, at 510.
    /// </summary>
    public const float FirstColumn = 92,
        ColumnWidth = 96;

    /// <summary>
    /// PotTime divides by this with fractions when a claim takes under an hour: 3 pots of 1800
    /// seconds give 1.5hrs. From an hour up it reckons in integers: 2 pots of 7200 seconds give
    /// 4hrs.
    /// </summary>
    const int SECONDS_PER_HOUR = 3600;

    static readonly Skin plate = Kit.Plate with { Radius = 20 };

    readonly Node bonuses;

    public VipTier(int tierNumber, VipTierBonus bonus)
    {
        var color = tierNumber % 2 == 0 ? Kit.Gold : Kit.Cream;
        // The order here is the order of the columns, as each text is placed by its index.
        string[] texts =
        [
            TextFormatter.Percent(bonus.HardCurrencyMultiplier),
            TextFormatter.Percent(bonus.XpMultiplier),
            TextFormatter.Percent(bonus.CollectiblesMultiplier),
            PotTime(bonus.CurrencyPotBuckets),
        ];
        Skin = plate;
        Children =
        [
            new VipTierCard(tierNumber, 72) { Place = LeftMiddle(10, 72, 50) },
            bonuses = new Node
            {
                Children =
                [
                    .. texts.Select(
                        (text, i) => new ZText("+" + text, 25, color, Face.Display) { Place = Column(i), Wrap = false }
                    ),
                    // The tiers above keep it.
                    new Glyph(Glyph.Check, color)
                    {
                        Place = LeftMiddle(FirstColumn + 4.5f * ColumnWidth - 14, 28, 28),
                        Active = tierNumber > VipPoints.VipAdFreeLevel,
                    },
                    new Node
                    {
                        Place = Column(4),
                        Active = tierNumber == VipPoints.VipAdFreeLevel,
                        Children =
                        [
                            new NoAdsPicture { Place = TopCentre(3, 36, 36) },
                            new ZText(GetTranslation("vip_modal.no_ads"), 15) { Place = Across(40, 22) },
                        ],
                    },
                ],
            },
        ];
    }

    /// <summary>For a tier that the player has not been invited to: it keeps its bonuses to itself.</summary>
    public void RenderInviteOnlyVisuals(bool useSilver)
    {
        Color metal = useSilver ? 0xE6DAF5 : 0xFFD98A;
        Skin = plate with
        {
            Fill = new(100, new(0, Kit.Night), new(.55f, useSilver ? 0x52456A : 0x5E3F2A), new(1, Kit.Night)),
            Stroke = new(2, metal),
        };
        // The figures are hidden, not removed, and the lock is added beside them as a child of the
        // row. Each call adds another lock, so call this once per row.
        bonuses.Active = false;
        Add(
            new Amount(Glyph.Lock, GetTranslation("vip_modal.by_invitation"))
            {
                Color = metal,
                Place = Centre(0, 35, x: 43),
            }
        );
    }

    public void MarkAsYours() => Skin = plate with { Fill = new(0xA81C5B, Kit.RoseLip) };

    // Counted in whole hours, a pot that fills in less than one would add nothing.
    static string PotTime(int pots) =>
        CurrencyPotStore.SecondsPerClaim < SECONDS_PER_HOUR
            ? $"{(double)pots * CurrencyPotStore.SecondsPerClaim / SECONDS_PER_HOUR:0.#}hrs"
            : $"{pots * (CurrencyPotStore.SecondsPerClaim / SECONDS_PER_HOUR)}hrs";

    static Place Column(int index) => LeftMiddle(FirstColumn + index * ColumnWidth, ColumnWidth, 64);
}
