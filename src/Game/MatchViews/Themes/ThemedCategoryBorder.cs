namespace Brindlex.MatchViews;

/// <summary>The rim in a stage's colours around the wager's panel.</summary>
public sealed class ThemedCategoryBorder(StageLook look) : Box
{
    const float Radius = 46,
        Thickness = 20;

    Color top = look.BorderColors.Top;

    public void AdjustForFinalBrindlex()
    {
        top = Kit.Gold;
        Resized();
    }

    protected override void Activated() => Resized();

    // Hollow, because painting what the panel covers would cost a frame.
    protected override void Resized()
    {
        var right = Width;
        var bottom = Height;
        var r = Radius;
        var t = Thickness;
        var rim =
            FormattableString.Invariant(
                $"M{r} 0H{right - r}A{r} {r} 0 0 1 {right} {r}V{bottom - r}A{r} {r} 0 0 1 {right - r} {bottom}"
            )
            + FormattableString.Invariant(
                $"H{r}A{r} {r} 0 0 1 0 {bottom - r}V{r}A{r} {r} 0 0 1 {r} 0ZM{t} {t}V{bottom - t}H{right - t}V{t}Z"
            );
        Skin = new() { Fill = new(top, look.BorderColors.Bottom), Outline = rim };
    }
}
