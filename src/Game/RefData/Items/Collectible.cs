using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The card that right answers of one subject drop; its reference is the subject.</summary>
public sealed class Collectible : ReferenceRecord
{
    public int AwardAmount { get; init; }

    [JsonPropertyName("name_translation")]
    public string? NameTranslationReference { get; init; }

    public Translation? NameTranslation => TranslationStore.Get(NameTranslationReference);
    public string Name => NameTranslation?.Value ?? Reference;
}
