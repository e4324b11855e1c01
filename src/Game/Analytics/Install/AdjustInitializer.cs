/*
 * Sets the user's parameters on the attribution service and then starts it, so they are in place
 * from the start. The last user id reported is kept for the run, and later updates with the same
 * id are skipped.
 */
namespace Brindlex.Analytics;

/// <summary>Starts the attribution service and tells it whose session this is.</summary>
static class AdjustInitializer
{
    sealed class State
    {
        public string UserId { get; set; } = "-1";
    }

    public static void Setup(string appToken, AttributionEnvironment environment, AttributionUserContext? userContext)
    {
        UpdateUserIdSessionParameters(userContext);
        Attribution.Sdk?.Start(appToken, environment);
    }

    public static void UpdateUserIdSessionParameters(AttributionUserContext? userContext)
    {
        var held = Lifetime.Run.Of<State>();
        // The id is held only once a service exists to take it. A user who is not authenticated
        // leaves the earlier parameters standing.
        if (
            userContext is not { Authenticated: true }
            || userContext.UserId == held.UserId
            || Attribution.Sdk is not { } sdk
        )
            return;
        held.UserId = userContext.UserId ?? "";
        foreach (var parameters in new[] { sdk.SessionCallbackParameters, sdk.SessionPartnerParameters })
        {
            // Drops whatever else was set there, not just the earlier user's values.
            parameters.Clear();
            parameters["user_id"] = held.UserId;
            parameters["user_name"] = userContext.UserName ?? "";
            parameters["fb_id"] = userContext.FacebookId ?? "";
        }
    }
}
