/*
 * Follows mailbox messages from receipt to payout, expiry or damage, in a TestGame created for
 * each test and disposed of after it. Send puts a message into the store, dated from one fixed
 * moment, and the tests then open, retire or corrupt it. Where a test calls game.Restart, the
 * later assertions check what was persisted and not just what was in memory.
 */
using Brindlex.Data;
using Brindlex.RefData;
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Game.Tests;

public sealed class MailboxTests : IDisposable
{
    static readonly DateTime Sent = new(2024, 3, 5, 7, 8, 9, 10, DateTimeKind.Utc);
    static readonly MailboxReward Gems = new(Item.HARD_CURRENCY, "Item", 25);

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static MailboxMessage Send(object content, MessageTypes type = MessageTypes.AdminGrantItem, int minutesLater = 0) =>
        MailboxMessageStore.Create(type, content, Sent.AddMinutes(minutesLater));

    [Fact]
    public void AMessageAndItsTwinPayOnceAlsoAcrossARestart()
    {
        Send(Gems);
        // Type, content and date equal those of the message before, so the store keeps only one of
        // the two.
        Send(Gems);
        var listed = Assert.Single(MailboxMessageStore.All);
        listed.Open();
        // A second opening of the same object must add nothing: 25 gems, not 50.
        listed.Open();

        game.Restart();
        Assert.Equal((0, 25), (MailboxMessageStore.Count, game.User.HardCurrency));
        Assert.All(Database.All<MailboxMessage>(), row => Assert.True(row.Read));
    }

    [Fact]
    public void AnOpeningThatFailsPaysNothingAndLeavesTheMessage()
    {
        var subject = CollectibleStore.AllKeys()[0];
        var message = Send(
            new { rewards = new[] { Gems, MailboxReward.Create(new Reward("", Reward.Model.Collectible, subject, 2)) } }
        );
        static void Fail()
        {
            // Unsubscribes before throwing, so only the first opening fails and the retry below
            // can pay.
            PlayerCollectibleStore.OnCollectiblesUpdate -= Fail;
            throw new IOException();
        }
        PlayerCollectibleStore.OnCollectiblesUpdate += Fail;
        Assert.Throws<IOException>(message.Open);
        // The gems are listed before the collectible, so a balance of 0 shows that a failure at
        // the second reward leaves nothing of the first.
        Assert.Equal((1, 0), (MailboxMessageStore.Count, game.User.HardCurrency));

        MailboxMessageStore.All[0].Open();
        game.Restart();
        Assert.Equal(
            (0, 25, 2),
            (MailboxMessageStore.Count, game.User.HardCurrency, PlayerCollectibleStore.Get(subject, 1)!.Quantity)
        );
    }

    [Theory]
    [InlineData("message_type", "FromTheFuture")]
    [InlineData("data", "{")]
    [InlineData("received_date", "yesterday")]
    public void AnUnreadableRowIsReportedLeftOutAndKept(string column, string value)
    {
        Send(Gems);
        // The update has no WHERE and hits every row, so the sound message must be sent after it.
        Database.NonQuery($"UPDATE mailbox_messages SET {column} = '{value}'");
        var sound = Send(Gems, minutesLater: 1);

        game.Restart();
        Assert.Equal([sound], MailboxMessageStore.AllMessagesOfType(MessageTypes.AdminGrantItem));
        Assert.StartsWith("UnreadableMailboxMessage", Assert.Single(game.Reports));
        Assert.Equal(2, Database.All<MailboxMessage>().Count);
    }

    [Theory]
    [InlineData(MessageTypes.ClubLBReward, "club_l_b_reward")]
    [InlineData(MessageTypes.LeaguesReward, "league_reward")]
    public void MailIsRetiredUnpaidAtTheInstantItExpires(MessageTypes type, string name)
    {
        SettingStore.Set(name + "_mailbox_message_expiry_days", 7);
        Send(Gems, type);
        MailboxMessage[] kept = [Send(Gems, MessageTypes.Admin, minutesLater: -1), Send(Gems, type, minutesLater: 1)];
        // Freezing first lets the clock stand at exactly Sent plus seven days: the first message
        // is due, while the one sent a minute later is not.
        SystemTime.Freeze();
        SystemTime.Travel(Sent.AddDays(7) - SystemTime.Now);

        MailboxMessageStore.ClearExpiredMessages();
        Assert.Equal(kept, MailboxMessageStore.All);
        Assert.Equal(0, game.User.HardCurrency);
    }

    [Fact]
    public void SubscribersHearOfNewMessagesOfTheirTypeUntilTheSceneEnds()
    {
        var heard = new List<MailboxMessage>();
        MailboxMessageStore.RegisterCallback(MessageTypes.Iap, "shop", heard.Add);
        var bought = Send(Gems, MessageTypes.Iap);
        Send(Gems, minutesLater: 1);
        // Putting the same messages back is not news to subscribers, and Cleanup drops the
        // callback before the last Iap message.
        MailboxMessageStore.Replace([.. MailboxMessageStore.All]);
        MailboxMessageStore.Cleanup();
        Send(Gems, MessageTypes.Iap, minutesLater: 2);
        Assert.Equal([bought], heard);
    }
}
