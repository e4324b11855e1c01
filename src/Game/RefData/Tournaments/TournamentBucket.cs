using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The players of a tournament whose average score lies in a range, both ends included.</summary>
public sealed class TournamentBucket : ReferenceRecord
{
    [JsonPropertyName("tournament")]
    public string TournamentReference { get; init; } = "";
    public int MinScore { get; init; }
    public int MaxScore { get; init; }

    public Tournament? Tournament => TournamentStore.Get(TournamentReference);

    public bool Contains(int score) => MinScore <= score && score <= MaxScore;
}
