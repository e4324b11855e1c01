/*
 * Takes a club leader through muting, promoting and removing a member from that member's profile.
 * Two devices share one server: the first founds the club, the second joins it, and the leader's
 * device then does the rest. Each step waits for the game to confirm it before the club's member
 * list is read.
 */
namespace Brindlex.People.Tests;

public sealed class ProfileTests
{
    [Fact]
    public void ALeaderMutesPromotesAndRemovesAMemberFromTheirProfile()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Found("Test Pilots");
        // Kept because SwitchTo needs the device's name to return to the leader.
        var leader = game.Device;
        game.SwitchTo("member", level: 10, ClubPlay.Prepare);
        game.OpenClubs();
        game.Join("Test Pilots");
        var member = game.User.PlayerIdentifier;
        game.SwitchTo(leader);
        game.OpenClubs();

        OpenProfile();
        game.Tap("Mute");
        // Ignored ids are texts, so the numeric user id is formatted before the lookup.
        game.Until(() => ChatManager.Instance.IgnoredUserIds.Contains($"{member.UserId}"));

        OpenProfile();
        game.Tap("Manage");
        Assert.True(game.Host.Shows("Unmute"));
        game.Tap("Make co-leader");
        game.Tap("Yes");
        game.Acknowledge("new role");
        Assert.True(ClubPlay.Club.Members.Single(each => each.UserId == member.UserId).IsColeader);

        game.Tap("Manage");
        game.Tap("Remove from club");
        game.Tap("Remove");
        game.Acknowledge("removed from the club");
        Assert.DoesNotContain(ClubPlay.Club.Members, each => each.UserId == member.UserId);

        void OpenProfile()
        {
            // Waits for an earlier profile to close first; otherwise WaitFor would accept the old
            // modal, which still shows the state before the change.
            game.Until(() => !game.Host.Shows(nameof(StrangerProfileModal)));
            PlayerProfileManager.InvokeOnAvatarClickedEvent(member);
            game.WaitFor<StrangerProfileModal>();
        }
    }
}
