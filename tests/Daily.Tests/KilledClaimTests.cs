/*
 * Kills the game at several moments after a letter is claimed and checks that its goods arrive
 * exactly once. Each round posts a letter, adds what it owes to the current holdings, claims it,
 * steps to the chosen moment and restarts as after a crash. A letter that survived is claimed
 * again, and the holdings must then match the sum.
 */
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Daily.Tests;

public sealed class KilledClaimTests
{
    /// <summary>Seconds after the press: before the goods have moved, while they fly, and as the row leaves.</summary>
    static readonly double[] Moments = [.05, .6, 1.5];

    public static TheoryData<MessageTypes> Types => [.. SampleLetters.Types];

    [Theory]
    [MemberData(nameof(Types))]
    public void ALetterIsPaidOnceWheneverTheGameIsKilled(MessageTypes type)
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        if (type == MessageTypes.FriendChallenge)
        {
            game.JoinGreenRoom("Nova");
            game.DismissPopUps();
        }
        // A friend challenge stays in the mailbox after the press, so it is not claimed a second
        // time and must still be there at the end.
        var waitsForAnAnswer = type == MessageTypes.FriendChallenge;

        foreach (var seconds in Moments)
        {
            game.Open<MailboxModal>("Mail");
            var letter = Post(type);
            var owed = Owed(letter);
            var expected = Holdings();
            // The indexer throws for a key that is missing, so a reward of a new kind must also be
            // listed in Holdings.
            foreach (var (reference, quantity) in owed)
                expected[reference] += quantity;
            Claim(game, letter);
            game.Step(seconds);

            game.ComeBack(crash: true);
            game.DismissPopUps();
            // If the letter is gone, its payment must have been saved along with its removal. If
            // it is still there, the second claim has to bring the holdings to the same total.
            if (!waitsForAnAnswer && MailboxMessageStore.All.Contains(letter))
            {
                game.Open<MailboxModal>("Mail");
                Claim(game, letter);
                game.Until(() => !MailboxMessageStore.All.Contains(letter));
                game.DismissPopUps();
            }
            Assert.Equal(expected, Holdings());
            Assert.Equal(waitsForAnAnswer, MailboxMessageStore.All.Contains(letter));
            // Without goods, one moment is like another.
            if (owed.Count == 0)
                break;
        }
    }

    /// <summary>
    /// A sponsored letter refers to an event, so one is set running on a new stage before the
    /// letter is created.
    /// </summary>
    static MailboxMessage Post(MessageTypes type) =>
        type == MessageTypes.SponsoredReward
            ? MailboxMessageStore.Create(
                type,
                new
                {
                    event_reference = Rooms.RunEventOn(Rooms.AddSpecialStage("sponsored")).Reference,
                    hyperlink = SampleLetters.Link,
                },
                SystemTime.Now
            )
            : SampleLetters.Post(type);

    /// <summary>
    /// A league letter keeps its amount in its own data rather than in Rewards, and the two types
    /// with an empty list owe nothing, which also ends the test after one moment.
    /// </summary>
    static List<(string Reference, int Quantity)> Owed(MailboxMessage letter) =>
        letter.MessageType switch
        {
            MessageTypes.ClubLBReward or MessageTypes.PromptForFbConnect => [],
            MessageTypes.LeagueReward => [(Item.HARD_CURRENCY, letter.CastData<LeagueMailboxData>().RewardQuantity)],
            _ => letter.Rewards.Map(reward => (reward.Reference!, reward.Quantity)),
        };

    /// <summary>
    /// An item without a record counts as 0, so the same keys appear before and after a payment and
    /// the dictionaries can be compared whole.
    /// </summary>
    static SortedDictionary<string, long> Holdings()
    {
        string[] items = [Item.SOFT_CURRENCY, Item.HARD_CURRENCY, Item.REGULAR_SPINNER_TOKEN, "club_cash"];
        SortedDictionary<string, long> held = new()
        {
            [ChallengeEnergyStore.ITEM_REFERENCE] = ChallengeEnergyStore.CurrentChallengeEnergy,
        };
        foreach (var item in items)
            held[item] = PlayerItemStore.Get(item)?.Quantity ?? 0;
        foreach (var subject in CollectibleStore.AllKeys())
            held[subject] = PlayerCollectibleStore.Get(subject, MailboxReward.COLLECTIBLE_LEVEL)?.Quantity ?? 0;
        return held;
    }

    static void Claim(PlayedGame game, MailboxMessage letter)
    {
        // Gives the open mailbox time to add a row for the letter just posted.
        game.Step(.2);
        game.Tap(World.Find<MailboxModal>()!.FindMessage(letter)!);
        if (letter.MessageType is MessageTypes.ClubGiftBoxReward or MessageTypes.ChurnedReward)
        {
            var box = game.WaitFor<GiftBoxModal>();
            // Button finds only active buttons and returns null until the box offers its own,
            // which is later than the modal's arrival.
            game.Until(() => box.Button("Claim") != null);
            game.Tap(box.Button("Claim")!);
        }
        else if (letter.MessageType == MessageTypes.LeagueReward)
            game.Tap("Collect");
    }
}
