namespace Brindlex.Lobby;

public readonly record struct CarouselCardStateScales(
    float OffscreenAbove,
    float Above,
    float Middle,
    float Below,
    float OffscreenBelow
)
{
    public static readonly CarouselCardStateScales Usual = new(.72f, .86f, 1, .94f, .88f);
}
