/*
 * Shows the last reward of a tier as the picture, names the kinds of its rewards in the caption,
 * and lays the ribbon over that caption once the tier is won. The picture and caption are fixed at
 * construction, while Refresh only updates the ribbon.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The piece of the set that a row of deals wins, 136 by 180.</summary>
public sealed class SetLtoReward : Box
{
    readonly Node ribbon;
    readonly List<Reward> rewards;
    readonly int index;

    public SetLtoReward(List<Reward> rewardModels, int tier, ShopTint tint)
    {
        rewards = rewardModels;
        index = tier;
        var prize = new GenericRewardItemPro { Place = TopCentre(16, 104, 104) };
        // References without an item drop out here, so the caption can be empty, which is why its
        // first letter is tested before it is raised.
        var kinds = rewardModels
            .Select(reward => ItemStore.Get(reward.RewardReference))
            .OfType<Item>()
            .Select(item => item.ItemTypeName());
        var caption = string.Join(", ", kinds);
        Skin = Kit.Well with { Fill = tint.Lip, Layers = new(tint.Light(68, 64, 90)) };
        Children =
        [
            prize,
            new ZText(caption.Length > 0 ? char.ToUpperInvariant(caption[0]) + caption[1..] : "", 18)
            {
                Place = Across(134, 34, 4),
                Wrap = false,
            },
            ribbon = new Box
            {
                Skin = new() { Fill = new(0x74F2CB, 0x2BD3A0), Radius = 8 },
                Place = Across(132, 36, -4),
                Children =
                [
                    new Amount(Glyph.Check, GetTranslation("set_lto.won")) { Color = Kit.MintInk, Height = 28 },
                ],
            },
        ];
        // An empty list has no last element to index, so the picture is then left unset.
        if (rewardModels.Count > 0)
            prize.Initialize(null, rewardModels[^1]);
        Refresh();
    }

    /// <summary>
    /// Tier 0 counts as won once LastRewardTierClaimed is 1, or earlier if the player already has
    /// each piece. An empty reward list also passes TrueForAll.
    /// </summary>
    public void Refresh() =>
        ribbon.Active = index < SetLtoHelper.LastRewardTierClaimed || rewards.TrueForAll(SetLtoHelper.HasPiece);
}
