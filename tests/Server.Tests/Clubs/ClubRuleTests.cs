/*
 * Sends club requests as players of different roles and checks the name of each answer against the
 * club's rules. Players, Leader and the helpers that ask and change things are inherited, and
 * World holds the server's clock and database. Some tests compare what is stored before and after,
 * others race requests or move the clock. Player names such as "coleader" and "applicant" tell the
 * standing from which a request is made.
 */
namespace Brindlex.Server.Tests;

public sealed class ClubRuleTests : ClubTest
{
    const string Unauthorized = "ClubsErrorUnauthorized",
        NotInClub = "ClubsErrorNotInClub",
        NoGame = "ClubsBonusGameDoesNotExist";

    /// <summary>
    /// The account's number, which requests use to point at another player.
    /// </summary>
    long Id(string name) => Players[name].Id;

    /// <summary>All that is kept of clubs, their chat and their commands.</summary>
    string Everything() =>
        World.Change(db =>
            db.Text(
                """
                SELECT (SELECT group_concat(json) FROM clubs) || (SELECT group_concat(account || role) FROM club_seats)
                    || (SELECT group_concat(account || kind) FROM club_waiting) || (SELECT count(*) FROM commands)
                    || (SELECT count(*) FROM chat_lines)
                """
            )
        )!;

    [Fact]
    public async Task WhatTheRulesForbidIsRefusedAndChangesNothing()
    {
        // Needs the club to have a bonus game already, though not one that can be played: both
        // cases that use this id expect NoGame.
        var game = (int)(await Details(Leader))["bonus_game_progresses"]![0]!["id"]!;
        object Kick(string name) => new { user_id = Id(name) };
        object Role(string name, string role) => new { user_id = Id(name), role };
        object Item(string reference) => new { club_item_reference = reference };
        // The two amounts have to agree and be positive. 100 for 100 is a valid donation, while 1
        // for 500 and -100 for -100 are answered with 400.
        object Donation(int coins, int cash) =>
            new { soft_currency_deduction_amount = coins, club_cash_donation_amount = cash };
        // The defaults make a valid club apart from its name, so each case breaks one rule. A
        // wrong icon or cost is then refused for that reason and no other.
        object Club(string name, string icon = "owl", int cost = 50) =>
            new
            {
                name,
                icon,
                cost,
                join_type = "open",
            };
        object Look(string icon) => new { icon, join_type = "open" };
        var friends = new { facebook_ids = new[] { "1000" } };

        (string Request, object? Payload, string[] AlsoRefused)[] ofMembers =
        [
            ("clubs_leave", null, []),
            ("clubs_add_progress", new { games_won = 1 }, []),
            ("clubs_shop_request", Item("xp_boost_1"), []),
            ("clubs_bank_donate", Donation(100, 100), []),
            ("clubs_kick", Kick("other member"), ["member"]),
            ("clubs_kick", Kick("other coleader"), ["member", "coleader"]),
            ("clubs_set_role", Role("other member", "leader"), ["member", "coleader"]),
            ("clubs_update", Look("fox"), ["member", "coleader"]),
            ("clubs_shop_purchase", Item("xp_boost_1"), ["member", "coleader"]),
            ("clubs_update_description", new { description = "Ours now" }, ["member"]),
            ("clubs_approve_join_request", Kick("applicant"), ["member"]),
            ("clubs_reject_join_requests", new { user_ids = new[] { Id("applicant") } }, ["member"]),
            ("clubs_invite_info", friends, ["member"]),
            ("clubs_invite", friends, ["member"]),
        ];
        // Each row above gives one case for the stranger and one for each role it lists. Kicking
        // "other coleader" thus gives three, and the fourteen rows give 28. The cases written out
        // below are those whose error depends on more than the role.
        List<(string Who, string Request, object? Payload, string Expected)> cases =
        [
            .. ofMembers.Select(rule => ("stranger", rule.Request, rule.Payload, NotInClub)),
            .. ofMembers.SelectMany(rule =>
                rule.AlsoRefused.Select(who => (who, rule.Request, rule.Payload, Unauthorized))
            ),
            ("stranger", "clubs_details", null, NotInClub),
            ("stranger", "clubs_find", new { club_id = 999 }, "ClubsFindErrorClubDoesNotExist"),
            ("stranger", "clubs_join", new { club_id = 999 }, "ClubsErrorClubDoesNotExist"),
            ("stranger", "clubs_create", Club(" test CARD"), "ClubsErrorNameAlreadyExists"),
            ("stranger", "clubs_create", Club("<b>Bold</b>"), "ClubsErrorNameInvalid"),
            ("stranger", "clubs_create", Club("Two\nlines"), "ClubsErrorNameInvalid"),
            ("stranger", "clubs_create", Club("Left\u202Eright"), "ClubsErrorNameInvalid"),
            ("stranger", "clubs_create", Club(new string('a', 10_000)), "ClubsErrorNameInvalid"),
            ("stranger", "clubs_create", Club("Oh Bollocks"), "ClubsErrorNameInvalid"),
            ("stranger", "clubs_create", Club("Lions", icon: "lion"), "ClubsErrorIconInvalid"),
            ("stranger", "clubs_create", Club("Cheap", cost: -50), "400"),
            ("stranger", "clubs_load_bonus_game", new { club_bonus_game_progress_id = game }, NoGame),
            ("applicant", "clubs_join", new { club_id = ClubId }, "ClubsErrorAlreadySentRequest"),
            ("member", "clubs_join", new { club_id = 1 }, "ClubsErrorAlreadyInClub"),
            ("member", "clubs_create", Club("Second"), "ClubsErrorAlreadyInClub"),
            ("member", "clubs_auto_join", new { number_of_recommendations = 5 }, "ClubsErrorAlreadyInClub"),
            ("member", "clubs_recommendations", new { number_of_recommendations = 5 }, "ClubsErrorAlreadyInClub"),
            ("member", "clubs_shop_request", Item("moon"), "ClubsErrorItemDoesNotExist"),
            ("member", "clubs_bank_donate", Donation(1, 500), "400"),
            ("member", "clubs_bank_donate", Donation(-100, -100), "400"),
            (
                "member",
                "clubs_bonus_game_action",
                new
                {
                    club_bonus_game_progress_id = game,
                    position = 0,
                    correct = true,
                },
                NoGame
            ),
            ("coleader", "clubs_kick", Kick("leader"), "ClubsErrorCannotKick"),
            ("coleader", "clubs_approve_join_request", Kick("stranger"), "ClubsErrorRequestDoesNotExist"),
            ("coleader", "clubs_update_description", new { description = " " }, "ClubsErrorDescriptionInvalid"),
            ("leader", "clubs_leave", null, "ClubsErrorCannotLeave"),
            ("leader", "clubs_kick", Kick("leader"), "ClubsErrorCannotKick"),
            ("leader", "clubs_kick", Kick("stranger"), "ClubsErrorMemberDoesNotExist"),
            ("leader", "clubs_set_role", Role("leader", "member"), "ClubsErrorCannotSetOwnRole"),
            ("leader", "clubs_set_role", Role("stranger", "leader"), "ClubsErrorMemberDoesNotExist"),
            ("leader", "clubs_update", Look("xp_boost_1"), "ClubsErrorIconInvalid"),
            ("leader", "clubs_update", Look("lion"), "ClubsErrorIconNotPurchased"),
            ("leader", "clubs_shop_purchase", Item("xp_boost_2"), "ClubsErrorItemLocked"),
            ("leader", "clubs_shop_purchase", Item("fox"), "ClubsErrorExceededMaxPurchasesForItem"),
        ];

        // In SQLite a null joined to text gives null, and group_concat gives null for no rows. The
        // comparison therefore needs at least one club, one seat and one waiting player, the last
        // of which the applicant provides.
        var before = Everything();
        // Who and what was asked stand on both sides, so that a failure names the case. The cases
        // run one after another on the same club, which works because none of them may change it.
        foreach (var (who, request, payload, expected) in cases)
            Assert.Equal((who, request, expected), (who, request, await Answer(Players[who], request, payload)));
        Assert.Equal(before, Everything());
    }

