/*
 * Holds one size factor per carousel place, 1 being full size.
 */
namespace Brindlex.Lobby;

public readonly record struct CarouselCardStateScales(
    float OffscreenAbove,
    float Above,
    float Middle,
    float Below,
    float OffscreenBelow
);
