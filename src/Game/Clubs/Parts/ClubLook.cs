using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The colours of a room's wall and of its lamp.</summary>
public sealed record ClubRoomColours(Color Wall, Color Lamp);

/// <summary>What the clubs' screens share beyond the kit.</summary>
public static class ClubLook
{
    public const string Cash = "clubs/cash",
        Seat = "clubs/seat",
        Bank = "clubs/bank",
        ActivityPoints = "applause";

    public static readonly ClubRoomColours Goals = new(0x10A060, 0xA5F58F);
    public static readonly ClubRoomColours Games = new(0x7A45F0, 0xC9A2FF);
    public static readonly ClubRoomColours Ranks = new(0x2660E8, 0x7CC8FF);
    public static readonly ClubRoomColours Members = new(0x0E96AC, 0x5CF0E0);
    public static readonly ClubRoomColours Shop = new(0xF0661E, 0xFFD36E);
    public static readonly ClubRoomColours Chat = new(0xB52FC0, 0xFF9AE0);

    public static readonly Skin Card = Kit.Plate with { Fill = new(0x6A398F, 0x542A7A), Radius = 24 };
    public static readonly Skin Spotlight = Kit.Glow(0xFF8CC0, .7f);

    /// <summary>A small picture with a few words beside it.</summary>
    public static readonly ChipStyle Note = Amount.Bare with { Font = Face.Body, Text = .66f, Gap = .22f };

    /// <summary>A box that stays centred in a taller window, by its top in the shortest one.</summary>
    public static Place Centred(float top, float width, float height) =>
        Centre(width, height, y: (Viewport.LeastHeight - height) / 2 - top);

    public static ZText Heading(string key, float left, float top) =>
        new(GetTranslation(key), 27, Kit.Gold, Face.Display)
        {
            Place = At(left, top, 400, 32),
            Align = TextAlign.Left,
            Shadow = Kit.TextDrop,
        };

    public static ZText Left(string text, float size, Place place, Color? color = null, Font? font = null) =>
        new(text, size, color, font) { Place = place, Align = TextAlign.Left };

    /// <summary>A club's name in display type: as typed, on one line.</summary>
    public static ZText ClubName(float size, Place place, Color color, TextAlign align = TextAlign.Centre) =>
        new("", size, color, Face.Display)
        {
            Place = place,
            Align = align,
            Tags = false,
            Wrap = false,
            Ellipsis = true,
            LeastSize = size * .6f,
        };

    public static string RolePicture(ClubMemberRole role) => "clubs/role-" + role.ToString().ToLowerInvariant();

    /// <summary>A plum pane with turning rays, behind what a box presents.</summary>
    public static Box Stage(Place place, float lightX, float lightY) =>
        new()
        {
            Skin = Kit.Treat,
            Place = place,
            Children =
            [
                new Node
                {
                    Clips = true,
                    ClipRadius = 32,
                    Children =
                    [
                        new Rays { Place = At(lightX - 380, lightY - 380, 760, 760) },
                        new Box { Skin = Spotlight, Place = At(lightX - 160, lightY - 160, 320, 320) },
                    ],
                },
            ],
        };
}
