/*
 * Reports the technical traffic of the game: content and reference data downloads, synchronisation
 * with the server, command batches, lost server time and failed requests. Nearly all of it goes
 * through SendApplication with types that CormetEventConverter lists one by one, so a new type has
 * to be added there as well. FailedApiRequest takes another way and hands a finished record
 * directly to the analytics library.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

// Downloads, synchronisation and the server's time.
public static partial class BrindlexLogger
{
    public static void ContentDownloadStart(string name, string identifier) =>
        SendApplication("content_download_start", ("name", name), ("identifier", identifier));

    /// <summary>
    /// Name and identifier are the same fields as in the start event, which lets the two be paired.
    /// Success is sent as a bool and not as text.
    /// </summary>
    public static void ContentDownloadEnd(string name, string identifier, bool success) =>
        SendApplication("content_download_end", ("name", name), ("identifier", identifier), ("success", success));

    public static void AssetBundleDownloadStart() => SendApplication("asset_bundle_download_start");

    public static void AssetBundleDownloadSkipped() => SendApplication("asset_bundle_download_skipped");

    public static void AssetBundleDownloadComplete() => SendApplication("asset_bundle_download_complete");

    public static void FailedBulkUpdate() => SendApplication("failed_bulk_update");

    public static void RefdataDownloadStart() => SendApplication("ref_data_download_start");

    public static void RefdataDownloadEnd() => SendApplication("ref_data_download_end");

    public static void RefdataDownloadSkipped() => SendApplication("ref_data_download_skipped");

    public static void ServerTimeLost() => SendApplication("server_time_lose");

    public static void ServerTimeRegained() => SendApplication("server_time_regained");

    /// <summary>
    /// The six synchronisation steps differ only in the ending of their type; the time of the last
    /// sync is passed on as the caller wrote it, null included.
    /// </summary>
    public static void UploadRemoteDataRequest(string? lastSync) => SendSync("upload_request", lastSync);

    public static void DownloadRemoteDataRequest(string? lastSync) => SendSync("download_request", lastSync);

    public static void HandleUploadedRemoteData(string? lastSync) => SendSync("upload_handled", lastSync);

    public static void HandleDownloadedRemoteData(string? lastSync) => SendSync("download_handled", lastSync);

    public static void DownloadedRemoteDataApplied(string? lastSync) => SendSync("download_applied", lastSync);

    public static void HandleRemoteDataUpToDate(string? lastSync) => SendSync("uptodate_handled", lastSync);

    /// <summary>
    /// Puts remote_data_ before the step, so upload_request becomes remote_data_upload_request.
    /// Searching for a full type name therefore finds the converter's table but not the caller.
    /// </summary>
    static void SendSync(string step, string? lastSync) =>
        SendApplication("remote_data_" + step, ("receive_type", lastSync));

    /// <summary>
    /// Does not use SendSync because it needs a second field: type tells whether the local data was
    /// forced up or the player has to choose.
    /// </summary>
    public static void HandleRemoteDataConflict(string? lastSync, bool forceUploaded) =>
        SendApplication(
            "remote_data_conflict_handled",
            ("receive_type", lastSync),
            ("type", forceUploaded ? "force_uploaded" : "conflict_requires_user_resolution")
        );

    /// <summary>
    /// Uses general field names: amount is the number of commands in the batch, and tier is the id
    /// of the last one.
    /// </summary>
    public static void ProcessedCommandBatch(int commands, int lastCommandId) =>
        SendApplication("command_processed_batch", ("amount", commands), ("tier", lastCommandId));

    /// <summary>A record of the library's own, which no converter has to know.</summary>
    public static void FailedApiRequest((string Name, object? Value)[] fields) =>
        Safely(() =>
        {
            // Built as the library's GenericEvent, so neither of the converter's tables is
            // consulted and the fields keep the names the caller gave them.
            var record = new GenericEvent("client_metric", "http_request");
            foreach (var (name, value) in fields)
                record.AddEventData(name, value);
            CormetAnalytics.Instance.Send(record);
        });

    /// <summary>
    /// Location holds the request's send type and its endpoint, separated by a space. Status may be
    /// null when there was none to report, and is then left to WhenSet.
    /// </summary>
    public static void FailedNetworkRequest(WebRequest request, string? status) =>
        Safely(() =>
            Event("application", "platform_request", ("location", $"{request.SendType} {request.EndpointUrl}"))
                .WhenSet("status", status)
                .Dispatch()
        );
}
