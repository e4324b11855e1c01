using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>What the server holds of a club's bonus board; the board itself is rebuilt from the id.</summary>
public sealed class ClubBonusGameDetails
{
    [JsonPropertyName("id")]
    public int Id { get; set; }

    [JsonPropertyName("participation")]
    public ClubBonusGameParticipation? Participation { get; set; }

    /// <summary>Those already taken.</summary>
    [JsonPropertyName("clues")]
    public List<ClubBonusGameClue>? Clues { get; set; }
}
