/*
 * Keeps the application, device, user and connection state from which Cormet builds each typed
 * envelope. CormetAnalytics updates it in place, and Cormet clones its messages before use.
 */
using Proto = Brindlex.Protocol.Cormet;

namespace Brindlex.Analytics;

/// <summary>What is copied into every event of the typed track.</summary>
public sealed class ProtoEventContext(Proto.App app, Proto.Device device)
{
    public Proto.App App => app;
    public Proto.Device Device => device;
    public Proto.ThirdParty? ThirdParty { get; set; }

    /// <summary>
    /// State must exist from the start, because CormetAnalytics.Route writes into it without a null
    /// check.
    /// </summary>
    public Proto.User User { get; } =
        new()
        {
            Id = "",
            State = new()
            {
                Level = new(),
                Xp = new(),
                SoftCurrency = new(),
                HardCurrency = new(),
                Lives = new(),
            },
        };

    public bool IsOnline { get; set; }

    /// <inheritdoc cref="RuntimeContext.IsOnlineFlagSet"/>
    public bool IsOnlineFlagSet { get; set; }
}
