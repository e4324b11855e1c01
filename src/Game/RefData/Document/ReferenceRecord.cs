using System.Globalization;
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>
/// A record of the reference data. Its init-only properties are read from the document under their names in snake case;
/// <c>JsonPropertyName</c> gives a property another key, or makes a settable one part of the document.
/// </summary>
public abstract class ReferenceRecord
{
    /// <summary>The record's identity within its depot.</summary>
    [JsonPropertyName("reference")]
    public string Reference { get; init; } = "";

    /// <summary>For the tables that are keyed by a number: levels, tiers, counts.</summary>
    internal int ReferenceAsNumber => int.Parse(Reference, CultureInfo.InvariantCulture);

    public override string ToString() => Reference;
}
