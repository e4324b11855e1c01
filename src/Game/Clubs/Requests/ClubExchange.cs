using System.Text.Json;

namespace Brindlex.Clubs;

/// <summary>
/// One kind of club request, with the reply events that end it. Those are heard on every reply, whatever it answers.
/// A request whose own reply holds none of them has failed, so that nobody waits for ever.
/// </summary>
sealed class ClubExchange(Action? connectionFailure)
{
    /// <summary>For each event that ends the request: whether its payload is of any use.</summary>
    readonly Dictionary<string, Func<NetworkDataEvent, bool>> endings = [];

    public ClubExchange On(string replyEvent, Action raise) => On(replyEvent, _ => raise());

    public ClubExchange On(string replyEvent, Action<NetworkDataEvent> raise)
    {
        NetworkManager.AddListener(replyEvent, raise);
        endings[replyEvent] = _ => true;
        return this;
    }

    public ClubExchange On<T>(string replyEvent, Action<T> raise)
        where T : class
    {
        NetworkManager.AddListener(
            replyEvent,
            data =>
            {
                if (data.ToObject<T>() is { } payload)
                    raise(payload);
            }
        );
        return EndsWith<T>(replyEvent);
    }

    /// <summary>An event that another exchange raises also ends this one.</summary>
    public ClubExchange EndsWith<T>(string replyEvent)
        where T : class
    {
        endings[replyEvent] = IsReadable<T>;
        return this;
    }

    public void Send(string name, object payload, Action? onNetworkFailure = null) =>
        new ServerRequest(name, payload).Ask(
            name + "Success",
            answer =>
            {
                if (!endings.Any(ending => answer.Event(ending.Key) is { } data && ending.Value(data)))
                    (onNetworkFailure ?? connectionFailure)?.Invoke();
            }
        );

    static bool IsReadable<T>(NetworkDataEvent data)
        where T : class
    {
        try
        {
            return data.ToObject<T>() != null;
        }
        catch (JsonException)
        {
            // NetworkEventManager has already reported this payload, when the listener failed to read it.
            return false;
        }
    }
}
