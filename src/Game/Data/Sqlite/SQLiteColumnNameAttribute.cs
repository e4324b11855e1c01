namespace Brindlex.Data;

/// <summary>The column that holds a member. A member without one is neither stored nor read.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class SQLiteColumnNameAttribute(string columnName) : Attribute
{
    public string ColumnName { get; } = columnName;
}
