/*
 * Walks a player through the club screens and makes each server request fail once on the way.
 * Fails sets the fault on one route, triggers the request and waits for the visible sign of
 * failure; FailsWithNotice also closes the notice. The theories run the same walk for each kind of
 * fault, which Expect stores in a field before the first request. Steps build on one another, so
 * many requests are repeated without a fault to carry the walk on.
 */
using Brindlex.Server;

namespace Brindlex.Clubs.Tests;

/// <summary>Whichever request fails and however, the player is told, no waiting box stays, and the next one goes out.</summary>
public sealed class ServerFaultTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so no game, club or fault carries over to the
    /// next one.
    /// </summary>
    readonly PlayedGame game = ClubPlay.Start();
    Fault fault;

    public static TheoryData<Fault> Faults => [Fault.Gone, Fault.Wrong, Fault.Silent];

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Faults))]
    public void WhileFindingAClubAndAsItsMember(Fault fault)
    {
        // Has to come first, because Fails reads the field that it sets.
        Expect(fault);
        Fails("clubs_auto_join", () => LobbyPopUps.Queue(ActionType.ShowClubPromptModal), until: CanSearch);
        game.Tap("Search");
        game.Tap("back");
        // Without the kept recommendations and the open auto-join session, browsing has to ask the
        // server, and the fault has a request to strike.
        ClubStore.LastRecommendationPayload = null;
        ClubAutoJoinHelper.EndClubAutoJoinSession();
        Fails("clubs_recommendations", () => game.Tap("Browse clubs"), until: () => Says("The list did not load"));
        Fails("clubs_search", () => game.TypeInto("Search by name", "owl"), until: () => Says("did not get through"));
        Fails("clubs_find", ShowFirstClub, until: () => Says("No connection"));
        game.Tap("back");
        game.Search("Night Owls");
        FailsWithNotice("clubs_join", TapJoin);
        // The same button again, now without a fault: the failed attempt must not have blocked it.
        TapJoin();
        game.Acknowledge("You are now in");

        game.ComeBack(TimeSpan.FromDays(2));
        game.OpenClubs();
        game.Tap("Shop");
        TapAnItem();
        FailsWithNotice("clubs_shop_request", () => game.Tap("Request"));
        game.Tap("back");
        game.Tap("Members");
        game.Tap("Leave");
        // The failed request leaves the player in the club, which the Games steps below depend on.
        FailsWithNotice("clubs_leave", () => game.Confirm());
        game.Tap("back");
        game.Tap("Games");
        FailsWithNotice("clubs_load_bonus_game", () => game.Tap("Play"));
        game.Tap("Play");
        game.WaitForScene(SceneName.MegaBoard);
        FailsWithNotice("clubs_bonus_game_action", () => game.PlayBoardClue(correctly: true));

        bool CanSearch() => game.Host.CanTap("Search");
        void ShowFirstClub() => World.Find<ClubsPanel>()!.ShowClub(1, ClubJoinContext.BySearch);
        void TapJoin() => game.Tap(World.Find<ClubsSearchView>()!.Find<ClubEntryView>()!.Find<ZButton>()!);
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void WhileFoundingAClubAndAsItsLeader(Fault fault)
    {
        Expect(fault);
        game.JoinGreenRoom();
        game.OpenClubs();
        game.Tap("Create a club");
        game.TypeInto("Name your club", "Lost Causes");
        game.Tap("next join type");
        FailsWithNotice("clubs_create", () => game.Tap("Create"));
        game.Tap("Create");
        game.Acknowledge("You are now in");
        game.Acknowledge("Your club is open");

        game.Tap("edit");
        game.Host.Type("Hello");
        FailsWithNotice("clubs_update_description", () => game.Tap("check"));
        // The failed save leaves the editor open, so it is closed by hand.
        game.Tap("stop editing");
        game.Tap("info");
        game.Tap("next join type");
        FailsWithNotice("clubs_update", () => game.Tap("Save"));
        game.Tap("close");
        game.Tap("Donate");
        FailsWithNotice(
            "clubs_bank_donate",
            () => game.Tap(game.WaitFor<ClubDonationModal>().Find<Sheet>()!.Children.OfType<ZButton>().First())
        );

        // Time for one resident to apply.
        game.ComeBack(TimeSpan.FromMinutes(10));
        game.OpenClubs();
        // Fills the bank so that a lack of cash can't stop the purchase before its request goes
        // out.
        ClubPlay.Club.Bank.SetAsFull();
        game.Tap("Shop");
        TapAnItem();
        FailsWithNotice("clubs_shop_purchase", () => game.Tap("Buy"));
        game.Tap("back");

        game.Tap("Members");
        // This failure shows itself by the invitation screen closing, so it must be opened again
        // for the next step.
        Fails("clubs_invite_info", OpenInvitations, until: () => !game.Host.Shows(nameof(ClubInviteFriendsModal)));
        OpenInvitations();
        // No text is awaited here, only the end of the request.
        Fails("clubs_invite", () => game.Tap("Invite all"), until: () => !ClubManager.RequestInProgress);
        game.Tap("close");
        game.Tap("Requests");
        // The failed rejection must leave the application in the list, since the same one is
        // accepted next.
        FailsWithNotice("clubs_reject_join_requests", () => game.Tap("reject"));
        FailsWithNotice("clubs_approve_join_request", () => game.Tap("accept"));
        game.Tap("accept");
        game.Acknowledge("a new member");
        game.Tap("close");

        // Waits until the accepted applicant stands beside the founder; Single below needs exactly
        // one row that isn't the player's.
        game.Until(() => Sight.Shown().OfType<ClubMemberEntry>().Count() == 2);
        game.Tap(Sight.Shown().OfType<ClubMemberEntry>().Single(row => !row.You));
        game.Tap("Manage");
        game.Tap("Make leader");
        FailsWithNotice("clubs_set_role", () => game.Confirm());
        // Reached straight from the failed change of role: the member's menu must still be open
        // and usable.
        game.Tap("Remove from club");
        FailsWithNotice("clubs_kick", () => game.Confirm());

        void OpenInvitations()
        {
            game.Tap("Invite");
            game.WaitFor<ClubInviteFriendsModal>();
        }
    }

    [Fact]
    public void AChatMessageThatCannotBeSentStandsInTheFieldAgain()
    {
        game.OpenClubs();
        game.Join("Night Owls");
        game.Tap("Chat");
        game.Server.Faults.Set("chat/api/messages", Fault.Gone);
        game.TypeInto("Say something", "Anybody here?");
        game.Tap("Send");
        // Sending empties the field at once; the text may return only when the request has failed.
        Assert.False(Says("Anybody here?"));
        game.Until(() => Says("Anybody here?"));
    }

    void Expect(Fault fault)
    {
        this.fault = fault;
        if (fault == Fault.Wrong)
            game.ExpectedError = ""; // A cut-off reply is logged in several lines.
    }

    bool Says(string text) => game.Host.ShownTexts().Exists(shown => shown.Contains(text));

    void TapAnItem() => game.Tap(game.WaitFor<ClubPurchaseCard>().Find<ZButton>()!);

    /// <summary>
    /// The first letter is left out so that the text matches "Connection" and "No connection"
    /// alike.
    /// </summary>
    void FailsWithNotice(string route, Action ask)
    {
        Fails(route, ask, until: () => Says("onnection"));
        game.Acknowledge("onnection");
    }

    /// <summary>
    /// The fault must be in place before the request and stay until the failure shows. After that
    /// the waiting box has two seconds of game time at most to go, and no request may count as
    /// running, or the next one would be held up.
    /// </summary>
    void Fails(string route, Action ask, Func<bool> until)
    {
        game.Server.Faults.Set(route, fault);
        // Only a silent server never answers, so only then is the route named as one not to wait
        // for.
        game.UnawaitedRoute = fault == Fault.Silent ? route : null;
        ask();
        game.Until(until, what: $"the failure of {route}");
        game.UnawaitedRoute = null;
        game.Server.Faults.Clear();
        game.Until(() => !game.Host.Shows(nameof(ProcessingModal)), limit: 2, what: $"the end of waiting for {route}");
        Assert.False(ClubManager.RequestInProgress, route);
    }
}
