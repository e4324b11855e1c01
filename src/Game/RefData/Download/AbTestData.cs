using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The server's word on which variant of each running test the player gets.</summary>
public sealed class AbTestData
{
    /// <summary>The token for the platform's services. It is never saved.</summary>
    [JsonPropertyName("jwt"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? Jwt { get; set; }

    [JsonPropertyName("ab_test_assignments")]
    public Dictionary<string, string> AbTests
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>When the account was created.</summary>
    [JsonPropertyName("created_at")]
    public string? CreatedAt { get; set; }
}
