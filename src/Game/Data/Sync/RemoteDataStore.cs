using System.Collections;
using System.Text.Json;
using System.Threading.Tasks;

namespace Brindlex.Data;

/// <summary>
/// Keeps the player's records in step with the server's copy. One step uploads the changed rows when there are any,
/// and otherwise asks for the server's copy, which is held until a safe moment comes to apply it.
/// </summary>
public static partial class RemoteDataStore
{
    public const string LastSyncKey = "last_sync";
    public const string SyncTokenKey = "sync_token";
    const string AwaitsRestoreKey = "awaits_restore";

    /// <summary>A request under way. For an upload, the JSON of each row as it was sent, by GUID.</summary>
    sealed class Request
    {
        public Dictionary<string, string> SentRows { get; } = [];
    }

    sealed class State
    {
        public List<Request> UnderWay { get; } = [];
        public Request? Awaited { get; set; }
        public Action<RequestResult>? Caller { get; set; }
        public string PreviousSyncToken { get; set; } = "";
        public bool PausedUpload { get; set; }
        public RemoteDataPayload? DownloadData { get; set; }
        public bool Conflict { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Raised when the server's copy was last written by another device.</summary>
    public static event Action? RemoteDataConflictOccurred;

    /// <summary>The player has to choose between this device's data and the server's.</summary>
    public static bool Conflict => Held.Conflict;

    /// <summary>While this holds, only a forced upload is sent; other requests are ignored and never answered.</summary>
    public static bool Syncing => Held.Awaited != null;

    /// <summary>This device had the account's data and lost it, with a damaged or deleted file. The server's copy is to take its place.</summary>
    public static bool AwaitsRestore => Preferences.Has(AwaitsRestoreKey);

    static string LastSync => Preferences.GetText(LastSyncKey);

    /// <summary>At the start of a run: notices lost data, and listens for the server's replies.</summary>
    public static void Initialize()
    {
        if (!LastSync.IsEmpty() && !UserDataStore.Exists(SyncTokenKey))
            BeginRestore();
        Database.OnTransactionAborted = Reload;
        NetworkManager.AddListenerOnce("UploadedRemoteData", HandleUploadedRemoteData);
        NetworkManager.AddListenerOnce("RemoteDataConflict", HandleRemoteDataConflict);
        NetworkManager.AddListenerOnce("DownloadedRemoteData", HandleDownloadedRemoteData);
        NetworkManager.AddListenerOnce("RemoteDataUpToDate", HandleRemoteDataUpToDate);
        PlayerTournamentParticipationStore.Listen();
    }

    public static void EndRestore()
    {
        if (AwaitsRestore)
            Preferences.Delete(AwaitsRestoreKey);
    }

    static void BeginRestore()
    {
        Preferences.Set(AwaitsRestoreKey, 1);
        // With the old LastSync, the server would accept the new, empty database as the player's latest data.
        Preferences.Delete(LastSyncKey);
    }

    /// <summary>For a new account, which has no copy yet: the next upload sends every row.</summary>
    public static void StartAnew()
    {
        Preferences.Delete(LastSyncKey);
        foreach (var table in SyncedTable.All)
            table.MarkChanged();
    }

    public static void PauseAutoUpload() => Held.PausedUpload = true;

    public static void ResumeAutoUpload() => Held.PausedUpload = false;

    /// <summary>Makes the next download ask for everything.</summary>
    public static void InvalidateLocalInventory() => Preferences.Set(LastSyncKey, "0");

    public static void SyncData(Action<RequestResult>? callback, float timeoutSeconds)
    {
        if (HaveUnsyncedData())
            UploadData(false, callback, timeoutSeconds);
        else
            DownloadData(callback, timeoutSeconds);
    }

    public static bool HaveUnsyncedData() => SyncedTable.All.Any(table => table.HasChanges);

    /// <summary>Calls nobody back while uploads are paused, or, unless forced, while another request is under way.</summary>
    /// <param name="force">Sends every row, to take the place of the server's copy.</param>
    public static void UploadData(bool force, Action<RequestResult>? callback, float timeoutSeconds)
    {
        if (Held.PausedUpload || Syncing && !force)
            return;
        var payload = new RemoteDataPayload { LastSync = LastSync, Force = force };
        var rows = Collect(force, payload);
        var request = StartSyncing(callback);
        if (rows.IsEmpty() || !Settings.HasToken)
        {
            FinishSyncing(rows.IsEmpty() ? RequestResult.Success : RequestResult.Failure);
            return;
        }

        var token = RenewSyncToken(force);
        payload.PlayerData = [.. payload.PlayerData ?? [], token];
        rows.Add(token);
        foreach (var row in rows)
            request.SentRows[row.Guid!] = Json.Write(row);

        // Stored first, so that the server never holds rows that a crash could still lose on this device.
        Send(request, "UploadRemoteData", payload, timeoutSeconds, Database.WhenStored());
        BrindlexLogger.UploadRemoteDataRequest(LastSync);
    }

    /// <summary>
    /// For what others will see beside the player's level: uploads what has changed, after the request under way if there is
    /// one. Goes on however that ends.
    /// </summary>
    public static IEnumerator UploadFirst(float timeoutSeconds)
    {
        yield return Wait.Until(() => !Syncing);
        UploadData(false, null, timeoutSeconds);
        yield return Wait.Until(() => !Syncing);
    }

    /// <summary>Calls nobody back while another request is under way.</summary>
    public static void DownloadData(Action<RequestResult>? callback, float timeoutSeconds)
    {
        if (Syncing)
            return;
        var request = StartSyncing(callback);
        if (!Settings.HasToken)
        {
            FinishSyncing(RequestResult.Failure);
            return;
        }
        Send(request, "DownloadRemoteData", new { last_sync = LastSync }, timeoutSeconds);
        BrindlexLogger.DownloadRemoteDataRequest(LastSync);
    }

    /// <summary>Gives a GUID to the rows that lack one, saves those, and returns them.</summary>
    public static List<T> SetGuids<T>(List<T> rows)
        where T : RemoteData
    {
        var named = rows.Filter(row => row.SetGuid());
        if (named.Count > 0)
            Database.SaveAll(named);
        return named;
    }

    static List<RemoteData> Collect(bool all, RemoteDataPayload payload) =>
        SyncedTable.All.Map(table => table.Collect(all, payload)).Flatten();

    /// <summary>The server keeps the newest token it got, which tells this device whether a copy is its own.</summary>
    static UserData RenewSyncToken(bool force)
    {
        Held.PreviousSyncToken = UserDataStore.Exists(SyncTokenKey) ? UserDataStore.GetString(SyncTokenKey) : "";

        // An unanswered upload may or may not have arrived. Its token stays, so that the copy is recognised either way;
        // unless forced, the server accepts only one of the two.
        var unanswered =
            Database.CountWhere<UserData>(["reference", "sync_status"], [SyncTokenKey, SyncStatus.Synced], ["=", "!="])
            > 0;
        if (force || !unanswered)
            UserDataStore.Set(SyncTokenKey, Guid.NewGuid().ToString());
        return UserDataStore.GetData(SyncTokenKey);
    }

    static Request StartSyncing(Action<RequestResult>? onResult)
    {
        Held.Caller = onResult;
        return Held.Awaited = new Request();
    }

    static void Send(Request request, string name, object payload, float timeoutSeconds, Task<bool>? stored = null)
    {
        // The reply's events are dispatched before this. If the request is still awaited, none of them answered it.
        void Ended(RequestResult result)
        {
            Held.UnderWay.Remove(request);
            if (Held.Awaited == request)
                FinishSyncing(result);
        }

        Held.UnderWay.Add(request);
        NetworkManager.SendObject(
            name,
            payload,
            _ => Ended(RequestResult.Failure),
            _ => Ended(RequestResult.Failure),
            () => Ended(RequestResult.Timeout),
            timeoutSeconds,
            stored
        );
    }

    static void FinishSyncing(RequestResult result)
    {
        var waiting = Held.Caller;
        Held.Awaited = null;
        Held.Caller = null;
        waiting.SafeInvoke(result);
    }

    static void HandleUploadedRemoteData(NetworkDataEvent reply)
    {
        if (Held.UnderWay.IsEmpty())
            return;
        var response = reply.JsonPayload ?? throw new InvalidValueException("The upload's reply is empty.");
        foreach (var table in SyncedTable.All)
        {
            if (!response.TryGetProperty(table.Key, out var list) || list.ValueKind != JsonValueKind.Array)
                continue;
            var accepted = new HashSet<string?>(list.EnumerateArray().Map(guid => guid.GetString()));
            if (accepted.Count > 0)
                table.MarkSynced(row => accepted.Contains(row.Guid) && IsAsSent(row));
        }
        Preferences.Set(LastSyncKey, response.SafeGetString(LastSyncKey, ""));
        Held.DownloadData = null;
        Held.Conflict = false;
        BrindlexLogger.HandleUploadedRemoteData(LastSync);
        FinishSyncing(RequestResult.Success);
    }

    /// <summary>A row that has changed since it was sent must travel again. A reply does not say which upload it answers.</summary>
    static bool IsAsSent(RemoteData row)
    {
        var sent = Held.UnderWay.Map(request => request.SentRows.GetValueOrDefault(row.Guid ?? "")).RemoveNull();
        var now = Json.Write(row);
        return sent.Count > 0 && sent.All(json => json == now);
    }

    static void HandleDownloadedRemoteData(NetworkDataEvent reply)
    {
        if (Held.UnderWay.IsEmpty())
            return;
        Held.DownloadData = reply.ToObject<RemoteDataPayload>();
        BrindlexLogger.HandleDownloadedRemoteData(LastSync);
        FinishSyncing(RequestResult.Success);
    }

    static void HandleRemoteDataUpToDate(NetworkDataEvent reply)
    {
        if (Held.UnderWay.IsEmpty())
            return;
        BrindlexLogger.HandleRemoteDataUpToDate(LastSync);
        FinishSyncing(RequestResult.Success);
    }

    static void HandleRemoteDataConflict(NetworkDataEvent reply)
    {
        if (Held.UnderWay.IsEmpty())
            return;
        Held.DownloadData = reply.ToObject<RemoteDataPayload>();
        var ownCopy = DownloadedSyncToken == Held.PreviousSyncToken;
        BrindlexLogger.HandleRemoteDataConflict(LastSync, ownCopy);
        if (ownCopy)
        {
            // It is older than what the device has, and must not be applied should the forced upload fail.
            Held.DownloadData = null;
            UploadData(true, Held.Caller, 10);
            return;
        }
        // A device that has never uploaded, or has lost its data, takes the server's copy without a conflict.
        if (!Held.PreviousSyncToken.IsEmpty() && !AwaitsRestore)
            Held.Conflict = true;
        FinishSyncing(RequestResult.Success);
        RemoteDataConflictOccurred?.Invoke();
    }
}
