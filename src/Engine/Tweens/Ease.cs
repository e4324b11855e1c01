namespace Brindlex.Engine;

/// <summary>Content names these by number. Those that have no curve of their own are linear.</summary>
public enum Ease
{
    None, Linear, OutQuad, InQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint,
    InSine, OutSine, InOutSine, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc,
    InBounce, OutBounce, InOutBounce, InBack, OutBack, InOutBack, InElastic, OutElastic, InOutElastic,
    Spring, Shake, Punch, Once, Clamp, PingPong, Custom,
}
