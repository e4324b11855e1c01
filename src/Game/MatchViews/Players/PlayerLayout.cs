/*
 * Maps a rank to a position on the players bar. For picks one of the shared layouts by mode,
 * player count and frames, and the indexer then turns a rank, counted from 1, into its place.
 */
namespace Brindlex.MatchViews;

/// <summary>Where each rank stands, from the middle of the players bar.</summary>
public sealed class PlayerLayout(params Vec2[] positions)
{
    /// <summary>
    /// A card at Player.ResultsWidth is about 140 high, so 154 leaves about 14 between cards;
    /// frames get 22 more.
    /// </summary>
    public const float VERTICAL_LAYOUT_SPACING = 154,
        SpacingWithFrames = 176;

    public static readonly PlayerLayout Triangular = new((0, 51.5f), (-153, -70.5f), (153, -70.5f));
    public static readonly PlayerLayout VerticalDouble = new((0, 88), (0, 88 - VERTICAL_LAYOUT_SPACING));
    public static readonly PlayerLayout VerticalTriple = new(
        (0, 158),
        (0, 158 - VERTICAL_LAYOUT_SPACING),
        (0, 158 - 2 * VERTICAL_LAYOUT_SPACING)
    );
    public static readonly PlayerLayout FramedDouble = new((0, 99), (0, 99 - SpacingWithFrames));
    public static readonly PlayerLayout FramedTriple = new(
        (0, 4 + SpacingWithFrames),
        (0, 4),
        (0, 4 - SpacingWithFrames)
    );
    public static readonly PlayerLayout Single = new(new Vec2(0, 30));
    public static readonly PlayerLayout HorizontalDouble = new((-153, -55), (153, -55));

    /// <summary>
    /// Ranks outside the list get the nearest end: among three places, 0 gives the first and 5 the
    /// third. At least one position is needed, as Clamp throws when its maximum is below 1.
    /// </summary>
    public Vec2 this[int rank] => positions[Math.Clamp(rank, 1, positions.Length) - 1];

    /// <summary>
    /// The first matching arm wins, so Standalone and lone players are settled before the other
    /// modes. Four players in Category get Triangular, where rank 4 shares the third place.
    /// </summary>
    public static PlayerLayout For(PlayerMode mode, int players, bool framed) =>
        (mode, players) switch
        {
            (PlayerMode.Standalone, _) or (_, <= 1) => Single,
            (PlayerMode.Category or PlayerMode.Wagering, 2) => HorizontalDouble,
            (PlayerMode.Category or PlayerMode.Wagering, _) => Triangular,
            (_, 2) => framed ? FramedDouble : VerticalDouble,
            _ => framed ? FramedTriple : VerticalTriple,
        };
}
