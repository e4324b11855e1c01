/*
 * Names a challenge pack by reference and version; both decide equality.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ChallengePack(
    [property: JsonPropertyName("reference")] string Reference,
    [property: JsonPropertyName("version")] int Version
);
