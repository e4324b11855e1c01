namespace Brindlex.Ui;

/// <summary>How a stage's own look is painted, with the house's colours where it has none.</summary>
public static class StageLookExtensions
{
    extension(StageLook look)
    {
        public (Color Top, Color Bottom) BorderColors => Pair(look.Border) ?? (Kit.RoseLight, Kit.Plum4);
        public (Color Far, Color Near) FloorColors =>
            Pair(look.Floor) ?? (Backdrop.HouseFloorFar, Backdrop.HouseFloorNear);
    }

    /// <summary>Its set between the curtains, for a card that has no art of its own.</summary>
    public static ArtTemplate PlainMiniBgContent(this Stage stage) =>
        new()
        {
            Size = [600, 400],
            Fit = Fit.Cover,
            Keep = .15f,
            Layers =
            [
                .. new[] { stage.Scenery(), "curtains" }.Select(set => new ArtLayer
                {
                    Picture = StageArt.PathOf(set),
                    Place = [0, 0, 600, 400],
                }),
            ],
        };

    static (Color, Color)? Pair(string[] colors) =>
        colors is [var a, var b] && Color.TryParse(a, out var first) && Color.TryParse(b, out var second)
            ? (first, second)
            : null;
}
