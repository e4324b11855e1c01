/*
 * Turns a loosely typed dictionary into an AdInfo and fills the gaps: missing texts become empty,
 * a missing waterfall an empty dictionary.
 */
using System.Globalization;

namespace Brindlex.Services.Pravo;

/// <summary>An advertisement as a mediation service reports it: a dictionary of plain values.</summary>
public static class AdInfoExtensions
{
    extension(AdInfo)
    {
        public static AdInfo From(Dictionary<string, object?> values)
        {
            // Missing revenue becomes -1, which sets it apart from a reported 0. The invariant
            // culture reads the text "0.25" alike on every device; text that is no number throws.
            var revenue = Convert.ToDouble(values.GetValueOrDefault("revenue") ?? -1, CultureInfo.InvariantCulture);
            return new(
                Text("adUnitId"),
                Text("adFormat"),
                Text("networkName"),
                Text("networkPlacement"),
                Text("placement"),
                Text("creativeId"),
                revenue,
                Text("revenuePrecision")
            )
            {
                WaterfallInfo = values.AsDictionary("waterfallInfo") ?? [],
            };

            string Text(string key) => values.AsString(key) ?? "";
        }
    }
}
