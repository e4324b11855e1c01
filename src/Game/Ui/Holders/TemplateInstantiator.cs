namespace Brindlex.Ui;

/// <summary>
/// The place of a part that is made only when it is first needed. A part that is always there stands in the look itself,
/// and the rows of a list are added to a <see cref="Column"/>.
/// </summary>
public sealed class TemplateInstantiator<T>(Func<T> template) : Node
    where T : Node
{
    readonly TemplateDictionary<T>? templates;
    T? instance;

    /// <summary>A part that comes in several forms; the first is made unless another is asked for.</summary>
    public TemplateInstantiator(TemplateDictionary<T> templates)
        : this(() => templates[0]()) => this.templates = templates;

    public T? InstantiatedObject => instance.Exists() ? instance : null;

    /// <summary>Makes the part, or gives the one that is there.</summary>
    /// <param name="other">Used in place of its own template if the part has to be made.</param>
    public T Instantiate(Func<T>? other = null) => instance = InstantiatedObject ?? Pool.Spawn(other ?? template, this);

    public T? InstantiateByDictionary(string reference, bool useFirstIfNoneFound = false)
    {
        var found = templates?.Get(reference) ?? (useFirstIfNoneFound ? templates?.First : null);
        return found == null ? null : Instantiate(found);
    }

    public bool ObjectInTemplateDictionary(string reference) => templates?.Get(reference) != null;

    public void DestroyObject()
    {
        Pool.Despawn(instance);
        instance = null;
    }
}
