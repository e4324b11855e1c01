/*
 * Layers a player's picture: the ring is the disc's own skin, a hollow disc lies inset in it, and
 * a head or a photo shows on top. Setting either picture clears the other, so the last one set
 * wins. The inset follows the width on creation and in Resized, while the head scales through its
 * relative place.
 */
namespace Brindlex.Ui;

/// <summary>
/// The order counts: a value's number is its index in the rims of AvatarDisc.
/// </summary>
public enum AvatarRing
{
    Other,
    You,
    Leader,
    Empty,
}

/// <summary>A player's picture in a ringed disc, of any size.</summary>
public class AvatarDisc : Box
{
    static readonly Skin rim = new() { Radius = Corners.Oval, Shadow = Kit.Shadow(8, 16, .4f) };
    static readonly Skin hollow = new()
    {
        Fill = new(0x8E5CB3, Kit.Plum6),
        Radius = Corners.Oval,
        Inner = new(0, 4, 6, Kit.Night.Fade(.35f)),
    };
    static readonly Skin[] rims =
    [
        rim with
        {
            Fill = new(0xC9A5E2, 0x8450A9),
        },
        rim with
        {
            Fill = new(0xFF8DB6, 0xD3276C),
        },
        rim with
        {
            Fill = new(0xFFE998, 0xFF9E1F),
        },
        rim with
        {
            Fill = new(0x6B3F8E, 0x4A2468),
        },
    ];

    readonly Picture face = new() { Place = new((.12f, .13f), (.88f, .89f), 0, 0) };
    readonly Picture photo = new(null, Fit.Cover, radius: 9999);
    readonly Box inside = new() { Skin = hollow };

    public AvatarDisc(string? picture = null, AvatarRing ring = AvatarRing.Other)
    {
        Children = [inside, face];
        // As a child of the hollow disc the photo shares its inset, which leaves the ring in view.
        inside.Add(photo);
        Path = picture;
        Ring = ring;
    }

    /// <summary>A head on no ground of its own.</summary>
    public string? Path
    {
        get => face.Path;
        set
        {
            face.Path = value;
            photo.Path = null;
        }
    }

    /// <summary>A picture that fills the disc instead.</summary>
    public string? Photo
    {
        get => photo.Path;
        set
        {
            face.Path = null;
            photo.Path = value;
        }
    }

    public AvatarRing Ring
    {
        get;
        set
        {
            field = value;
            Skin = rims[(int)value];
        }
    }

    protected override void Created() => Resized();

    /// <summary>
    /// A width of 100 gives 6; a width of 40 gives 2.4, rounded to 2 and raised to 3.
    /// </summary>
    protected override void Resized() => inside.Place = Inset(Math.Clamp(MathF.Round(Width * .06f), 3, 9));
}
