using System.Globalization;

namespace Brindlex.Data;

/// <summary>One SQL text with the values of its named parameters. Whoever queues it leaves it alone from then on.</summary>
public sealed class Statement(string sql, string[] names, object?[] values)
{
    static readonly string[]?[] numbered = new string[32][];

    public string Sql { get; } = sql;
    public string[] Names { get; } = names;
    public object?[] Values { get; } = values;

    public Statement(string sql)
        : this(sql, [], []) { }

    /// <summary>Binds the values as @0, @1 and so on.</summary>
    public static Statement Numbered(string sql, object?[] values) => new(sql, Numbers(values.Length), values);

    /// <summary>"@0", "@1" … for that many values.</summary>
    public static string[] Numbers(int count)
    {
        if (count < numbered.Length && numbered[count] is { } known)
            return known;
        var names = new string[count];
        for (var i = 0; i < count; i++)
            names[i] = "@" + i.ToString(CultureInfo.InvariantCulture);
        if (count < numbered.Length)
            numbered[count] = names;
        return names;
    }
}
