/*
 * Fills session, item, leaderboard and club state in memory, changes the player by a wipe, another
 * account or a restart, and checks that each of the four then reads as empty.
 */
using Brindlex.App;
using Brindlex.Clubs;
using Brindlex.Data;
using Brindlex.Social;
using Brindlex.Util;

namespace Brindlex.Play.Tests;

public sealed class WipedPlayerTests
{
    [Theory]
    [InlineData("wipe")]
    [InlineData("switch")]
    [InlineData("restart")]
    public void TheNextPlayerInheritsNothingThatWasHeldInMemory(string change)
    {
        using var game = PlayedGame.AtHome();
        SessionStore.Set("bet", 3);
        PlayerItemStore.LastGrantedDecoration = "frame";
        LeaderboardStore.LastRankChanges = new([]);
        ClubManager.RefreshCurrentClub();
        // The status has to leave Unknown first; otherwise the last assertion would hold even if
        // the change had cleared nothing.
        game.Until(() => ClubManager.CurrentClubStatus != ClubJoinStatus.Unknown);

        if (change == "wipe")
            Tollver.DeleteAllLocalData();
        else if (change == "switch")
            AuthenticationStore.SignInToOtherAccount(AuthState.CREDENTIAL_TYPE_FACEBOOK, "17", "Nova", "token");
        else
            game.Restart();

        Assert.False(SessionStore.Contains("bet"));
        Assert.Null(PlayerItemStore.LastGrantedDecoration);
        Assert.Null(LeaderboardStore.LastRankChanges);
        Assert.Equal(ClubJoinStatus.Unknown, ClubManager.CurrentClubStatus);
    }
}