    [Fact]
    public async Task FiftyWhoAskForTheLastSeatAtOnceGiveOneMember()
    {
        Change(club =>
        {
            // With an open club a request to join is decided at once instead of waiting for
            // approval.
            club.InviteOnly = false;
            // Fills the club to 14 of its 15 seats with made-up accounts. It must not have more
            // than 14 members beforehand, or the count would be negative and Range would throw.
            club.Members.AddRange(
                Enumerable.Range(1000, 14 - club.Members.Count).Select(account => new ClubMember { Account = account })
            );
        });
        // The players sign in before the race, so that the fifty requests to join start together.
        var crowd = await Task.WhenAll(Enumerable.Range(0, 50).Select(_ => World.SignIn()));
        var answers = await Task.WhenAll(
            crowd.Select(player => Answer(player, "clubs_join", new { club_id = ClubId }))
        );

        Assert.Equal(
            (1, 49),
            (
                answers.Count(name => name == "ClubsJoinSuccess"),
                answers.Count(name => name == "ClubsErrorClubAtCapacity")
            )
        );
        // The answers alone could hide a seat given twice, so the club's own count is checked too.
        Assert.Equal(15, (int)(await Details(Leader))["member_count"]!);
    }

    [Fact]
    public async Task AClueIsTakenOnceAndTriesComeBackOnlyWithTheNextDay()
    {
        // Activity points open the bonus game; until then an action on it is answered as if there
        // were none.
        await Answer(Leader, "clubs_add_progress", new { activity_points_earned = 300 });
        var game = (int)(await Details(Leader))["bonus_game_progresses"]![0]!["id"]!;
        // Only position 0 is sent as correct, so tries at position 1 use up the day's tries
        // without taking a clue.
        Task<string> Try(string who, int position) =>
            Answer(
                Players[who],
                "clubs_bonus_game_action",
                new
                {
                    club_bonus_game_progress_id = game,
                    position,
                    correct = position == 0,
                }
            );

        // Two members claim the same clue at once. Which of them wins is open, so the answers are
        // sorted before they are compared.
        var race = await Task.WhenAll(Try("member", 0), Try("coleader", 0));
        Assert.Equal(["ClubsBonusGameActionError", "ClubsBonusGameActionSuccess"], race.Order());

        // Three wrong tries are all that a player has in a day.
        for (var tries = 0; tries < 3; tries++)
            await Try("leader", 1);
        // Putting the clock back a day must not bring the tries back.
        World.Now -= TimeSpan.FromDays(1);
        Assert.Equal("ClubsBonusGameMaxParticipations", await Try("leader", 1));
        // Two days forward from there is one day after the tries were made, and the count for that
        // day starts from 0.
        World.Now += TimeSpan.FromDays(2);
        var board = (await Events(Leader, "clubs_load_bonus_game", new { club_bonus_game_progress_id = game }))[
            "ClubsLoadBonusGameSuccess"
        ];
        Assert.Equal(0, (int)board["participation"]!["participations_today"]!);
    }

