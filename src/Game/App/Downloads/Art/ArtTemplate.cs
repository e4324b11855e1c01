namespace Brindlex.App;

/// <summary>
/// A piece of an event's art as its bundle describes it: layers to draw, and the colours, numbers, places and picture
/// names that a view of the game reads. A bundle's picture is also a template, of that one layer.
/// </summary>
public sealed record ArtTemplate
{
    /// <summary>Width and height of the area that the layers' places are measured in.</summary>
    public float[] Size { get; init; } = [];

    /// <summary>How that area lies in the place that the view is given.</summary>
    public Fit Fit { get; init; }

    /// <summary>What is kept of art too high for its place: 0 the top, 1 the bottom.</summary>
    public float Keep { get; init; } = .5f;

    /// <summary>Back to front.</summary>
    public List<ArtLayer> Layers { get; init; } = [];

    public Dictionary<string, string> Colors { get; init; } = [];
    public Dictionary<string, float> Numbers { get; init; } = [];
    public Dictionary<string, float[]> Places { get; init; } = [];
    public Dictionary<string, string> Pictures { get; init; } = [];

    public Color? Color(string name) =>
        Engine.Color.TryParse(Colors.GetValueOrDefault(name), out var color) ? color : null;

    public float? Number(string name) => Numbers.TryGetValue(name, out var number) ? number : null;

    public Place? Place(string name) =>
        Places.GetValueOrDefault(name) is [var left, var top, var width, var height]
            ? At(left, top, width, height)
            : null;

    public string? Picture(string name) => Pictures.GetValueOrDefault(name);

    public ArtView Instantiate() => new() { Template = this };

    public static ArtTemplate Of(string picture, Fit fit = Fit.Whole) =>
        new() { Layers = [new() { Picture = picture, Fit = fit }] };

    internal ArtTemplate WithPicturePaths(Func<string, string> pathOf) =>
        this with
        {
            Layers =
            [
                .. Layers.Select(layer =>
                    layer.Picture == null ? layer : layer with { Picture = pathOf(layer.Picture) }
                ),
            ],
            Pictures = Pictures.ToDictionary(named => named.Key, named => pathOf(named.Value)),
        };
}
