/*
 * Carries the club's name and icon, the translation keys for title and body, and the rewards,
 * which stay raw JSON for the reader to interpret.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The data of a club's gift box in the mailbox.</summary>
public sealed class ClubReward
{
    [JsonPropertyName("rewards")]
    public JsonElement? Rewards { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }

    /// <summary>
    /// The JSON name differs from the property's: the value travels as logging_source.
    /// </summary>
    [JsonPropertyName("logging_source")]
    public string? ClubReference { get; set; }

    [JsonPropertyName("title_translation_key")]
    public string? TitleTranslationKey { get; set; }

    [JsonPropertyName("body_translation_key")]
    public string? BodyTranslationKey { get; set; }
}
