namespace Brindlex.Server;

/// <summary>The server's log. Whoever sends nonsense causes as many lines as they like, so each hour has room for so many only.</summary>
sealed class Complaints(ServerOptions options)
{
    const int MostInAnHour = 200;

    readonly Lock writing = new();
    (DateOnly Day, int Hour) current;
    int count;

    public void Write(string line)
    {
        lock (writing)
        {
            var now = options.Clock.GetUtcNow().UtcDateTime;
            var hour = (DateOnly.FromDateTime(now), now.Hour);
            count = hour == current ? count + 1 : 1;
            current = hour;
            if (count > MostInAnHour)
                return;
        }
        options.Log(line);
    }
}
