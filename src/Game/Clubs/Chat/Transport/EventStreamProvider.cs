/*
 * Holds a long HTTP response open and passes its events on as messages. Connect starts KeepOpen in
 * the background, which calls Listen again after each pause until the answer is ConnectionRefused
 * or the line is cancelled. Each Connect makes its own cancellation source, whose token goes with
 * the loop and its reports, so a former loop falls silent when a new one starts.
 */
using System.Net.ServerSentEvents;
using System.Threading.Tasks;

namespace Brindlex.Clubs;

/// <summary>
/// The live channel as server-sent events. The pass opens the one topic for which it was handed out, so subscribing
/// takes no request. A line that breaks is opened again until the server refuses the pass.
/// </summary>
sealed class EventStreamProvider(Action<string> statusChanged, Action<string> messageReceived) : IAWSIoTCoreProvider
{
    static readonly TimeSpan PauseBeforeReconnecting = TimeSpan.FromSeconds(3);
    static readonly HttpClient client = new(new SocketsHttpHandler { UseCookies = false });

    CancellationTokenSource? line;

    public void Connect(string cognitoIdentityPoolId, string iotEndpoint, string clientId)
    {
        line?.Cancel();
        line = new();
        var address = iotEndpoint.StartsWith("http://", StringComparison.Ordinal)
            ? iotEndpoint
            : "https://" + iotEndpoint;
        // Copied to a local, so that the loop keeps the token of its own run when the field is
        // replaced.
        var closed = line.Token;
        statusChanged(nameof(AWSIoTMQTTStatus.Connecting));
        Task.Run(() => KeepOpen(address, cognitoIdentityPoolId, closed));
    }

    public void Subscribe(string topicName) { }

    public void Unsubscribe(string topicName) { }

    public void Disconnect()
    {
        if (line == null)
            return;
        line.Cancel();
        line = null;
        // Called directly, because Post would drop it now that the token is cancelled.
        statusChanged(nameof(AWSIoTMQTTStatus.Disconnected));
    }

    async Task KeepOpen(string address, string pass, CancellationToken closed)
    {
        while (!closed.IsCancellationRequested)
        {
            var end = await Listen(address, pass, closed).ConfigureAwait(false);
            Post(statusChanged, end.ToString(), closed);
            if (end == AWSIoTMQTTStatus.ConnectionRefused)
                return;
            // Cancelling during the pause ends it without an exception; Post then drops the report
            // and the loop condition ends the loop.
            await Task.Delay(PauseBeforeReconnecting, closed).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            Post(statusChanged, nameof(AWSIoTMQTTStatus.Reconnecting), closed);
        }
    }

    /// <summary>Gives the reason why it ended.</summary>
    async Task<AWSIoTMQTTStatus> Listen(string address, string pass, CancellationToken closed)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, address);
            request.Headers.Authorization = new("Bearer", pass);
            // Returns at the headers, since the body goes on for as long as the line is open. The
            // client's timeout covers only the wait up to that point.
            using var reply = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, closed);
            // Each status outside 200 to 299 counts as a refusal, so a 503 ends the loop just as a
            // 401 does.
            if (!reply.IsSuccessStatusCode)
                return AWSIoTMQTTStatus.ConnectionRefused;

            Post(statusChanged, nameof(AWSIoTMQTTStatus.Connected), closed);
            var events = SseParser.Create(await reply.Content.ReadAsStreamAsync(closed));
            await foreach (var item in events.EnumerateAsync(closed))
                Post(messageReceived, item.Data, closed);
            return AWSIoTMQTTStatus.ConnectionLost;
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException)
        {
            // Cancellation lands here too, but Post then keeps the status from being reported.
            return AWSIoTMQTTStatus.ConnectionError;
        }
        catch (FormatException)
        {
            // An address that cannot be parsed throws a kind of FormatException. Another try would
            // end the same way, so it counts as refused.
            return AWSIoTMQTTStatus.ConnectionRefused;
        }
    }

    static void Post(Action<string> report, string text, CancellationToken closed)
    {
        if (closed.IsCancellationRequested)
            return;
        World.Post(() =>
        {
            // Checked again, since the line may have been closed between the posting and the run.
            if (!closed.IsCancellationRequested)
                report(text);
        });
    }
}
