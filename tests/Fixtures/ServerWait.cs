using System.Collections.Concurrent;
using Brindlex.Core;

namespace Brindlex.Fixtures;

/// <summary>Holds the game's time while a server owes an answer, so that nothing times out however slow the machine is.</summary>
public sealed class ServerWait : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    readonly ConcurrentQueue<WebTransfer> transfers = [];

    public ServerWait() => WebTransfer.Started += transfers.Enqueue;

    /// <summary>Switch it off while the server is made slow or silent: time must pass for the game to give up.</summary>
    public bool Enabled { get; set; } = true;

    public void ForAllAnswers()
    {
        while (transfers.TryDequeue(out var transfer))
            if (Enabled && !transfer.Finished.Wait(Patience)) throw new TimeoutException("The server never answered.");
    }

    public void Dispose() => WebTransfer.Started -= transfers.Enqueue;
}
