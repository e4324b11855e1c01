using Brindlex.Core;

namespace Brindlex.Fixtures;

/// <summary>
/// Holds the game at every request until its answer is there. So nothing times out however slow the machine is,
/// and requests reach the server in the order in which they were made.
/// </summary>
public sealed class ServerWait : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    public ServerWait() => WebTransfer.Started += Await;

    /// <summary>Switch it off while the server is made slow or silent: time must pass for the game to give up.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>The end of the one address that is not waited for, where only that route is slow or silent.</summary>
    public string? Except { get; set; }

    public void Dispose() => WebTransfer.Started -= Await;

    void Await(WebTransfer transfer)
    {
        if (Except != null && transfer.Url.EndsWith(Except, StringComparison.Ordinal))
            return;
        if (Enabled && !transfer.Finished.Wait(Patience))
            throw new TimeoutException("The server never answered.");
    }
}
