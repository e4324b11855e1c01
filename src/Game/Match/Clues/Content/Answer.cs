/*
 * Holds one answer to a clue. Text and correctness come from JSON, while the hidden flag and its
 * reason are left out of it.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Match;

public sealed class Answer
{
    public enum HideReasons
    {
        None = 0,
        DoubleChance = 1,
        Bomb = 2,
        Retry = 3,
    }

    [JsonPropertyName("text")]
    public string Text { get; set; } = "";

    [JsonPropertyName("correct")]
    public bool Correct { get; set; }

    [JsonIgnore]
    public bool Hidden { get; set; }

    [JsonIgnore]
    public HideReasons HideReason { get; set; }

    /// <summary>
    /// The JSON serializer creates the object with this constructor and then sets the properties.
    /// </summary>
    public Answer() { }

    public Answer(string text, bool correct)
    {
        Text = text;
        Correct = correct;
    }
}
