using System.Text.Json.Serialization;

namespace Brindlex.Match;

/// <summary>A column of the board. Categories of one name count as one when a board is drawn.</summary>
[SQLiteTableName("categories")]
public sealed class Category
{
    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("name"), JsonPropertyName("name")]
    public string Name { get; set; } = "";

    /// <summary>On a board the clues drawn for it, easiest first; in a pack all of them.</summary>
    [JsonPropertyName("questions")]
    public List<Question> Questions { get; set; } = [];

    [SQLiteColumnName("pack_reference"), JsonIgnore]
    public string PackReference { get; set; } = "";

    [SQLiteColumnName("used"), JsonIgnore]
    public bool Used { get; set; }

    /// <summary>The share of right answers.</summary>
    [SQLiteColumnName("correct_rate"), JsonPropertyName("correct_rate")]
    public float CorrectRate { get; set; }

    [JsonIgnore]
    public int MaxQuestionDifficulty { get; set; }

    public Category() { }

    public Category(string reference, string name, List<Question> questions, string packReference)
    {
        Reference = reference;
        Name = name;
        Questions = questions;
        PackReference = packReference;
    }

    public bool IsThemed(string? packReference) => PackReference == packReference;

    public Question HighestDifficultyQuestion()
    {
        var hardest = Questions[0];
        foreach (var question in Questions)
            if (question.Difficulty > hardest.Difficulty)
                hardest = question;
        return hardest;
    }
}
