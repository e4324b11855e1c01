namespace Brindlex.Data;

/// <summary>The table that holds the records of a class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SQLiteTableNameAttribute(string tableName) : Attribute
{
    public string TableName { get; } = tableName;
}
