namespace Brindlex.Bench;

/// <summary>A player for whom every feature is open, and who can pay for all of them.</summary>
static class Veteran
{
    /// <summary>As the data folder of the real program.</summary>
    public static void SaveTo(string folder)
    {
        using var game = PlayedGame.Undisturbed(
            level: 22,
            user =>
            {
                user.GrantSoftCurrency(1_000_000_000);
                user.GrantHardCurrency(5_000);
            },
            at: DateTime.UtcNow
        );
        game.JoinGreenRoom();
        game.CopyDataTo(folder);
    }
}
