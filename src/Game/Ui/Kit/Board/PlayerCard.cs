/*
 * Lays out a player's card at fixed places and exposes its parts, so that callers set the club
 * picture, crown and points directly. You and Rank have no fields of their own: they are read back
 * from the avatar's ring and the rank disc, and change when those parts are changed.
 */
namespace Brindlex.Ui;

/// <summary>A player in a match, 294 x 108: avatar, name, points, rank and club. Results show it at <c>Scale = 1.3f</c>.</summary>
public class PlayerCard : Node
{
    public PlayerCard(string name = "", string? picture = null, string points = "0", bool you = false)
        : this(new AvatarDisc(picture), name, points, you) { }

    /// <summary>
    /// A derived card can hand in its own kind of avatar here; whatever Place it had is
    /// overwritten.
    /// </summary>
    protected PlayerCard(AvatarDisc avatar, string name = "", string points = "0", bool you = false)
    {
        Place = Centre(294, 108);
        avatar.Place = At(0, 4, 100, 100);
        Children =
        [
            Plate = new Box { Place = At(42, 10, 252, 92) },
            Avatar = avatar,
            PlayerName = ZText.Typed(name, 20, At(110, 19, 138, 28)),
            Points = new ZText(points, 38, Kit.Amber, Face.Display)
            {
                Place = At(110, 45, 170, 44),
                Align = TextAlign.Left,
                Wrap = false,
            },
            ClubPicture = new Picture { Place = At(252, 16, 32, 32) },
            RankDisc = new RankDisc { Place = At(-4, -2, 42, 42), Active = false },
            Crown = new Picture("crown")
            {
                Place = At(50, -32, 60, 60),
                Rotation = -16,
                Active = false,
            },
        ];
        // This must follow the children, because the setter writes to Plate and Avatar.
        You = you;
    }

    public Box Plate { get; }
    public AvatarDisc Avatar { get; }
    public ZText PlayerName { get; }
    public ZText Points { get; }
    public Picture ClubPicture { get; }
    public RankDisc RankDisc { get; }

    /// <summary>Inactive but on the leader of a challenge.</summary>
    public Picture Crown { get; }

    public bool You
    {
        get => Avatar.Ring == AvatarRing.You;
        // Plate and ring change together, but only the ring is read back.
        set => (Plate.Skin, Avatar.Ring) = value ? (Kit.YourPlate, AvatarRing.You) : (Kit.Plate, AvatarRing.Other);
    }

    /// <summary>0 shows none.</summary>
    public int Rank
    {
        // A hidden disc reads as 0, whatever number it holds; a negative rank also hides it and so
        // reads as 0.
        get => RankDisc.Active ? RankDisc.Rank : 0;
        set
        {
            RankDisc.Rank = value;
            RankDisc.Active = value > 0;
        }
    }
}
