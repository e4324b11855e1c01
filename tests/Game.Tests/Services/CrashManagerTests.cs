/*
 * Plays out the ways a match can be broken off and checks what the next start of the game makes of
 * it. Each case records a match with its costs, adds the marks of one ending and restarts.
 * CheckOnLobbyLoad then settles the match and returns the reason, and after a second restart it
 * must find nothing more to settle.
 */
using Brindlex.Data;
using Brindlex.Match;

namespace Brindlex.Game.Tests;

public sealed class CrashManagerTests
{
    /// <summary>
    /// A crash gives the costs back and keeps the streak. Pausing first counts as leaving and loses
    /// both, unless the prize was already granted, when the match was over. During an advertisement
    /// the costs come back but the streak is lost.
    /// </summary>
    [Theory]
    [InlineData("crash", "is_refund", 1)]
    [InlineData("walk away", null, 0)]
    [InlineData("quit from the results", null, 1)]
    [InlineData("advertisement", "is_refund", 0)]
    [InlineData("prize", "prize_given", 1)]
    [InlineData("limit", "limit_exceeded", 1)]
    public void AnUnfinishedMatchIsSettledOnce(string ending, string? reason, int streakAfter)
    {
        using var game = new TestGame();
        // The streak starts at 1, so afterwards 1 means kept and 0 means lost.
        game.User.UpdateWinStreak(true);
        CrashManager.RecordInGame(true);
        CrashManager.RecordCharge(new GameCost(500, "soft_currency"));
        CrashManager.RecordHardCurrencySpent(20);
        CrashManager.ResetWinStreakIfInterrupted(true, isWinStreakStage: false);
        if (ending is "walk away" or "quit from the results" or "advertisement")
            CrashManager.RecordPlayerPaused();
        if (ending is "advertisement")
            CrashManager.RecordInBetweenAdStateIfInGame(true);
        if (ending is "quit from the results" or "prize")
            CrashManager.RecordGamePrizeGranted();
        // Puts the count of earlier refunds past the limit, so this crash is recognised but not
        // paid back.
        if (ending is "limit")
            UserDataStore.Set("crashes_refunded", 1000);

        game.Restart();
        Assert.Equal(reason, CrashManager.CheckOnLobbyLoad());
        game.Restart();
        Assert.Null(CrashManager.CheckOnLobbyLoad());

        // The costs were only recorded and never taken from the new player, who owns nothing. A
        // refund therefore shows up as the whole balance, 500 and 20.
        Assert.Equal(reason == "is_refund" ? (500, 20) : (0, 0), (game.User.SoftCurrency, game.User.HardCurrency));
        Assert.Equal(streakAfter, game.User.WinStreak);
    }
}
