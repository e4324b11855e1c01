/*
 * Carries a frame rate and a VSync count as one immutable value.
 */
namespace Brindlex.Progression;

public readonly record struct VideoSettings(int TargetFrameRate, int VSyncCount);
