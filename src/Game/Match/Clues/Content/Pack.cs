using System.Text.Json.Serialization;

namespace Brindlex.Match;

/// <summary>The unit in which clues are shipped and downloaded. Another version replaces the stored one.</summary>
[SQLiteTableName("packs")]
public sealed class Pack
{
    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("version"), JsonPropertyName("version")]
    public int Version { get; set; }

    /// <summary>Its categories may appear on any board, not only on its stage's.</summary>
    [SQLiteColumnName("global_content"), JsonPropertyName("global_content")]
    public bool GlobalContent { get; set; }

    /// <summary>Empty in a pack read from the database.</summary>
    [JsonPropertyName("categories")]
    public List<Category> Categories { get; set; } = [];

    public Pack() { }

    public Pack(string reference, int version, List<Category> categories, bool globalContent)
    {
        Reference = reference;
        Version = version;
        Categories = categories;
        GlobalContent = globalContent;
    }
}
