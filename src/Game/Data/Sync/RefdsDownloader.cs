using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Asks the reference-data service for the checksum of the player's document, and for the document when that has changed.</summary>
public static class RefdsDownloader
{
    public const string DEPOT_URL = "/refds/depots";
    public const string CHECKSUM_URL = "/refds/depots/checksum";
    public const string CHECKSUM_KEY = "refdata_checksum";

    sealed record ChecksumResponse([property: JsonPropertyName("checksum")] string? Checksum);

    /// <summary>What the service picked the variants of the last download by.</summary>
    public static Dictionary<string, string> AltCriteria { get; private set; } = [];

    /// <param name="save">Takes a downloaded document and says whether it kept it. Only then is its checksum remembered.</param>
    public static void GetData(
        Dictionary<string, string> abTestAssignments,
        Dictionary<string, string> previousAbTestAssignments,
        List<string> depotReferences,
        Func<string, bool> save,
        Action<RequestResult> onComplete
    )
    {
        AltCriteria = new() { ["version"] = BuildSettings.Version, ["platform"] = Device.UserAgent };
        foreach (var (test, variant) in abTestAssignments)
            AltCriteria.Add(test, variant);
        LogTestAssignments(abTestAssignments, previousAbTestAssignments);

        var body = new Dictionary<string, object?>
        {
            ["depots"] = depotReferences,
            ["alt_value_criteria"] = AltCriteria,
        };
        Post(
            CHECKSUM_URL,
            body,
            answer =>
            {
                var checksum = ReadChecksum(answer);
                if (checksum.Length > 0 && checksum == ZPlayerPrefs.GetString(CHECKSUM_KEY))
                {
                    onComplete(RequestResult.Success);
                    return;
                }
                Post(
                    DEPOT_URL,
                    body,
                    document =>
                    {
                        var saved = document != null && save(document);
                        if (saved)
                            ZPlayerPrefs.SetString(CHECKSUM_KEY, checksum);
                        onComplete(saved ? RequestResult.Success : RequestResult.Failure);
                    }
                );
            }
        );
    }

    public static void LogTestAssignments(Dictionary<string, string> current, Dictionary<string, string> previous) =>
        BrindlexLogger.ABTestChoices(previous, current);

    /// <summary>Calls back with the reply's text, or with null when the call failed.</summary>
    static void Post(string path, Dictionary<string, object?> body, Action<string?> done) =>
        WebController.PostPlatformDirect(
            new WebRequest(path, (reply, _) => done(reply.Success ? reply.ResponseText : null)) { Parameters = body }
        );

    /// <summary>Empty when there is none, which makes this update and the next one download the document.</summary>
    static string ReadChecksum(string? answer)
    {
        try
        {
            return Json.Read<ChecksumResponse>(answer ?? "null")?.Checksum ?? "";
        }
        catch (JsonException error)
        {
            Log.Warning($"The checksum of the reference data cannot be read: {error.Message}");
            return "";
        }
    }
}
