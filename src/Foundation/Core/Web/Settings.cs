namespace Brindlex.Core;

/// <summary>What every request to the game server needs.</summary>
public static class Settings
{
    sealed class State
    {
        public string? AuthToken { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>The server's base address, without a trailing "/".</summary>
    public static string Endpoint { get; set; } = "";

    /// <summary>The signed-in player's token; none before sign-in.</summary>
    public static string? AuthToken
    {
        get => Held.AuthToken;
        set => Held.AuthToken = value;
    }

    public static bool HasToken => !string.IsNullOrEmpty(AuthToken);

    public static string URLFor(string path) => Endpoint + path;
}
