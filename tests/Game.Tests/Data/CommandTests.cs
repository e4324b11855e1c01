/*
 * Feeds server commands to the command store and checks their effects on balances, user data,
 * collectibles and mail. Every test begins with a fresh game in which processing is allowed, and
 * passes commands through Receive, which wraps them in the event the store handles. Three fates
 * are told apart: applied, rejected with a report and counted as done, or failed and kept for
 * another try. The stored last_command_id and the game's reports show which one occurred.
 */
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.RefData;
using static Brindlex.Data.MailboxMessage.MessageTypes;
using Json = Brindlex.Util.Json;

namespace Brindlex.Game.Tests;

public sealed class CommandTests : IDisposable
{
    /// <summary>
    /// These must be constants because attributes use them below. In strings that open with two
    /// dollar signs only doubled braces insert a value, so the single braces of the JSON stay as
    /// they are.
    /// </summary>
    const string Coins = """{"reference": "soft_currency", "quantity": 10}""",
        Gems = """{"reference": "hard_currency", "quantity": 5}""";

    readonly TestGame game = new();

    public CommandTests() => CommandStore.AllowProcessing();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Commands are handed over in the order given, which need not be the order of their ids.
    /// </summary>
    static void Receive(params (int Id, string Name, string Data)[] commands) =>
        CommandStore.HandleGetCommands(
            NetworkDataEvent.FromObject(
                "GetCommands",
                Array.ConvertAll(
                    commands,
                    command => new Command
                    {
                        Id = command.Id,
                        Name = command.Name,
                        Data = Json.Parse(command.Data),
                        UpdatedAt = Repeatable.Now,
                    }
                )
            )
        );

    [Fact]
    public void OldAndUnknownCommandsAreSkipped()
    {
        Receive((6, "grant_item", Coins));
        // 5 and 6 are no newer than the last id, 6, and are skipped. 8 is unknown and does not
        // move the last id, so 7 still counts although it is listed later: 10 + 10 coins, last id
        // 7.
        Receive((5, "grant_item", Coins), (6, "grant_item", Coins), (8, "dance", "{}"), (7, "grant_item", Coins));
        Assert.Equal((20, 7), (game.User.SoftCurrency, UserDataStore.GetInt("last_command_id")));
        Assert.Contains("unknown command: dance", Assert.Single(game.Reports));
    }

    [Fact]
    public void ACommandThatCouldNotBeStoredIsAppliedOnceAtALaterStart()
    {
        // Makes storing gems fail through a database trigger named refuse, which is dropped below.
        // The coins in the same batch must still be granted.
        DatabaseTests.RefuseGems();
        Receive((8, "grant_item", Gems), (9, "grant_item", Coins));
        Assert.Equal((10, 0), (game.User.SoftCurrency, game.User.HardCurrency));

        Database.NonQuery("DROP TRIGGER refuse;");
        game.Restart();
        CommandStore.AllowProcessing();
        // 8 is below the last id, 9, and would be skipped as old if its failure had not been
        // remembered. It also arrives here a second time, yet only 5 gems are granted.
        Receive((8, "grant_item", Gems));
        Assert.Equal(
            (10, 5, 9),
            (game.User.SoftCurrency, game.User.HardCurrency, UserDataStore.GetInt("last_command_id"))
        );
    }

    [Fact]
    public void ACommandThatAlwaysFailsLeavesNothingBehindAndIsGivenUpAfterFiveMoreTries()
    {
        // The second item fails after the first has made its mail.
        Receive((1, "iap_complete_multi_output", $$"""{"iap_reference": "p_001", "items": [{{Gems}}, {}]}"""));
        // The eight batches each grant 10 coins, 80 in all, and give the failed command more
        // chances than it may use.
        for (var id = 2; id < 10; id++)
            Receive((id, "grant_item", Coins));
        // No mail is left, so the message made for the first item was undone along with the rest
        // of the command.
        Assert.Equal((80, 0), (game.User.SoftCurrency, MailboxMessageStore.Count));
        // One first attempt and five more make six failures. The later batches add none, because
        // the command has been given up by then.
        Assert.Equal(6, game.Reports.Count(report => report.Contains("uncaught")));
        Assert.Contains("Gave up", game.Reports[^1]);
    }

    /// <summary>
    /// Each row starts from a new game, so an adjustment counts from nothing: -2 is stored as "-2".
    /// The 5.0 is accepted as a whole number and stored as "5". A purchase without items still
    /// earns its 20 VIP points.
    /// </summary>
    [Theory]
    [InlineData("set_player_data", """{"reference": "k", "value": "v"}""", "k", "v")]
    [InlineData("adjust_integer_player_data", """{"reference": "k", "value": -2}""", "k", "-2")]
    [InlineData("adjust_integer_player_data", """{"reference": "cumulative_xp", "value": 3}""", "cumulative_xp", "3")]
    [InlineData(
        "adjust_integer_player_data",
        """{"reference": "cumulative_vip_points", "value": 3}""",
        "cumulative_vip_points",
        "3"
    )]
    [InlineData("set_lifetime_highest_purchase", """{"value": 499}""", "lifetime_highest_purchase", "499")]
    [InlineData("friend_joined", """{"social_points": 5.0, "friend_facebook_id": "f"}""", "social_points", "5")]
    [InlineData(
        "iap_complete_multi_output",
        """{"iap_reference": "p_001", "items": []}""",
        "cumulative_vip_points",
        "20"
    )]
    public void UserDataIsChanged(string name, string data, string key, string value)
    {
        Receive((1, name, data));
        Assert.Empty(game.Reports);
        Assert.Equal(value, UserDataStore.GetString(key));
    }

