/*
 * Starts the analytics client from the build environment. InitializeCormet configures the shared
 * instance, and GetCormetEnvironment translates the environment's name into the protocol's.
 */
using Brindlex.Analytics;
using ProtoApp = Brindlex.Protocol.Cormet.App.Types;

namespace Brindlex.GameAnalytics;

static class CormetInitializer
{
    /// <summary>The game sends no typed events, and reports an installation itself.</summary>
    public static void InitializeCormet(BuildEnvironment environment)
    {
        // A repeated call changes nothing, even if it brings another environment.
        if (CormetAnalytics.Instance.Initialized)
            return;
        CormetAnalytics.Instance.Init(
            new()
            {
                EnvironmentName = GetCormetEnvironment(environment),
                GameName = ProtoApp.GameName.Brindlex,
                JsonCormetEndpoint = environment.CormetEndpoint,
                JsonCormetApiKey = environment.CormetApiKey,
                LogLevel = VornLogger.LogLevel.Warning,
                AutomaticEventConfig = new(enableInstallLogs: false),
            }
        );
    }

    /// <summary>
    /// Names are compared as text without regard to case, so "development" matches Development. A
    /// name that the protocol lacks also falls back to Development.
    /// </summary>
    public static ProtoApp.EnvironmentName GetCormetEnvironment(BuildEnvironment environment) =>
        Enum.GetValues<ProtoApp.EnvironmentName>()
            .FirstOrDefault(
                name => $"{name}".Equals($"{environment.Name}", StringComparison.OrdinalIgnoreCase),
                ProtoApp.EnvironmentName.Development
            );
}
