namespace Brindlex.Data;

/// <summary>Brings the catalogue and the player's data up to date side by side, and reports once on both.</summary>
public static class BulkUpdater
{
    /// <summary>Of the run in progress; null when there is none.</summary>
    static BulkUpdateResult? results;

    /// <summary>Forgets its listeners after each run.</summary>
    public static event Action<BulkUpdateResult>? OnComplete;

    /// <summary>Starts a run, or joins the one in progress.</summary>
    /// <param name="timeout">Seconds, for each of the two requests.</param>
    public static void Update(
        AbTestData? abTestRefDataOverride,
        float timeout,
        Action<BulkUpdateResult>? callbackAction
    )
    {
        OnComplete += callbackAction;
        if (results != null)
            return;
        var run = results = [];

        try
        {
            ReferenceDataUpdater.Update(
                abTestRefDataOverride,
                result => UpdateComplete(run, UpdateType.ReferenceData, result),
                timeout
            );
        }
        catch (InvalidAccessException busy)
        {
            Log.Warning(busy.Message);
            UpdateComplete(run, UpdateType.ReferenceData, RequestResult.Failure);
        }

        RemoteDataStore.Load();
        RemoteDataStore.ResumeAutoUpload();
        if (RemoteDataStore.Syncing)
            UpdateComplete(run, UpdateType.RemoteData, RequestResult.Failure);
        else
            RemoteDataStore.SyncData(result => UpdateComplete(run, UpdateType.RemoteData, result), timeout);
        CommandStore.ListenForCommands();
    }

    /// <summary>Stops waiting for the catalogue when the player's data has reported.</summary>
    public static void FlushCallbacksIfMostlyDone()
    {
        if (results == null || !results.ContainsKey(UpdateType.RemoteData))
            return;
        ReferenceDataUpdater.ClearCallbacks();
        UpdateComplete(results, UpdateType.ReferenceData, RequestResult.Timeout);
    }

    internal static void Forget()
    {
        if (results != null)
            ReferenceDataUpdater.ClearCallbacks();
        results = null;
        OnComplete = null;
    }

    static void UpdateComplete(BulkUpdateResult run, UpdateType updateType, RequestResult result)
    {
        if (run != results)
            return;
        run[updateType] = result;
        if (run.Count < 2)
            return;
        results = null;
        ReferenceDataUpdater.ApplyPendingUpdate();
        var listeners = OnComplete;
        OnComplete = null;
        listeners.SafeInvoke(run);
    }
}
