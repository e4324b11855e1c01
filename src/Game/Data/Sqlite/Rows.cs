using System.Globalization;

namespace Brindlex.Data;

/// <summary>
/// The result of a query. All rows are already in memory, yet it must be closed before the next query:
/// a forgotten one is a mistake that should show at once.
/// </summary>
public sealed class Rows(string[] columns, List<object?[]> rows) : IDisposable
{
    readonly Dictionary<string, int> ordinals = new(StringComparer.OrdinalIgnoreCase);
    int position = -1;

    public bool IsClosed { get; private set; }
    public int Count => rows.Count;

    public bool Read() => !IsClosed && ++position < rows.Count;

    public int GetOrdinal(string column)
    {
        if (ordinals.TryGetValue(column, out var known))
            return known;
        var found = Array.FindIndex(columns, name => name.Equals(column, StringComparison.OrdinalIgnoreCase));
        if (found < 0)
            throw new DatabaseReadException($"The result has no column '{column}'.");
        return ordinals[column] = found;
    }

    /// <summary>The value as SQLite keeps it: a long, a double, a string, bytes, or null.</summary>
    public object? this[int ordinal] => rows[position][ordinal];

    public long GetLong(int ordinal) =>
        this[ordinal] switch
        {
            null => 0,
            long whole => whole,
            double real when real == Math.Floor(real) && Math.Abs(real) < long.MaxValue => (long)real,
            var other => throw Mismatch(ordinal, other, "whole number"),
        };

    public int GetInt(int ordinal) =>
        GetLong(ordinal) is >= int.MinValue and <= int.MaxValue and var value
            ? (int)value
            : throw Mismatch(ordinal, this[ordinal], "32-bit number");

    public double GetDouble(int ordinal) =>
        this[ordinal] switch
        {
            null => 0,
            long whole => whole,
            double real => real,
            var other => throw Mismatch(ordinal, other, "number"),
        };

    public string? GetString(int ordinal) =>
        this[ordinal] switch
        {
            null => null,
            string text => text,
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            var other => throw Mismatch(ordinal, other, "text"),
        };

    /// <summary>The current row with its columns' names, whatever they hold.</summary>
    public string AsJson() =>
        Json.Write(
            columns.ToDictionary(
                name => name,
                name =>
                    this[GetOrdinal(name)] switch
                    {
                        double real when !double.IsFinite(real) => real.ToString(CultureInfo.InvariantCulture),
                        var value => value,
                    }
            )
        );

    public void Close() => IsClosed = true;

    public void Dispose() => Close();

    InvalidCastException Mismatch(int ordinal, object? value, string wanted) =>
        new($"Column '{columns[ordinal]}' holds '{value}', which is no {wanted}.");
}
