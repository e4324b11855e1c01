/*
 * Holds a played match as plain JSON data: its content, moves, score, stage and the packs it
 * requires. Challenge embeds it. The property names in the attributes are the stored form, so
 * renaming a C# property is harmless but changing an attribute breaks existing JSON.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The recording of the sender's match, with all that the receiver needs to play against it.</summary>
public sealed class ChallengeDatum
{
    [JsonPropertyName("content")]
    public ChallengeDatumCategory[] Content { get; set; } = [];

    /// <summary>One for each clue, in the order played.</summary>
    [JsonPropertyName("moves")]
    public ChallengeDatumMove[] Moves { get; set; } = [];

    [JsonPropertyName("final_score")]
    public int FinalScore { get; set; }

    [JsonPropertyName("stage_reference")]
    public string StageReference { get; set; } = "";

    /// <summary>
    /// Reads as DateTime.MinValue when the JSON leaves it out.
    /// </summary>
    [JsonPropertyName("expiration")]
    public DateTime Expiration { get; set; }

    [JsonPropertyName("required_packs")]
    public ChallengePack[] RequiredPacks { get; set; } = [];

    [JsonPropertyName("has_final_brindlex")]
    public bool HasFinalBrindlex { get; set; }

    /// <summary>
    /// Lets the deserializer start from the empty defaults and set only what the JSON contains.
    /// </summary>
    public ChallengeDatum() { }

    public ChallengeDatum(
        ChallengeDatumCategory[] content,
        ChallengeDatumMove[] moves,
        int finalScore,
        string stageReference,
        bool hasFinalBrindlex,
        DateTime expiration,
        ChallengePack[] requiredPacks
    )
    {
        // The arrays are kept and not copied, so later changes by the caller show up here.
        Content = content;
        Moves = moves;
        FinalScore = finalScore;
        StageReference = stageReference;
        HasFinalBrindlex = hasFinalBrindlex;
        Expiration = expiration;
        RequiredPacks = requiredPacks;
    }
}
