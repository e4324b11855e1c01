/*
 * Joins a record's type and name with its data and writes them as one JSON object, the data nested
 * under "data".
 */
namespace Brindlex.Analytics;

public sealed class EventInfo(string type, string name, EventData data) : IRecordPart
{
    public string Type => type;
    public string Name => name;
    public EventData Data => data;

    /// <summary>
    /// A null key is ignored, because the dictionary behind Data would throw on it.
    /// </summary>
    public void SetData(string? key, object? value)
    {
        if (key != null)
            Data.Add(key, value);
    }

    public object? GetKey(string key) => Data.Get(key);

    public bool ContainsKey(string key) => Data.ContainsKey(key);

    public override string ToString() => RecordWriter.Text(this);

    void IRecordPart.Write(RecordWriter writer) =>
        writer.Always("type", Type).Always("name", Name).Object("data", Data.SerializeJson);
}
