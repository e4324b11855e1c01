namespace Brindlex.Analytics;

/// <summary>Ids that a collector has given to schemas, by the full names of their messages.</summary>
public interface IDescriptorMapping
{
    IEnumerable<KeyValuePair<string, int>> DescriptorMapping { get; }
}
