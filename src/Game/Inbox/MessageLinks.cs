namespace Brindlex.Inbox;

public static class MessageLinks
{
    /// <summary>A message may lead to a web page and to nothing else: the system's opener can also start programs.</summary>
    public static void Open(string? address)
    {
        // A page of our own server, whose address can change between starts.
        if (address is ['/', ..])
            address = Settings.URLFor(address);
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "http" or "https")
            World.OpenLink(address);
        else
            Log.Warning($"A message's link was not opened: \"{address}\"");
    }
}