    [Fact]
    public void QuantitiesAreSetAndCollectiblesGranted()
    {
        // The 99 coins show that the quantity is set and not added: the balance ends at 10 and not
        // at 109.
        game.User.GrantSoftCurrency(99);
        Receive(
            (1, "set_item_quantity", Coins),
            (2, "grant_item", """{"reference": "space", "quantity": 2, "type": "Collectible"}""")
        );
        Assert.Equal((10, 2), (game.User.SoftCurrency, PlayerCollectibleStore.Get("space", 1)!.Quantity));
    }

    /// <summary>
    /// The number is what opening the mail pays in gems, which need not be the quantity in the
    /// data: the first row sends 5 and expects 100. Rows with 0 still have to produce a message of
    /// the right type.
    /// </summary>
    [Theory]
    [InlineData("iap_complete_multi_output", $$"""{"iap_reference": "p_001", "items": [{{Gems}}]}""", Iap, 100)]
    [InlineData(
        "mailbox_message_grant_item",
        """{"reward_type": "Item", "reference": "hard_currency", "quantity": 4}""",
        AdminGrantItem,
        4
    )]
    [InlineData(
        "club_goal_reward",
        """{"reward_reference": "vip_1_gems", "club_goal_reference": "g"}""",
        ClubGiftBoxReward,
        25
    )]
    [InlineData(
        "club_bonus_game_reward",
        """{"reward_reference": "vip_2_gems", "club_bonus_game_reference": "g"}""",
        ClubGiftBoxReward,
        50
    )]
    [InlineData("club_perk", """{"club_item_reference": "fox"}""", ClubGiftBoxReward, 0)]
    [InlineData("club_invite", """{"club_id": 3}""", ClubInvitation, 0)]
    [InlineData(
        "club_activity_leaderboard_result",
        """{"club_name": "c", "club_icon": "fox", "reward_quantity": 0}""",
        ClubLBReward,
        0
    )]
    [InlineData(
        "club_activity_leaderboard_result",
        """
            {"club_name": "c", "club_icon": "fox", "reward_model": "Item", "reward_reference": "hard_currency", "reward_quantity": 6}
            """,
        ClubLBReward,
        6
    )]
    [InlineData(
        "tournament_leaderboard_reward",
        """
            {"leaderboard_id": 1, "leaderboard_type": "daily_cumulative_earned", "reward_tier_reference": "rank_1", "final_rank": 1,
             "tournament_reference": "daily_leaderboard_tournament", "tournament_bucket_reference": "b", "tournament_iteration": 4}
            """,
        MailboxMessage.MessageTypes.LeaderboardReward,
        30
    )]
    public void GoodsComeAsMailThatPaysWhenItIsOpened(
        string name,
        string data,
        MailboxMessage.MessageTypes type,
        long gems
    )
    {
        // The tournament row needs a participation that matches its tournament, bucket "b" and
        // iteration 4. It is created for every row, since the test body is shared.
        PlayerTournamentParticipationStore.Create(
            "daily_leaderboard_tournament",
            "b",
            4,
            1,
            StageStore.FirstNonSpecialStage().Reference
        );
        Receive((1, name, data));
        Assert.Empty(game.Reports);
        var message = Assert.Single(MailboxMessageStore.All);
        // The balance is read after the command and before opening, so only what the opening pays
        // is counted.
        var before = game.User.HardCurrency;
        message.Open();
        Assert.Equal((type, gems), (message.MessageType, game.User.HardCurrency - before));
    }

    /// <summary>
    /// These commands are well enough formed to be recognised, but their contents are refused. Each
    /// gives exactly one report, and the text must name the reason.
    /// </summary>
    [Theory]
    [InlineData("achievement_progress", """{"action": "a", "amount": 0}""", "Amount was <= 0 for command with id: 1")]
    [InlineData("friend_joined", """{"social_points": 5, "friend_facebook_id": "f"}""", "Social points was <= 0")]
    [InlineData(
        "set_item_quantity",
        """{"reference": "soft_currency", "quantity": -1}""",
        "Quantity was less than zero"
    )]
    [InlineData("grant_item", """{"reference": "unicorn", "quantity": 1}""", "Item reference was not found")]
    [InlineData(
        "remove_credential",
        """{"credential_type": "facebook", "credential_identifier": "1"}""",
        "was not authenticated"
    )]
    [InlineData("iap_complete_multi_output", """{"items": [], "iap_reference": 1}""", "Expected String")]
    [InlineData("club_gift_output", """{"offer_choice_reference": "none"}""", "Unable to find PlayerOffer.Offer")]
    [InlineData(
        "tournament_leaderboard_reward",
        """{"leaderboard_id": 1.5}""",
        "Invalid type received for key: leaderboard_id"
    )]
    public void ARejectedCommandIsReportedAndCountsAsApplied(string name, string data, string report)
    {
        Receive((1, name, data));
        Assert.Contains(report, Assert.Single(game.Reports));
        // The last id moves on to 1 although nothing was granted. A rejection is final, unlike an
        // uncaught failure, which is tried again.
        Assert.Equal((1, 0), (UserDataStore.GetInt("last_command_id"), MailboxMessageStore.Count));
    }
}
