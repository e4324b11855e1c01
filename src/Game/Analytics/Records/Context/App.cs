/*
 * Describes the running game inside each record: its version, name, environment and analytics
 * reference.
 */
namespace Brindlex.Analytics;

public sealed record App(App.GameName Name, App.EnvironmentName Environment, string Version, string? AnalyticsReference)
    : IRecordPart
{
    public enum GameName
    {
        Brindlex = 15,
    }

    public enum EnvironmentName
    {
        Production,
        Staging,
        Sandbox,
        Preprod,
        Design,
        Development,
    }

    /// <summary>
    /// The lower-cased member names are written, not their numbers: Preprod becomes "preprod".
    /// Renaming a member therefore changes the record.
    /// </summary>
    void IRecordPart.Write(RecordWriter writer) =>
        writer
            .Always("version", Version)
            .Always("name", Name.ToString().ToLowerInvariant())
            .Always("environment", Environment.ToString().ToLowerInvariant())
            .Always("analytics_reference", AnalyticsReference);
}
