/*
 * Builds the picture of one mountain and fixes where its prizes stand. The constructor splits the
 * regular rewards from the premium ones, turns the regular thresholds into a MountainScale, lays
 * out the slope, and then adds one set of prize views for each regular tier. Dotted lines, prizes
 * and the later climb all take their heights from that one scale, so they agree. The nodes kept in
 * fields here are what Show and Pour move afterwards.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class JourneyCollectionBucketView
{
    /// <summary>
    /// Stands on the same foot as the slope and is 18 taller, so the scale's summit lies 18 below
    /// the picture's top edge.
    /// </summary>
    const float PictureHeight = 660;

    /// <summary>From the foot of the picture to its summit.</summary>
    const float SlopeHeight = 642;

    const float Side = 20;
    const float SummitSide = 148;

    /// <summary>
    /// A row of 38 squares, 3 wide and 10 apart: the last spans 370 to 373, inside the grid's 376.
    /// </summary>
    static readonly Skin dots = new()
    {
        Fill = Kit.Cream.Fade(.55f),
        Outline = string.Concat(Enumerable.Range(0, 38).Select(i => $"M{i * 10} 0h3v3h-3Z")),
        Grid = (376, 3),
    };

    /// <param name="template">Names the pictures "lit" and "unlit", and may space the tiers.</param>
    public JourneyCollectionBucketView(ArtTemplate? template, JourneyCollectionBucketData data)
    {
        this.data = data;
        // One entry for each tier. The index into this list is also the index into the scale and
        // into tiers.
        regularRewards = [.. data.Rewards.Where(reward => !reward.IsPremium)];
        // The scale counts from this mountain's foot: with MinBucketPoints 500, thresholds 600 and
        // 1000 become 100 and 500. The least step is 112 of 642, about .17, which leaves 24
        // between tiles 88 high.
        scale = new(
            [.. regularRewards.Select(reward => reward.PointThreshold - data.MinBucketPoints)],
            template?.Number("sequence_distance") ?? 1.5f,
            template?.Number("initial_entry_offset") ?? 0,
            leastStep: 112 / SlopeHeight
        );

        // The lit picture covers the unlit one inside a clipping node that starts with no height;
        // raising that node's top uncovers it from the foot. The last tier gets no dotted line, as
        // it is the summit.
        var slope = Add(
            new Node
            {
                Place = AcrossBottom(0, SlopeHeight),
                Children =
                [
                    new Picture("flag") { Place = At(311, -52, 64, 64) },
                    new Picture(template?.Picture("unlit")) { Place = AcrossBottom(0, PictureHeight) },
                    litPart = new Node
                    {
                        Clips = true,
                        Place = new(0, (1, 0), 0, 0),
                        Children = [new Picture(template?.Picture("lit")) { Place = AcrossBottom(0, PictureHeight) }],
                    },
                    .. Make(
                        regularRewards.Count - 1,
                        i => new Box { Skin = dots, Place = Anchored((.5f, scale.HeightOfTier(i)), 376, 3) }
                    ),
                    pointIndicator = new JourneyCollectionPointIndicator(data.PointsIcon) { Active = false },
                    unlockPremiumButton = new ZButton(Kit.Premium, GetTranslation("premium_collection_events.unlock"))
                    {
                        Name = "UnlockPremium",
                        Place = FromBottom(Side, 40, 112, 52),
                    },
                    new Badge(GetTranslation("premium_collection_events.header"), Badge.Amber)
                    {
                        Place = Anchored((0, 1), 0, 32, x: SummitSide + 56, y: 58),
                        Active = data.ShouldShowPremiumRewards,
                    },
                ],
            }
        );
        unlockPremiumButton.SetAction(ShowPremiumRewardsModal);

        List<EventReward> premiumRewards = data.ShouldShowPremiumRewards
            ? [.. data.Rewards.Where(reward => reward.IsPremium)]
            : [];
        // Premium and regular prizes are paired by position, not by threshold. The premium view
        // goes in first, so it is also granted and animated first.
        foreach (var (index, reward) in regularRewards.Index())
        {
            List<JourneyCollectionRewardView> views = [];
            if (premiumRewards.ElementAtOrDefault(index) is { } premium)
                views.Add(
                    new PremiumJourneyCollectionRewardView(premium, ShowPremiumRewardsModal)
                    {
                        Place = PlaceOf(index, left: true),
                    }
                );
            views.Add(
                new JourneyCollectionRewardView(reward)
                {
                    Place = PlaceOf(index, left: !data.ShouldShowPremiumRewards && index % 2 == 0),
                }
            );
            slope.Children = views;
            tiers.Add(views);
        }
        // Comes last because it walks through tiers.
        UpdateBucketView();
    }

    Place PlaceOf(int index, bool left)
    {
        var (width, height) = (112, 88);
        var summit = index == regularRewards.Count - 1;
        if (summit && !data.ShouldShowPremiumRewards)
            return Anchored((.5f, 1), width, height, x: -66, y: 36);
        // The offset is to the tile's middle, hence half its width: 20 + 56 = 76 from the edge, or
        // 148 + 56 = 204 at the summit.
        var inset = (summit ? SummitSide : Side) + width / 2f;
        return Anchored(
            (left ? 0 : 1, scale.HeightOfTier(index)),
            width,
            height,
            x: left ? inset : -inset,
            y: summit ? -8 : 0
        );
    }
}
