using Brindlex.Protocol.Common;
using ProtoApp = Brindlex.Protocol.Cormet.App.Types;

namespace Brindlex.Analytics;

/// <summary>What the analytics client is started with. A track without an endpoint keeps its events to itself.</summary>
public sealed record CormetOptions
{
    /// <summary>Production or staging; any other stops the start.</summary>
    public required ProtoApp.EnvironmentName EnvironmentName { get; init; }
    public required ProtoApp.GameName GameName { get; init; }
    public string? JsonCormetEndpoint { get; init; }
    public string? JsonCormetApiKey { get; init; }
    public string? ProtoCormetEndpoint { get; init; }
    public string? ProtoCormetApiKey { get; init; }
    public VornLogger.LogLevel LogLevel { get; init; } = VornLogger.LogLevel.Warning;

    /// <summary>With none, what an earlier run has chosen holds.</summary>
    public AutomaticEventConfig? AutomaticEventConfig { get; init; }

    /// <summary>How many seconds uploads wait for the attribution id, in place of 15.</summary>
    public float? ThirdPartyFetchTimeout { get; init; }

    /// <summary>Without any, the typed track takes simple events only.</summary>
    public IReadOnlyList<IDescriptorMapping> SchemaIds { get; init; } = [];
    public CormetTime Time { get; init; } = new();

    /// <summary>Told when the attribution id has been fetched.</summary>
    public Action? OnCormetInitialized { get; init; }
    public Action<Guid>? OnSessionIdChanged { get; init; }

    /// <summary>Makes the custom context of a record from the typed user context, for events sent on both tracks.</summary>
    public Func<AnyVorn, IReadOnlyDictionary<string, object?>>? AutoGenerateLegacyContext { get; init; }
}
