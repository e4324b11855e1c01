namespace Brindlex.Analytics;

/// <summary>An object inside a record.</summary>
interface IRecordPart
{
    void Write(RecordWriter writer);
}
