namespace Brindlex.Ui;

/// <summary>Templates by name, in order. The first match wins.</summary>
public sealed class TemplateDictionary<T>(params TemplateDictionary<T>.Element[] templateElements)
    where T : Node
{
    /// <param name="Name">The template's own name, which finds it as its key does.</param>
    public sealed record Element(string Key, Func<T> Template, string? Name = null);

    public int Length => templateElements.Length;

    public Func<T>? First => templateElements.FirstOrDefault()?.Template;

    public Func<T> this[int index] => templateElements[index].Template;

    public Func<T>? Get(string name) =>
        Array.Find(templateElements, element => element.Key == name || element.Name == name)?.Template;
}
