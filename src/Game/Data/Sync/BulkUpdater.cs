namespace Brindlex.Data;

/// <summary>Brings the reference data and the player's data up to date side by side, and reports once on both.</summary>
public static class BulkUpdater
{
    sealed class State
    {
        /// <summary>Of the run in progress; null when there is none.</summary>
        public BulkUpdateResult? Results { get; set; }
        public Action<BulkUpdateResult>? OnComplete { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Forgets its listeners after each run.</summary>
    public static event Action<BulkUpdateResult>? OnComplete
    {
        add => Held.OnComplete += value;
        remove => Held.OnComplete -= value;
    }

    /// <summary>Starts a run, or joins the one in progress.</summary>
    /// <param name="timeout">Seconds, for each of the two requests.</param>
    public static void Update(
        AbTestData? abTestRefDataOverride,
        float timeout,
        Action<BulkUpdateResult>? callbackAction
    )
    {
        OnComplete += callbackAction;
        if (Held.Results != null)
            return;
        var run = Held.Results = [];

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

    /// <summary>Stops waiting for the reference data when the player's data has reported.</summary>
    public static void FlushCallbacksIfMostlyDone()
    {
        if (Held.Results == null || !Held.Results.ContainsKey(UpdateType.RemoteData))
            return;
        ReferenceDataUpdater.ClearCallbacks();
        UpdateComplete(Held.Results, UpdateType.ReferenceData, RequestResult.Timeout);
    }

    static void UpdateComplete(BulkUpdateResult run, UpdateType updateType, RequestResult result)
    {
        if (run != Held.Results)
            return;
        run[updateType] = result;
        if (run.Count < 2)
            return;
        Held.Results = null;
        ReferenceDataUpdater.ApplyPendingUpdate();
        var listeners = Held.OnComplete;
        Held.OnComplete = null;
        listeners.SafeInvoke(run);
    }
}
