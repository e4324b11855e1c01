/*
 * Lays out one tier of prizes in one of two ways, chosen by whether its lowest rank has a medal.
 * Plain rows get a background that can be highlighted; medal rows get a coloured skin, a medal and
 * a well for the prize. Both share the heap, the amount and the hidden chip that marks the player.
 * ToggleHighlight is called later, when the player's tier is known, and only switches what the
 * constructor has built.
 */
namespace Brindlex.Events;

/// <summary>A row of the table of prizes, 532 wide. Those with a medal are higher, and glow.</summary>
public sealed class RewardTierView : Box
{
    const float MedalSize = 64;
    const float FIRST_PLACE_SCALE = 1.5f;

    static readonly Skin youMark = new() { Fill = Kit.Cream, Radius = Corners.Pill };

    readonly RewardTier tier;
    /// <summary>
    /// Null in rows with a medal, where the chip alone marks the player.
    /// </summary>
    readonly RewardRowBackground? background;
    readonly Chip you;

    public RewardTierView(
        int index,
        LeaderboardRewardHelper rewardHelper,
        RewardTier tier,
        List<StageLeaderboardReward> rewards
    )
    {
        this.tier = tier;
        // The first reward stands for the tier, so the list must not be empty.
        var reward = rewards[0];
        var rank = (int)tier.Min;
        var medal = Tollver.LeaderboardRankIcon(rank, reward.LeaderboardType);
        var heap = new Heap(RewardLook.Picture(reward.RewardReference), RewardLook.HeapSize(index));
        var quantity = new ZText(
            TextFormatter.Cash(rewardHelper.GetRewardQuantity(reward)),
            35,
            Kit.Amber,
            Face.Display
        )
        {
            Place = RightMiddle(24, 130, 50),
            Align = TextAlign.Right,
            Wrap = false,
        };
        // Assigned before the branches, because Words puts this chip in the row and the medal
        // branch changes its style.
        you = new Chip(
            new(youMark, Face.Body, Kit.Ink) { Text = .55f },
            30,
            TranslationStore.GetTranslation("leaderboards.you")
        )
        {
            Active = false,
        };

        if (medal == null)
        {
            Place = Centre(532, 72);
            heap.Place = Heap.Standing(338, 56, 40);
            Children =
            [
                background = new RewardRowBackground(),
                Words(22, new Chip(Amount.Bare with { Font = Face.Body }, 30, tier.Description)),
            ];
            background.InitializeWithoutHighlight(index);
        }
        else
        {
            // Only first place with a club prize gets the larger medal: 64 * 1.5 = 96.
            var isBestClub = rank == 1 && reward.RewardReference is ("club_cash" or "club_xp");
            var medalSize = isBestClub ? MedalSize * FIRST_PLACE_SCALE : MedalSize;
            Skin = RewardLook.Heat(rank - 1, 22);
            // The row is 24 higher than its medal: 88 as a rule, 120 for the best club.
            Place = Centre(532, medalSize + 24);
            // The foot of the heap stays 44 below the middle of the row's medal size: 32 + 44 = 76
            // in a row of 88, 48 + 44 = 92 in one of 120.
            heap.Place = Heap.Standing(338, medalSize / 2 + 44, rank == 1 ? 38 : 44);
            // The copies made by with leave the shared youMark as it is for the other rows.
            you.Style = you.Style with { Skin = youMark with { Fill = Kit.Rose }, Color = Kit.White };
            // A tier of several ranks, such as 2 to 3, shows its own description; a single rank 2
            // takes the text under leaderboards.place_2.
            var name =
                tier.Max > tier.Min ? tier.Description : TranslationStore.GetTranslation($"leaderboards.place_{rank}");
            Children =
            [
                new Box
                {
                    Skin = new() { Fill = Kit.Ink, Radius = Corners.Oval },
                    Place = LeftMiddle(14, medalSize, medalSize),
                    Children = [new Picture(medal) { Place = Inset(3) }],
                },
                Words(medalSize + 24, new Amount(null, name) { Color = Kit.Ink }),
                new Box { Skin = RoomSkins.PrizeWell, Place = RightMiddle(8, 254, 72) },
            ];
        }
        Children = [heap, quantity];

        // Puts the name and the player's chip side by side, starting at left, so the chip follows
        // the name whatever its length.
        Row Words(float left, Node text) => new(spacing: 10) { Place = Fill(left: left), Children = [text, you] };
    }

    /// <summary>
    /// Tiers are compared by reference name, so it can be called on all rows with the same tier:
    /// the matching one is marked and the others are cleared.
    /// </summary>
    public void ToggleHighlight(RewardTier playerTier)
    {
        you.Active = tier.Reference == playerTier.Reference;
        background?.ToggleHighlight(you.Active);
    }
}
