/*
 * Draws a fixed scene of three sample faces over rays and a glow, with no data from a board.
 */
namespace Brindlex.Events;

/// <summary>Three faces with their medals: what the friends' board could look like.</summary>
public sealed class FriendsPodium : Node
{
    public FriendsPodium() =>
        Children = [
            new Rays(Kit.Mint.Fade(.35f)) { Place = TopCentre(-160, 860, 860) },
            new Box { Skin = Kit.Glow(Kit.Mint), Place = TopCentre(-28, 600, 600) },
            Friend("face-man-1", rank: 2, At(96, 102, 124, 124)),
            Friend("face-redhead-woman-1", rank: 1, At(238, 28, 164, 164)),
            Friend("face-grandma-2", rank: 3, At(420, 102, 124, 124)),
        ];

    /// <summary>
    /// Rank 1 gets the leader's ring, and its place is 164 wide against 124 for the two at its
    /// sides.
    /// </summary>
    static AvatarDisc Friend(string face, int rank, Place place) =>
        new(face, rank == 1 ? AvatarRing.Leader : AvatarRing.Other)
        {
            Place = place,
            Children = [new RankDisc(rank) { Place = At(-4, -2, 46, 46) }],
        };
}
