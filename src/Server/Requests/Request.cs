namespace Brindlex.Server;

/// <summary>
/// A request of a known player and, if it came over <see cref="EventChannel"/>, the events that answer it.
/// </summary>
sealed class Request(Db db, long account, Payload payload, HttpContext http)
{
    bool carriesCommands;

    public Db Db => db;
    public long Account => account;
    public Payload Payload => payload;
    public HttpContext Http => http;
    public PlayerCopy Copy => new(db, account);
    public List<object> Events { get; } = [];

    public static object Event(string name, object? content) => new { @event = name, payload = content ?? new { } };

    public void Reply(string name, object? content = null) => Events.Add(Event(name, content));

    /// <summary>
    /// Adds all commands that wait for the player, since the game skips for ever an id below one that it has applied. The
    /// channel does this last for a request that queued one; a handler calls it to have them earlier or regardless.
    /// </summary>
    public void ReplyWithCommands()
    {
        if (carriesCommands)
            return;
        var commands = Commands.Waiting(db, account);
        carriesCommands = commands.Count > 0;
        if (carriesCommands)
            Reply(Commands.EventName, commands);
    }
}
