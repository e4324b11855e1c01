namespace Brindlex.Ui;

/// <summary>
/// The place of a part that is made only when it is first needed. A part that is always there stands in the look itself,
/// and the rows of a list are added to a <see cref="Column"/>.
/// </summary>
public sealed class TemplateInstantiator<T>(Func<T> template) : Node
    where T : Node
{
    T? instance;

    public T? InstantiatedObject => instance.Exists() ? instance : null;

    /// <summary>Makes the part, or gives the one that is there.</summary>
    /// <param name="other">Used in place of its own template if the part has to be made.</param>
    public T Instantiate(Func<T>? other = null) => instance = InstantiatedObject ?? Pool.Spawn(other ?? template, this);

    public void DestroyObject()
    {
        Pool.Despawn(instance);
        instance = null;
    }
}
