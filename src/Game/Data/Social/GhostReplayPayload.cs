using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class GhostReplayPayload
{
    [JsonPropertyName("opponent_fb_ids")]
    public List<string>? FacebookIds { get; set; }

    /// <summary>For the opponent at the same index: club name, club icon and user id. Name and icon may be null.</summary>
    [JsonPropertyName("clubs")]
    public List<List<object?>?>? ClubInfo { get; set; }
}