    [Fact]
    public async Task ADonationSentTwiceIsBookedAndChargedOnce()
    {
        var member = Players["member"];
        var donation = new { soft_currency_deduction_amount = 250, club_cash_donation_amount = 250 };
        // The first two requests share the id "same", so the second is answered like the first
        // without being carried out again. The third has a new id and meets the limit on
        // donations.
        Assert.Equal("ClubsBankDonateSuccess", await Answer(member, "clubs_bank_donate", donation, "same"));
        Assert.Equal("ClubsBankDonateSuccess", await Answer(member, "clubs_bank_donate", donation, "same"));
        Assert.Equal("ClubsErrorExceededMaxDonations", await Answer(member, "clubs_bank_donate", donation));

        // Booked twice, the 250 would have left 9500 in the bank.
        Assert.Equal(9250, (int)(await Details(member))["bank"]!["cash"]!);
        Assert.Equal(["""grant_item {"reference":"soft_currency","quantity":-250}"""], CommandsOf(member));
        // Another 250 would make 10150, more than the bank holds. The leader gives this time,
        // because the member has already reached the limit.
        Change(club => club.Cash = 9900);
        Assert.Equal("ClubsErrorBankFull", await Answer(Leader, "clubs_bank_donate", donation));
    }

    [Fact]
    public async Task AnEveningWithTheClockFarAheadDoesNotStopTheClub()
    {
        var member = Players["member"];
        var donation = new { soft_currency_deduction_amount = 250, club_cash_donation_amount = 250 };
        var today = World.Now;
        // Ten weeks ahead, the donation moves the club into a week that the true clock has not
        // reached.
        World.Now += TimeSpan.FromDays(70);
        Assert.Equal("ClubsBankDonateSuccess", await Answer(member, "clubs_bank_donate", donation));

        World.Now = today;
        // One donation of 250 uses up a member's limit, as the test above shows, so this success
        // means that the count made in the later week no longer holds.
        Assert.Equal("ClubsBankDonateSuccess", await Answer(member, "clubs_bank_donate", donation));
        World.Change(db =>
        {
            var club = Club.Of(db, member.Id)!;
            // The club must have followed the clock back: a week or a PlayedUntil left in the
            // future would keep it waiting until that time came.
            Assert.Equal(Period.Week(today).Number, club.Week.Number);
            Assert.Equal(today, club.PlayedUntil);
            return 0;
        });
    }

    [Fact]
    public async Task ACoLeaderBuysWhatEnoughHaveAskedForAndEveryoneGetsThePerk()
    {
        var perk = new { club_item_reference = "coins_for_all" };
        // Two requests are enough for this perk. They are what lets a coleader buy it, who is
        // otherwise refused in the shop.
        await Answer(Players["member"], "clubs_shop_request", perk);
        await Answer(Players["other member"], "clubs_shop_request", perk);

        Assert.Equal("ClubsShopPurchaseSuccess", await Answer(Players["coleader"], "clubs_shop_purchase", perk));
        // The leader's refusal shows that the first purchase was paid from the club's cash.
        Assert.Equal("ClubsErrorCannotAffordItem", await Answer(Leader, "clubs_shop_purchase", perk));
        // The perk reaches a member who did not buy it, as exactly one command.
        Assert.StartsWith("club_perk", Assert.Single(CommandsOf(Players["member"])));
    }
}
