namespace Brindlex.MatchViews;

/// <summary>The rim in a stage's colours around the wager's panel.</summary>
public sealed class ThemedCategoryBorder : Box
{
    readonly Color bottom;

    public ThemedCategoryBorder(StageLook look)
    {
        (var top, bottom) = look.BorderColors;
        Paint(top);
    }

    public void AdjustForFinalBrindlex() => Paint(Kit.Gold);

    void Paint(Color top) => Skin = new() { Fill = new(top, bottom), Radius = 46, Highlight = Kit.Shine(.6f, 2) };
}
