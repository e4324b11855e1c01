/*
 * Plays club membership through the screens: founding, joining, donating, leaving, chatting and
 * being removed. Tests tap and type as a player would, then wait with Until, WaitFor or
 * Acknowledge, because server replies and pop-ups arrive later than the tap that caused them.
 * Checks read both what is shown and the state in ClubManager, ChatManager and the user. Where two
 * players are needed, one game switches between them, so their steps must run in turn.
 */
using Brindlex.Server;

namespace Brindlex.Clubs.Tests;

public sealed class MembershipTests
{
    [Fact]
    public void ADonationWhoseReplyWasLostLeavesTheTopBarWhenItIsCharged()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        var coins = game.User.SoftCurrency;
        // The donation still goes through, as the drop in coins awaited below shows; the client
        // merely hears nothing of it.
        game.Server.Faults.Set("clubs_bank_donate", Server.Fault.ReplyLost);
        game.Tap("Donate");
        game.Tap(game.WaitFor<ClubDonationModal>().Find<Sheet>()!.Children.OfType<ZButton>().First());
        game.Acknowledge("No connection");
        game.DismissPopUps();

        // A pause and return gives the client its chance to learn of the charge, since no reply
        // ever told it.
        game.Host.Pause(true);
        game.Host.Pause(false);
        game.Until(() => game.User.SoftCurrency < coins);
        game.TopBarShowsTheBalances();
    }

    [Fact]
    public void OneFoundsAndPaysOnceTheOtherIsLetInTakesOverAndRemovesTheFounder()
    {
        using var game = ClubPlay.Start();

        // The name carries markup on purpose: the question asked before the removal must show the
        // tags as part of the name.
        game.JoinGreenRoom("<b>Nova</b>");
        var gems = game.User.HardCurrency;
        game.OpenClubs();
        game.Found("Test Card", inviteOnly: true);
        // Founding costs 50 gems, and the top bar has to agree with the balance at once.
        Assert.Equal((gems - 50, gems - 50), (game.User.HardCurrency, TopBarPro.HardCurrencyShown));

        game.SwitchTo("otis", level: 10, ClubPlay.Prepare);

        game.OpenClubs();
        game.Search("card");
        game.Tap(World.Find<ClubsSearchView>()!.Find<ClubEntryView>()!.Find<ZButton>()!);
        game.Acknowledge("Your request is with");

        game.SwitchTo(PlayedGame.FirstDevice);
        game.OpenClubs();
        // Coming back to the first device must not charge for the founding again.
        Assert.Equal(gems - 50, game.User.HardCurrency);
        game.Tap("Members");
        game.Tap("Requests");
        game.Tap("accept");
        game.Acknowledge("a new member");
        game.Tap("close");
        // A leader can't leave while leading. The refusal is acknowledged, and the role is then
        // handed to the other member.
        game.Tap("Leave");
        game.Confirm();
        game.Acknowledge("Make another member the leader");
        game.ManageTheOther("Make leader");
        // Switching players before the new role has arrived would leave Otis without the right to
        // remove anyone.
        game.Until(() => !ClubManager.IsLeader);

        game.SwitchTo("otis");
        game.OpenClubs();
        game.DismissPopUps();
        game.Tap("Members");
        game.ManageTheOther("Remove from club", asked: "Remove <b>Nova</b> from the club?");
        game.Until(() => ClubPlay.Club.MemberCount == 1);

        game.SwitchTo(PlayedGame.FirstDevice);
        game.OpenClubs();
        game.Acknowledge("You were removed");
        Assert.False(ClubManager.UserInAClub);
    }

    [Fact]
    public void ThePromptSeatsThePlayerWhoMayLeaveAgainWithoutWaiting()
    {
        using var game = PlayedGame.Undisturbed(level: 10, ClubPlay.Prepare);
        using var logged = new Logged();
        LobbyPopUps.Queue(ActionType.ShowClubPromptModal);
        game.WaitFor("We found you a seat");
        Assert.True(ClubManager.UserInAClub);

        game.Tap("Search");
        game.WaitFor("Search by name");
        // Exactly one appearance and one dismissal, in this order; a prompt shown twice would add
        // names to the list.
        Assert.Equal(
            ["club_benefits_modal_appear", "club_benefits_modal_dismiss"],
            logged.Where(name => name.StartsWith("club_benefits"))
        );
        // Leaving from the prompt starts no cooldown, unlike leaving through the Members screen,
        // after which a countdown is shown.
        Assert.False(ClubManager.UserInAClub || ClubManager.ClubLeaveCooldownActive);
        game.Host.Press(Key.Escape);
        game.Tap("Home");
        game.WaitFor<ClubAutoJoinPromptModal>();
    }

    [Fact]
    public void APanelOpenedBeforeTheClubIsKnownKeepsAsking()
    {
        using var game = ClubPlay.Start();
        game.Server.Faults.Set("clubs_details", Fault.Gone);
        game.ComeBack();
        game.DismissPopUps();
        game.Tap("Clubs");
        // The request keeps failing during this time, so the ring must still turn. Once the fault
        // is cleared the panel has to recover without another tap.
        game.Step(5);
        Assert.True(game.Host.Shows(nameof(WaitRing)));
        game.Server.Faults.Clear();
        game.WaitFor("Browse clubs");
    }

    [Fact]
    public void TheListOfMembersKeepsItsPlaceWhenTheClubIsRefreshed()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        game.Tap("Members");
        var list = game.WaitFor<ClubMembersView>().Find<ScrollArea>()!;
        var row = game.WaitFor<ClubMemberEntry>();
        list.Scrolled = 300;
        // The half-faded row is a marker. Its alpha returns to 1 only when the refresh has taken
        // the row back and handed it out anew, which proves that the list was rebuilt before its
        // scroll position is checked.
        row.Alpha = .5f;
        game.Until(() => row.Alpha == 1 && row.ActiveInScene, limit: 61, what: "rows fresh from the pool");
        Assert.Equal(300, list.Scrolled);
    }

    [Fact]
    public void TheBoardsOfANewClubCountNoPlacesFromTheFormerOne()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        // The result is dropped here; the visit only lets the former club's places be seen, so
        // that there is something the new club could wrongly be compared with.
        LookAtBoards();
        game.Tap("Members");
        game.Tap("Leave");
        game.Confirm();
        game.WaitFor("You can browse again in");
        // Moves the clock past the wait that leaving imposed, or no other club could be joined.
        game.Clock.Now += TimeSpan.FromHours(1);
        game.Until(() => game.Host.CanTap("Browse clubs"));
        game.Join("Eight Wild");
        // Matches texts that begin with a plus or a true minus sign, the marks of places won or
        // lost.
        Assert.DoesNotContain(LookAtBoards(), text => text is ['+' or '\u2212', ..]);

        List<string> LookAtBoards()
        {
            List<string> shown = [];
            // Each pair holds the button to tap and a text that shows the board has loaded.
            foreach (var (room, row) in new[] { ("Leaderboards", "Night Owls"), ("Members", "Guest1") })
            {
                game.Tap(room);
                game.WaitFor(row);
                shown.AddRange(game.Host.ShownTexts());
                game.Tap("back");
            }
            return shown;
        }
    }

    [Fact]
    public void AChatLineComesBackOnceAndAsItWasTypedAndAMutedMemberIsHeardNoMore()
    {
        // Tags and an accented letter, both of which must survive the round trip unchanged.
        const string line = "<size=99>Café</size>";
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        game.Tap("Chat");
        game.TypeInto("Say something", line);
        game.Host.Press(Key.Enter);
        game.UntilHeard(() => ChatManager.Instance.ChatMessages.Count == 2);

        // Each refresh of the club delivers the history again.
        game.Step(61);
        var cells = Sight.Shown().OfType<ChatScrollCellView>().ToList();
        Assert.Equal(2, cells.Count);
        Assert.Contains(line, game.Host.ShownTexts());

        // The first cell is the other member's message: after the muting, only the player's own
        // line is left.
        game.Tap(cells[0].Find<Pressable>()!);
        game.Tap("Mute");
        game.ComeBack();
        game.OpenClubs();
        game.Until(() => ChatManager.Instance.ChatMessages.Count > 0);
        Assert.Equal(line, Assert.Single(ChatManager.Instance.ChatMessages).Message);
    }
}
