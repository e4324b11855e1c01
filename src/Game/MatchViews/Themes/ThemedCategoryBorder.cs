namespace Brindlex.MatchViews;

/// <summary>The rim in a stage's colours around the wager's panel.</summary>
public sealed class ThemedCategoryBorder : Box
{
    const float Radius = 46,
        Thickness = 20,
        RoomForPictures = 8;

    readonly BorderPictures? pictures;
    readonly Color bottom;
    Color top;

    public ThemedCategoryBorder(Stage stage)
    {
        (top, bottom) = stage.Look.BorderColors;
        var (ownTop, ownSide) = (stage.BorderTop(), stage.BorderSide());
        if (ownTop == null && ownSide == null)
            return;
        // The panel covers all but its edge, which is too thin for a picture.
        Place = Inset(-RoomForPictures);
        pictures = Add(new BorderPictures(ownTop, ownSide, Thickness, Radius));
    }

    public void AdjustForFinalBrindlex()
    {
        top = Kit.Gold;
        pictures?.HideTop();
        Resized();
    }

    protected override void Activated() => Resized();

    // Hollow, because painting what the panel covers would cost a frame.
    protected override void Resized()
    {
        var right = Width;
        var foot = Height;
        var r = Radius;
        var t = Thickness;
        var rim =
            FormattableString.Invariant(
                $"M{r} 0H{right - r}A{r} {r} 0 0 1 {right} {r}V{foot - r}A{r} {r} 0 0 1 {right - r} {foot}"
            )
            + FormattableString.Invariant(
                $"H{r}A{r} {r} 0 0 1 0 {foot - r}V{r}A{r} {r} 0 0 1 {r} 0ZM{t} {t}V{foot - t}H{right - t}V{t}Z"
            );
        Skin = new() { Fill = new(top, bottom), Outline = rim };
    }
}
