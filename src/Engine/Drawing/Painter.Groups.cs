namespace Brindlex.Engine;

public sealed partial class Painter
{
    /// <summary>What follows is put together first and then laid down with one opacity, until the next <see cref="Leave"/>.</summary>
    public void EnterGroup(float alpha, float x, float y, float width, float height)
    {
        Push();
        alpha *= at.Alpha;
        at.Alpha = 1;
        at.Confined = true;
        at.Fading |= alpha < 1;
        at.Within = HashCode.Combine(at.Within, alpha);
        if (rehearsing)
            return;
        at.Saves++;
        SaveLayer(alpha, Bounds(x, y, width, height));
    }
}
