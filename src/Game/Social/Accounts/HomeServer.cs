namespace Brindlex.Social;

/// <summary>
/// Which server the game on this device is played on. Another one knows neither the account nor its clubs and boards, so the
/// game is not played there.
/// </summary>
public static class HomeServer
{
    const string Preference = "auth_server";

    /// <summary>The address that the player has given; empty for the server inside the program, whose port changes.</summary>
    public static string Here { get; set; } = "";

    public static string Address => Preferences.GetText(Preference, otherwise: Guess());
    public static bool IsHere => Address == Here;

    /// <summary>Where the program keeps the records of its own server.</summary>
    public static string OwnRecords => DataFolder.File("server.sqlite");

    public static void Remember() => Preferences.Set(Preference, Here);

    // Earlier versions did not note it. They made this file only where the game was played on the program's own server.
    static string Guess() => File.Exists(OwnRecords) ? "" : Here;
}
