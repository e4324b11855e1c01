/*
 * Keeps one record per ad unit id, with the callbacks still owed and whether an advertisement is
 * loaded, and settles them as MaxAds reports events. Fetch callbacks pile up until the next load
 * result answers them together, while a show and an impression callback are held singly and taken
 * only while the unit is loaded. A callback is removed from its record before it is called, so it
 * runs once and may itself register the next. Nothing is locked here; MaxAds posts its events to
 * the main thread first.
 */
namespace Brindlex.Services.Pravo;

/// <summary>What the library still owes its callers, unit by unit. Events of units that were never registered are ignored.</summary>
sealed class CallbackManager
{
    sealed class Unit(AdPlacement placement)
    {
        public readonly AdPlacement Placement = placement;
        public bool Loaded;
        public Action<string, bool>? OnFetched;
        public Action<AdPlacementShowResult>? OnShown;
        public Action<ImpressionData>? OnImpression;
    }

    readonly Dictionary<string, Unit> units = [];

    public void AddAdPlacement(AdPlacement placement)
    {
        if (placement.GetAdUnitId() is not { } id)
        {
            Log.Error("Pravo: Tried to add a placement with a null ad unit ID, skipping it");
            return;
        }
        Log.Debug($"Adding adUnitId to provider: {id}, {placement.Name}");
        // The first placement with an id stays, and it is the one that later show results carry.
        if (!units.TryAdd(id, new Unit(placement)))
            Log.Error("Pravo: trying to add a placement with a duplicate ad unit ID, skipping it");
    }

    /// <summary>
    /// Adds to the callbacks already waiting, so two fetches made before one load result are both
    /// answered by it.
    /// </summary>
    public void AddFetchAdCallback(string id, Action<string, bool>? callback) => Find(id)?.OnFetched += callback;

    public void OnAdLoaded(string id)
    {
        Log.Debug($"Ad {id} loaded, invoking fetch actions.");
        // Set before the callbacks run, so that one which shows the advertisement at once finds
        // its show callback accepted.
        Find(id)?.Loaded = true;
        AnswerFetches(id, true);
    }

    public void OnAdFailedToLoad(AdType type, string id, string message)
    {
        Log.Error($"Ad unit {id} of type {type} failed to load, because: {message}");
        AnswerFetches(id, false);
    }

    /// <summary>
    /// Showing uses the advertisement up: new show callbacks are refused until the next load, but
    /// the one already held stays for the end of this show.
    /// </summary>
    public void OnAdShown(string id) => Find(id)?.Loaded = false;

    /// <summary>Only for a unit that is loaded.</summary>
    public void AddShowAdCallback(string id, Action<AdPlacementShowResult>? onShown)
    {
        if (Find(id) is { Loaded: true } unit)
            unit.OnShown = onShown;
    }

    /// <inheritdoc cref="AddShowAdCallback"/>
    public void AddImpressionTrackedCallback(string id, Action<ImpressionData>? onImpression)
    {
        if (Find(id) is { Loaded: true } unit)
            unit.OnImpression = onImpression;
    }

    /// <summary>Drops the callback of an earlier show that never ended; when forced, fails it first.</summary>
    public void ClearUnusedCallbacks(string id, bool forceInvokeCallback)
    {
        if (Find(id) is not { OnShown: not null } unit)
            return;
        Log.Warning(
            forceInvokeCallback ? $"Invoking the unused callback for ad unit {id}" : "Removing the unused callback"
        );
        if (forceInvokeCallback)
            InvokeOnShowCallback(id, AdResult.Failed);
        else
            unit.OnShown = null;
    }

    /// <summary>
    /// Does nothing when no callback waits. A rewarded video that has reported Finished with its
    /// reward therefore does not report Skipped as well when it closes.
    /// </summary>
    public void InvokeOnShowCallback(string id, AdResult result, string errorMessage = "")
    {
        if (Find(id) is not { OnShown: { } callback } unit)
            return;
        unit.OnShown = null;
        callback(new AdPlacementShowResult(result, unit.Placement, errorMessage));
    }

    public void OnAdFailedToPlay(AdType type, string id, string message)
    {
        Log.Error($"Ad unit {id} of type {type} failed to play, because: {message}");
        InvokeOnShowCallback(id, AdResult.Failed, message);
        Find(id)?.Loaded = false;
    }

    public void OnAdRevenuePaidEvent(string id, AdInfo ad)
    {
        if (Find(id) is not { OnImpression: { } callback } unit)
            return;
        unit.OnImpression = null;
        callback(new ImpressionData(ad));
    }

    void AnswerFetches(string id, bool loaded)
    {
        if (Find(id) is not { OnFetched: { } callbacks } unit)
            return;
        unit.OnFetched = null;
        callbacks(id, loaded);
    }

    Unit? Find(string id) => units.GetValueOrDefault(id);
}
