/*
 * Polls for the attribution id once per period and hands it to one callback, then stops. Without a
 * callback from Initialize it never asks. The controllers read ValidAdjustIdPresent to decide
 * whether uploads may start.
 */
namespace Brindlex.Analytics;

/// <summary>Asks the attribution service for the installation's id until it has one. Without a service it delivers an empty one.</summary>
public sealed class AdjustFetcher : SingletonBehaviour<AdjustFetcher>
{
    Action<string>? onDataFetched;
    float timeSinceLastFetch;

    public static bool ValidAdjustIdPresent => !string.IsNullOrEmpty(Instance.FetchedAdjustId);

    public float FetchPeriod { get; private set; }
    public string? FetchedAdjustId { get; private set; }

    public static string? GetAdjustData()
    {
        // Empty means there is no service and ends the polling; null means not yet and keeps it
        // going. An empty id is not valid, so uploads still wait out their timeout.
        if (Attribution.Sdk is not { } sdk)
            return "";
        return string.IsNullOrWhiteSpace(sdk.Adid) ? null : sdk.Adid;
    }

    public void Initialize(float fetchPeriod = 1, Action<string>? onDataFetched = null)
    {
        FetchPeriod = fetchPeriod;
        this.onDataFetched = onDataFetched;
    }

    protected override void Update()
    {
        if (onDataFetched is not { } deliver)
            return;
        if (timeSinceLastFetch > FetchPeriod)
        {
            timeSinceLastFetch = 0;
            if (GetAdjustData() is { } id)
            {
                FetchedAdjustId = id;
                // Cleared before the call, so that the callback may itself start a new fetch.
                onDataFetched = null;
                deliver(id);
            }
        }
        timeSinceLastFetch += World.Delta;
    }
}
