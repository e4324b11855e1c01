namespace Brindlex.Shop;

/// <summary>A television with a no-entry sign on its corner, in any square place.</summary>
public sealed class NoAdsPicture : Picture
{
    public NoAdsPicture()
        : base("television") => Add(new Picture("subjects/none") { Place = new((.48f, -.04f), (1.06f, .54f), 0, 0) });
}
