namespace Brindlex.Clubs;

/// <summary>The sheet of a club's modal: a room for its head, and the club's badge breaking out of the top.</summary>
public sealed class ClubSheet : Sheet
{
    const float HeadHeight = 176;

    static readonly Skin shade = new() { Fill = new(((Color)0x062842).Fade(0), ((Color)0x062842).Fade(.6f)) };

    /// <param name="top">In the shortest window.</param>
    public ClubSheet(float top, float height, string title = "")
        : base(ClubLook.Centred(top, 580, height), HeadHeight)
    {
        Skin = Kit.Panel with { Radius = 44 };
        Head.Add(
            new ClubWall(
                ClubLook.Members,
                HeadHeight,
                (320, 0, 150),
                new Rays(ClubLook.Members.Lamp.Fade(.4f)) { Place = At(-10, -320, 660, 660) },
                new Box { Skin = shade, Place = Fill(top: 40) }
            )
            {
                Bleed = false,
            }
        );
        Children =
        [
            Badge = new ClubBadge { Place = TopCentre(-92, 168, 185) },
            Title = ClubLook.ClubName(44, Across(100, 52, 20), Kit.Cream),
        ];
        Title.Shadow = Kit.TextDrop;
        Title.Text = title;
    }

    public ClubBadge Badge { get; }
    public ZText Title { get; }
}
