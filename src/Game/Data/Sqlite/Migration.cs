namespace Brindlex.Data;

/// <summary>One step of the schema. Timestamps have 14 digits, so that their order as text is their order in time.</summary>
public sealed record Migration(string Timestamp, string Name, string Sql);
