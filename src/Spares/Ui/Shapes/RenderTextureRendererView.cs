namespace Brindlex.Ui;

/// <summary>What stands before a <see cref="RenderTextureRenderer"/>: parts that are made by name, and never pooled.</summary>
public sealed class RenderTextureRendererView(TemplateDictionary<Node> templates) : Node
{
    readonly List<Node> instantiatedObjects = [];

    public IReadOnlyList<Node> InstantiatedObjects => instantiatedObjects;

    /// <param name="name">Left out, it is the name of the type.</param>
    public T Instantiate<T>(string? name = null)
        where T : Node
    {
        name ??= typeof(T).Name;
        var template =
            templates.Get(name) ?? throw new ArgumentException($"There is no template {name}.", nameof(name));
        var made = Add((T)template());
        instantiatedObjects.Add(made);
        return made;
    }

    public void RemoveAndDestroySceneObject(Node made)
    {
        instantiatedObjects.Remove(made);
        made.Destroy();
    }
}
