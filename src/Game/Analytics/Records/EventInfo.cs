namespace Brindlex.Analytics;

public sealed class EventInfo(string type, string name)
{
    public string Type => type;
    public string Name => name;

    /// <summary>The free entries, in the order in which they were first set.</summary>
    public OrderedDictionary<string, object?> Data { get; } = [];

    public void SetData(string? key, object? value)
    {
        if (key != null)
            Data[key] = value;
    }

    public object? GetKey(string key) => Data.GetValueOrDefault(key);

    public bool ContainsKey(string key) => Data.ContainsKey(key);
}
