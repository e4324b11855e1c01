namespace Brindlex.Ui;

/// <summary>The rose banner that hangs from the top of a screen: 420 x 108 over the board.</summary>
public class HangingBanner : Box
{
    static readonly Skin cloth = new()
    {
        Fill = new(0xC01A5C, Kit.Rose),
        Lip = new(8, Kit.RoseLip),
        Outline = "M2 0H418L402 78C398 96 384 108 366 108H54C36 108 22 96 18 78Z",
        Grid = (420, 108),
    };

    public HangingBanner(string title = "")
    {
        Skin = cloth;
        Place = TopCentre(0, 420, 108);
        Title = Add(
            new ZText(title, 38, Kit.White, Face.Display)
            {
                Place = Across(8, 46, 30),
                Shadow = new(0, 3, 0, Kit.RoseLip.Fade(.9f)),
            }
        );
    }

    public ZText Title { get; }

    /// <summary>The first word large and the rest small: "Opening round".</summary>
    public static string RoundTitle(string name, int restSize = 27) =>
        name.IndexOf(' ') is > 0 and var gap ? $"{name[..gap]} <size={restSize}>{name[(gap + 1)..]}</size>" : name;

    public Tween Drop() => this.SlideFrom((0, Height + 8), .36f);
}
