/*
 * Uses reflection to turn a record class into column names, an insert text and accessors, so that
 * its objects can be stored in SQLite and read back. Of builds the map of a type once and keeps
 * it. Values then supplies the parameters for the insert, and Fill copies the current row into a
 * record, converting each value through Read. All of this follows the one list of members gathered
 * in the constructor.
 */
using System.Reflection;

namespace Brindlex.Data;

/// <summary>How the members of one record class lie in the columns of its table.</summary>
sealed class TableMap
{
    static readonly Dictionary<Type, TableMap> maps = [];

    public string Table { get; }
    public string[] Columns { get; }
    public string Insert { get; }
    readonly List<Member> members = [];

    sealed record Member(string Column, Type Type, Func<object, object?> Get, Action<object, object?> Set);

    public static TableMap Of(Type type)
    {
        // The lock covers the building too, so two threads cannot map one type twice; a
        // constructor that throws leaves nothing cached.
        lock (maps)
            return maps.TryGetValue(type, out var map) ? map : maps[type] = new TableMap(type);
    }

    TableMap(Type type)
    {
        Table =
            type.GetCustomAttribute<SQLiteTableNameAttribute>()?.TableName
            ?? throw new DatabaseReadException("The model class must have an SQLiteTableName attribute.");

        const BindingFlags own =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Reflection on a class omits its bases' private members, so each level is searched by
        // itself, derived first: a RemoteData subclass has its own columns before sync_status and
        // guid.
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var property in level.GetProperties(own))
                Add(property, property.PropertyType, property.GetValue, property.SetValue);
            foreach (var field in level.GetFields(own))
                Add(field, field.FieldType, field.GetValue, field.SetValue);
        }
        Columns = members.ConvertAll(member => member.Column).ToArray();
        Insert = Database.InsertInto(Table, Columns, Statement.Numbers(Columns.Length));
    }

    void Add(MemberInfo info, Type type, Func<object, object?> get, Action<object, object?> set)
    {
        if (info.GetCustomAttribute<SQLiteColumnNameAttribute>() is { } column)
            members.Add(new Member(column.ColumnName, type, get, set));
    }

    public object?[] Values(object record)
    {
        var values = new object?[members.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = members[i].Get(record);
        return values;
    }

    /// <summary>Fails with a <see cref="DatabaseReadException"/> when the result lacks a column, else when a value does not fit.</summary>
    public void Fill(object record, Rows row)
    {
        foreach (var member in members)
            member.Set(record, Read(member.Type, row, row.GetOrdinal(member.Column)));
    }

    /// <summary>
    /// A NULL column gives 0, false or the enum's zero value, but null for a string.
    /// </summary>
    public static object? Read(Type type, Rows row, int ordinal)
    {
        if (type == typeof(string))
            return row.GetString(ordinal);
        if (type == typeof(int))
            return row.GetInt(ordinal);
        if (type == typeof(long))
            return row.GetLong(ordinal);
        if (type == typeof(bool))
            return row.GetLong(ordinal) != 0;
        if (type == typeof(float))
            return (float)row.GetDouble(ordinal);
        if (type.IsEnum)
            return Enum.ToObject(type, row.GetInt(ordinal));
        return null;
    }
}
