namespace Brindlex.App;

/// <summary>Covers the screen before a scene is left. Each uncovers it by itself when it is created.</summary>
public abstract class Transitioner : Node
{
    /// <param name="to">1 covers, 0 uncovers.</param>
    /// <returns>The seconds until that is done.</returns>
    public abstract float Begin(int to);

    protected override void Created()
    {
        Lift(SortingLayer.Fade);
        Begin(0);
    }
}
