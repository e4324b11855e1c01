namespace Brindlex.Ui;

/// <summary>Colours by name, in order. The first match wins, and what is not there is opaque black.</summary>
public sealed class ColorDictionary(params IEnumerable<(string Key, Color Color)> elements)
{
    readonly List<(string Key, Color Color)> colorElements = [.. elements];

    public string[] Keys => [.. colorElements.Select(element => element.Key)];

    public Color Get(string name) => Get(IndexOf(name));

    public Color Get(int index) => index >= 0 && index < colorElements.Count ? colorElements[index].Color : Color.Black;

    public bool Has(string name) => IndexOf(name) >= 0;

    public void AddElement(string name, Color color) => colorElements.Add((name, color));

    int IndexOf(string name) => colorElements.FindIndex(element => element.Key == name);
}
