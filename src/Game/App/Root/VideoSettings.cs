namespace Brindlex.App;

/// <param name="VSyncCount">1 when frames wait for the display, else 0.</param>
public sealed record VideoSettings(int TargetFrameRate, int VSyncCount);
