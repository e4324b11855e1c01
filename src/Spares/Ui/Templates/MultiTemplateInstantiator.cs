namespace Brindlex.Ui;

/// <summary>Holds any number of pooled parts, in the order in which they were made. Placing them is the caller's affair.</summary>
public sealed class MultiTemplateInstantiator<T>(Func<T> template) : Node
    where T : Node
{
    readonly List<T> instances = [];

    public IReadOnlyList<T> InstantiatedObjects => instances;
    public int NumberOfInstantiatedObjects => instances.Count;

    public T InstantiateOneOfMany(Func<T>? other = null)
    {
        var made = Pool.Spawn(other ?? template, this);
        instances.Add(made);
        return made;
    }

    public void DestroyAllObjects()
    {
        instances.ForEach(Pool.Despawn);
        instances.Clear();
    }

    public void DestroySingle(T instance)
    {
        instances.Remove(instance);
        Pool.Despawn(instance);
    }
}
