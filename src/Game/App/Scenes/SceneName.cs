/*
 * Gives scenes shared string keys, so that UpdateEnforcer compares and loads the update screen by
 * the same constant.
 */
namespace Brindlex.App;

/// <summary>The scenes that <see cref="Launcher"/> registers.</summary>
public static class SceneName
{
    public const string Splash = "Splash",
        Game = "Game",
        Lobby = "Lobby",
        MegaBoard = "MegaBoard",
        ForceUpdate = "ForceUpdate",
        ForceRestart = "ForceRestart",
        OtherServer = "OtherServer";
}
