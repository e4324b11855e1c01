namespace Brindlex.Core;

/// <summary>What every request to the game server needs.</summary>
public static class Settings
{
    /// <summary>The server's base address, without a trailing "/".</summary>
    public static string Endpoint { get; set; } = "";

    /// <summary>The signed-in player's token; none before sign-in.</summary>
    public static string? AuthToken { get; set; }

    public static bool HasToken => !string.IsNullOrEmpty(AuthToken);

    public static string URLFor(string path) => Endpoint + path;
}
