using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.App;

/// <summary>The one file of a bundle that is not a picture.</summary>
public sealed record BundleDescription
{
    public const string FileName = "bundle.json";

    static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>The bundle ships with the game instead of being downloaded.</summary>
    public bool IncludeInBuild { get; init; }

    /// <summary>Pictures below content/images that the build packs too, by the names that they have in the bundle.</summary>
    public Dictionary<string, string> Borrowed { get; init; } = [];

    public Dictionary<string, ArtTemplate> Templates { get; init; } = [];
    public Dictionary<string, string> Texts { get; init; } = [];

    public static BundleDescription Read(ReadOnlySpan<byte> json)
    {
        var description = JsonSerializer.Deserialize<BundleDescription>(json, Options);
        if (description == null || description.Templates.Values.Any(IsBroken))
            throw new JsonException("A description, a template or one of its parts is null.");
        return description;

        static bool IsBroken(ArtTemplate? template) =>
            template == null
            || template.Layers.Any(layer => layer == null)
            || template.Pictures.Values.Any(name => name == null);
    }
}
