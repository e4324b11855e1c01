/*
 * Settles ended journey collections by paying out what was earned and left behind. Deliver goes
 * through the ended events and, for each, gathers due tiers and generated rewards, marks them as
 * taken and passes them to Send. Send merges equal rewards, then mails them or grants them
 * directly. Marking and paying share one transaction per event.
 */
namespace Brindlex.Events;

/// <summary>Sends by mail what a player had earned, but not taken, when a collection ended.</summary>
public static class UnclaimedCollectionRewards
{
    /// <summary>The reference data keeps an ended collection for a week, and beyond that until the player's next match.</summary>
    public static void Deliver(User user)
    {
        // Whether an event is over is judged by the clock, so nothing is delivered until the
        // server's time is known.
        if (!SystemTime.HasServerTime)
            return;
        foreach (
            var ended in EventStore
                .GetAllOfModel(Event.JOURNEY_COLLECTION_MODEL)
                .Where(timed => timed.Finish < SystemTime.Now)
        )
        {
            using var transaction = new Transaction();
            Send(ended, [.. TakeTiers(ended), .. TakeGeneratedRewards(ended, user)], user);
            transaction.Commit();
        }
    }

    static List<Reward?> TakeTiers(Event ended)
    {
        if (!ended.IsJourneyCollectionInstantRewardEvent || !PlayerEventParticipationStore.Exists(ended.Reference))
            return [];
        // Listed before the mark is moved, so that the rewards returned are those that were
        // claimable beforehand. With tiers due at 100 and 250 points, the mark goes to 250 and
        // both are paid.
        var due = ended.GetRewards().Where(tier => tier.IsClaimable()).ToList();
        if (due.Count > 0)
            ended.GetPlayerParticipation().SetLastTierClaimed(due.Max(tier => tier.PointThreshold));
        return [.. due.Select(tier => tier.GetReward())];
    }

    static List<Reward?> TakeGeneratedRewards(Event ended, User user)
    {
        // Counts up to the finish and not to the present, so the time since the event ended earns
        // nothing.
        var waiting = ended.GetRewardGeneration().CalculateClaimableGenerators(ended.Finish).Flatten();
        if (waiting.Count > 0)
            ended.GetEligiblePlayerRewardGenerators().ForEach(generator => generator.LastGenerationTime = ended.Finish);
        // A generator that the store no longer has gives null, which Send drops.
        return
        [
            .. waiting.Select(reference =>
                PlayerRewardGeneratorStore.Get(reference)?.RewardGeneratorLevel.GetGrantableReward(user.Level)
            ),
        ];
    }

    static void Send(Event ended, List<Reward?> rewards, User user)
    {
        // OfType leaves out the nulls. Rewards of one model and reference become a single one: 3
        // and 2 of the same item arrive as one letter with 5.
        foreach (var kind in rewards.OfType<Reward>().GroupBy(reward => (reward.RewardModel, reward.RewardReference)))
        {
            var total = new Reward(
                "",
                kind.Key.RewardModel,
                kind.Key.RewardReference,
                kind.Sum(reward => reward.Quantity)
            );
            // A mailbox message holds only items and collectibles.
            if (total.RewardModel is not (Reward.Model.Item or Reward.Model.Collectible))
            {
                total.Grant(1, user);
                continue;
            }
            var enclosed = MailboxReward.Create(total);
            var letter = new
            {
                title_translation_key = ended.JourneyCollection!.LangKey,
                body_translation_key = "journey_collection.unclaimed_letter",
                reward_type = enclosed.RewardType,
                reference = enclosed.Reference,
                quantity = enclosed.Quantity,
                object_model = enclosed.ObjectModel,
            };
            MailboxMessageStore.Create(MailboxMessage.MessageTypes.AdminGrantItem, letter, SystemTime.Now);
        }
    }
}
