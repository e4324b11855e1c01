namespace Brindlex.Server;

/// <summary>The server's log. Whoever sends nonsense causes as many lines as they like, so each hour has room for so many only.</summary>
sealed class LimitedLog(ServerOptions options)
{
    const int MostInAnHour = 200;

    readonly Lock counting = new();
    long currentHour;
    int count;

    public void Write(string line)
    {
        lock (counting)
        {
            var hour = options.Clock.GetUtcNow().Ticks / TimeSpan.TicksPerHour;
            count = hour == currentHour ? count + 1 : 1;
            currentHour = hour;
            if (count > MostInAnHour + 1)
                return;
            if (count > MostInAnHour)
                line = "There is too much to log. The rest of this hour is left out.";
        }
        options.Log(line);
    }
}
