namespace Brindlex.Ui;

/// <summary>The shelf at the foot of a screen that holds its buttons.</summary>
public class Dock : Box
{
    public Dock(float height)
    {
        Skin = Kit.TabBar;
        Place = AcrossBottom(0, height);
        Touchable = true;
    }

    public Tween SlideUp() => this.SlideFrom((0, -Height), .36f);
}
