/*
 * Carries a copy of the player's row from the old seat to the new one while its numbers run on.
 * Initialize fills it with the old entry, SetPosition puts it on a seat at once, GoTo flies it to
 * another, and PopIn sets the final values with a flash and sparkles. LeaderboardRankChangeEntries
 * calls them in that order. The row must have a parent when it is positioned, since offsets are
 * worked out from the parent's centre.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>The player's row as it flies over the list, counting up to its new rank and score.</summary>
public sealed class AnimatingPlayerEntry : Node
{
    const float MoveTime = .7f;
    const float PopInTime = .18f;
    const float PopScale = 1.1f;
    const float FlashStrength = .4f;

    static readonly Skin light = new() { Fill = Kit.White, Radius = 22 };
    static readonly Skin arrowDisc = new()
    {
        Fill = Kit.Mint,
        Radius = Corners.Oval,
        Stroke = Kit.Ring(Kit.Cream, 3),
    };

    readonly LeaderboardEntryView entry;
    readonly Box flash;
    readonly Node particles;
    /// <summary>
    /// Null for a player who had no entry; the row then shows the user alone until PopIn.
    /// </summary>
    LeaderboardEntry? beforeEntry;
    LeaderboardEntry afterEntry = null!;
    string leaderboardType = "";

    public AnimatingPlayerEntry()
    {
        Place = Centre(LeaderboardRankChangeEntries.RowWidth, LeaderboardRow.RowHeight);
        Children =
        [
            entry = new LeaderboardEntryView
            {
                Place = Fill(),
                Stuck = true,
                IgnoresTouches = true,
            },
            flash = new Box { Skin = light, Alpha = 0 },
            new Box
            {
                Skin = arrowDisc,
                Place = TopCentre(-28, 42, 42),
                Children = [new Glyph(Glyph.Up, Kit.MintInk) { Place = Inset(7) }],
            },
            particles = new Node
            {
                Active = false,
                Children =
                [
                    new Sparkle { Place = At(-24, -22, 30, 30) },
                    new Sparkle { Place = FromBottomRight(-22, -20, 28, 28) },
                    new Sparkle(Kit.Gold) { Place = FromRight(12, -24, 18, 18) },
                    new Sparkle(Kit.Gold) { Place = FromBottom(30, -24, 18, 18) },
                    new Sparkle(Kit.MintLight) { Place = FromBottom(360, -20, 14, 14) },
                ],
            },
        ];
    }

    /// <summary>The places gained; 0 for a player who is new on the board.</summary>
    public int RankIncrease => beforeEntry == null ? 0 : beforeEntry.Rank - afterEntry.Rank;

    public void Initialize(LeaderboardContext context, User user, LeaderboardEntry? before, LeaderboardEntry after)
    {
        leaderboardType = context.LeaderboardType;
        beforeEntry = before;
        afterEntry = after;
        if (before == null)
            entry.InitializeWithUser(context, -1, user);
        else
            entry.InitializeWithEntryModel(context, -1, user, before);
        // Reads both entries through RankIncrease, so it comes after they are stored.
        entry.ShowIncreaseForRankChangeModal(RankIncrease);
        entry.LoadAvatar();
    }

    public void SetPosition(Node seat) => Offset = OffsetOf(seat);

    public Tween GoTo(Node seat)
    {
        // Counting and flight have the same time and easing, so they end together. Without an old
        // entry there is nothing to count from, and the row only flies.
        if (beforeEntry is { } before)
            this.Animate(0, 1, MoveTime, part => Count(before, part), Ease.InOutQuad);
        return this.ShiftTo(OffsetOf(seat), MoveTime, Ease.InOutQuad);
    }

    public IEnumerator PopIn()
    {
        // Count has already reached these values for a player who had an entry; a new player gets
        // them here.
        entry.Rank = afterEntry.Rank;
        entry.SetDollarCount(leaderboardType, afterEntry.Score);
        Audio.Play("collectibleToPanel");
        flash.FadeTo(FlashStrength, PopInTime, Ease.InQuad).Then(() => flash.FadeTo(0, PopInTime, Ease.InQuad));
        // .75 of .18 is .135 seconds, so the sparkles appear shortly before the row is at its
        // largest.
        Schedule(.75 * PopInTime, () => particles.Active = true);
        yield return this.ScaleTo(PopScale, PopInTime, Ease.OutQuad);
        yield return this.ScaleTo(1, PopInTime, Ease.OutQuad);
    }

    /// <summary>
    /// Sets rank, level and score for a part from 0 to 1 of the way. From rank 12 to 9, a part of
    /// .5 gives 10.5, which Math.Round takes to the even number, 10.
    /// </summary>
    void Count(LeaderboardEntry before, float part)
    {
        entry.Rank = (int)Math.Round(double.Lerp(before.Rank, afterEntry.Rank, part));
        entry.Level = (int)Math.Round(double.Lerp(before.Level, afterEntry.Level, part));
        // On the way only the text of the score changes and its picture is kept; at the end
        // SetDollarCount writes the exact score.
        if (part < 1)
            entry.Score = (
                entry.Score.Picture,
                TextFormatter.Commas((long)double.Lerp(before.Score, afterEntry.Score, part))
            );
        else
            entry.SetDollarCount(leaderboardType, afterEntry.Score);
    }

    // By the seat's upper edge, which stays where it is while the seat opens.
    Vec2 OffsetOf(Node seat)
    {
        // The row is placed at its parent's centre, so the seat's centre is measured from there.
        // The added term is 0 for a seat as high as the row and minus half the row's height for a
        // seat of height 0.
        var middle = Parent!.FromCanvas(seat.CanvasCentre) - Parent.FromCanvas(Parent.CanvasCentre);
        return (0, middle.Y + (seat.Height - Height) / 2);
    }
}
