namespace Brindlex.Ui;

/// <summary>Slides the tab bar into the window and out of it. It starts outside.</summary>
public sealed class NavBarAnimator : Component
{
    const float Seconds = .3f;

    // Far enough for the chosen tab, which stands above the bar, and for the bar's shadow.
    Vec2 hidden = (0, -170);

    Tween? slide;

    public bool Visible { get; private set; }

    public void SlideUp() => Slide(visible: true);

    public void SlideDown() => Slide(visible: false);

    protected override void Created()
    {
        FitSafeArea();
        if (slide == null)
            Node.Offset = hidden;
    }

    void FitSafeArea()
    {
        // A window that is merely tall has no unsafe strip, and the panels use its height.
        if (SafeAreaHelper.ScreenIsExtraTall)
            return;
        if (!SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas() && !SafeAreaHelper.DeviceUsesOnlyBottomSafeArea())
            return;
        var strip = SafeAreaHelper.GetSafeAreaHeight();
        Node.Place = AcrossBottom(0, Node.Height + strip);
        hidden -= (0, strip);
    }

    void Slide(bool visible)
    {
        if (Visible == visible)
            return;
        slide?.Cancel();
        Visible = visible;
        slide = Node.ShiftTo(visible ? 0 : hidden, Seconds, Ease.OutCubic);
    }
}
