namespace Brindlex.Server;

/// <summary>A named request of a known player, and the events that answer it.</summary>
sealed class Request(Db db, long account, Payload payload)
{
    public Db Db => db;
    public long Account => account;
    public Payload Payload => payload;
    public PlayerCopy Copy => new(db, account);
    public List<object> Events { get; } = [];

    public void Reply(string name, object? content = null) =>
        Events.Add(new { @event = name, payload = content ?? new { } });
}
