/*
 * Draws a tier's card at any width, with colours looked up by reward group and sizes derived from
 * the width. All the work is done in the constructor, so another tier or width needs a new card.
 */
namespace Brindlex.Shop;

/// <summary>"VIP" and a number, in the metal of that tier.</summary>
public sealed class VipTierCard : Box
{
    /// <summary>
    /// Without an Engraving the card takes dark ink and a pale rim; with one, both take its colour.
    /// </summary>
    readonly record struct Metal(Color Top, Color Bottom, Color? Engraving = null);

    static readonly Metal plain = new(0xDCC4EE, 0xAE8BCE);

    /// <summary>By the tier's reward group. A tier without one of these has the card of the nearest below it.</summary>
    static readonly Dictionary<string, Metal> metals = new()
    {
        ["vip_1"] = new(0xFFCFA0, 0xE58A48),
        ["vip_2"] = new(0xFFFFFF, 0xAEBBD4),
        ["vip_3"] = new(0xFFEB96, 0xFFA21F),
        ["vip_4"] = new(0x9DFADD, 0x2BD3A0),
        ["vip_5"] = new(0xFFC2DA, 0xFF6FA3),
        ["vip_6"] = new(0x4F2670, 0x1A0A27, 0xFFD98A),
        ["vip_7"] = new(0x4F2670, 0x1A0A27, 0xF1E8FB),
    };

    public VipTierCard(int tierNumber, float width)
    {
        // Sorted upwards so that the last match is the nearest tier: if tier 3 has no known group
        // and tier 2 has vip_2, tier 3 gets tier 2's metal. A null group becomes "", since
        // ContainsKey throws on null.
        var metal = VipTierBonusStore
            .GetUpToTier(tierNumber)
            .OrderBy(tier => tier.Number)
            .Select(tier => tier.RewardGroupReference ?? "")
            .Where(metals.ContainsKey)
            .Select(group => metals[group])
            .LastOrDefault(plain);
        var ink = metal.Engraving ?? Kit.Ink;
        // Matches the band's grid of 100 by 70, so the stripe keeps its slant at any width.
        var height = width * .7f;
        var band = new Skin
        {
            Fill = Kit.White.Fade(metal.Engraving == null ? .28f : .1f),
            Outline = "M69 0H90L57 70H36Z",
            Grid = (100, 70),
        };
        Skin = new()
        {
            Fill = new(metal.Top, metal.Bottom),
            Radius = width * .15f,
            Stroke = new(Math.Max(2, width / 50), metal.Engraving ?? Kit.White.Fade(.55f)),
            Shadow = Kit.Shadow(4, 8, .4f),
            Layers = new(new Layer(band, 0, 0, width, height)),
        };
        Children =
        [
            new ZText("VIP", Math.Max(16, width * .25f), ink, Face.Display)
            {
                Place = new((.06f, 0), (.58f, 1), 0, 0),
                Wrap = false,
            },
            new ZText($"{tierNumber}", width * .48f, ink, Face.Display)
            {
                Place = new((.54f, 0), (.92f, 1), 0, 0),
                Wrap = false,
            },
        ];
    }
}
