/*
 * Collects collectibles as pending during a match, then pays experience, currency and collectibles
 * in GrantRewardsOnGameEnd. Base amounts come from the reward amounts and shares from the active
 * boosts, each recorded under its own source so that the results can be split later. The totals
 * and CollectiblesGranted describe what was paid and are therefore empty or zero before the end,
 * while XPForGame gives a live estimate until then.
 */
namespace Brindlex.Match;

/// <summary>What one match earns: gathered while it runs, granted once at its end, and then told by source.</summary>
public sealed class Rewards(User user, Stage stage, IRewardAmounts rewardAmounts, IBoostRetriever? boostRetriever)
{
    public const int COLLECTIBLE_LEVEL = 1;

    readonly IBoostRetriever boosts = boostRetriever ?? new BoostRetriever();
    readonly Dictionary<string, List<ItemReward>> itemsGranted = [];
    XpReward? xpGranted;

    public Stage Stage => stage;
    public IRewardAmounts Amounts => rewardAmounts;
    /// <summary>
    /// Quantities here are still without the collectible's AwardAmount; those in
    /// CollectiblesGranted include it.
    /// </summary>
    public CollectibleRewardsTable PendingCollectiblesToGrant { get; } = new();
    public CollectibleRewardsTable CollectiblesGranted { get; } = new();

    /// <summary>Fixed once granted, so that a boost that ends before the results cannot make them differ from the pay.</summary>
    public XpReward XPForGame => xpGranted ?? CalculateXp();

    public Dictionary<string, long> ItemsGranted =>
        itemsGranted.Keys.ToDictionary(item => item, item => TotalCurrencyGranted(item));
    public long TotalSoftCurrencyGranted => TotalCurrencyGranted(Item.SOFT_CURRENCY);
    public long TotalHardCurrencyGranted => TotalCurrencyGranted(Item.HARD_CURRENCY);
    public long TotalSoftCurrencyGrantedFromClubBoosts =>
        TotalCurrencyGranted(Item.SOFT_CURRENCY, RewardSource.ClubBoosts);

    public JourneyMultiplierBoost? JourneyMultiplierBoost =>
        boosts.All().Map(boost => boost as JourneyMultiplierBoost).Find(boost => boost != null);

    /// <summary>
    /// Without a source it adds up all sources; a currency with no recorded grant gives 0.
    /// </summary>
    public long TotalCurrencyGranted(string currencyType, RewardSource? source = null)
    {
        var total = 0L;
        foreach (var reward in itemsGranted.GetValueOrDefault(currencyType) ?? [])
            if (source == null || reward.Source == source)
                total += reward.Quantity;
        return total;
    }

    /// <summary>What a right answer would earn, to show beside the clue. The record is not saved.</summary>
    public PlayerCollectible? GetCollectibleForQuestion(Question? question) =>
        question != null && rewardAmounts.DropsCollectibles() && CollectibleStore.Get(question.Subject) != null
            ? new PlayerCollectible(question.Subject, COLLECTIBLE_LEVEL, rewardAmounts.CollectibleQuantity())
            : null;

    public void GivePendingCollectible(PowerUpPool powerUpPool, Question selectedQuestion)
    {
        var subject = selectedQuestion.Subject;
        if (!rewardAmounts.DropsCollectibles() || CollectibleStore.Get(subject) == null)
            return;
        var quantity = rewardAmounts.CollectibleQuantity();
        // Only the part above the normal quantity is credited to the power-up: a quantity of 2
        // with a multiplier of 3 is booked as 2 for the answer and 4 for the power-up.
        var extra = quantity * (powerUpPool.CollectibleMultiplier - 1);
        PendingCollectiblesToGrant.Add(new(subject, COLLECTIBLE_LEVEL, quantity, RewardSource.AnsweredQuestion));
        PendingCollectiblesToGrant.Add(
            new(subject, COLLECTIBLE_LEVEL, extra, RewardSource.PowerUp, powerUpPool.GetActiveType())
        );
    }

    /// <summary>
    /// Must run once for each match, since the pending collectibles stay in their table and a
    /// second call would pay everything again.
    /// </summary>
    public void GrantRewardsOnGameEnd(int playerRank, int playerScore)
    {
        GrantXp();
        GrantCurrency(playerRank, playerScore);
        GrantAllPendingCollectibles();
    }

    XpReward CalculateXp()
    {
        var xp = new XpReward(rewardAmounts.XPQuantity(), []);
        // Each share is taken of the base alone and cut to a whole number, so 0.25 of 50 gives 12
        // whatever the other boosts add.
        foreach (var boost in boosts.All())
            xp.AdditionalAmounts[boost.Source] = (int)(boost.XpMultiplier * xp.BaseAmount);
        return xp;
    }

    void GrantXp()
    {
        // Stored before the payment, so that the user gets exactly what XPForGame reports from
        // then on.
        xpGranted = CalculateXp();
        user.GrantXp(xpGranted.Value.Total);
    }

    /// <summary>
    /// Records every share first and pays afterwards. A base of 1000 soft currency with two boosts
    /// of 0.5 gets shares of 500 and 750, 2250 in all. Hard currency gets no share.
    /// </summary>
    void GrantCurrency(int playerRank, int playerScore)
    {
        // RecordGrant adds to these lists without creating them, so both must exist before the
        // first record.
        itemsGranted[Item.SOFT_CURRENCY] = [];
        itemsGranted[Item.HARD_CURRENCY] = [];
        RecordGrant(
            Item.SOFT_CURRENCY,
            rewardAmounts.SoftCurrencyQuantity(playerRank, playerScore),
            RewardSource.BaseEndGameReward
        );
        RecordGrant(
            Item.HARD_CURRENCY,
            rewardAmounts.HardCurrencyQuantity(playerRank, playerScore),
            RewardSource.BaseEndGameReward
        );

        // Unlike all other boosts these compound: each share is taken of the running total.
        foreach (var boost in boosts.All())
            RecordGrant(
                Item.SOFT_CURRENCY,
                (long)(boost.SoftCurrencyMultiplier * TotalSoftCurrencyGranted),
                boost.Source
            );

        // Pays each currency once, as the sum over its sources.
        foreach (var (item, quantity) in ItemsGranted)
            PlayerItemStore.Get(item)!.Grant(quantity);
    }

    void RecordGrant(string item, long quantity, RewardSource source)
    {
        // Keeps amounts of zero or less out of the records, so a boost without a currency share
        // leaves no entry.
        if (quantity > 0)
            itemsGranted[item].Add(new ItemReward(item, quantity, source));
    }

    void GrantAllPendingCollectibles()
    {
        foreach (var (collectible, pending) in PendingCollectiblesToGrant.GetRewardsByCollectible())
        {
            // Adds up what was really granted, AwardAmount included, as the base for the boost
            // shares below.
            var sum = 0;
            foreach (var reward in pending)
                sum += GrantCollectible(reward, withAdjustedValue: true);
            foreach (var boost in boosts.All())
            {
                // Shares do not compound, because sum stays as it is. With a sum of 10 a
                // multiplier of 0.25 grants 2; with a sum of 3 it comes to 0 and is skipped.
                var share = (int)(boost.CollectibleMultiplier(collectible.Reference) * sum);
                if (share >= 1)
                    GrantCollectible(
                        new(collectible.Reference, collectible.Level, share, boost.Source),
                        withAdjustedValue: false
                    );
            }
        }
    }

    /// <summary>
    /// Pending rewards need the AwardAmount factor. Boost shares are taken from amounts that
    /// already contain it, so applying it again would multiply them twice.
    /// </summary>
    int GrantCollectible(CollectibleReward reward, bool withAdjustedValue)
    {
        var amount = reward.Quantity * (withAdjustedValue ? CollectibleStore.Get(reward.Subject)!.AwardAmount : 1);
        PlayerCollectibleStore.Get(reward.Subject, reward.Level)!.Grant(amount);
        CollectiblesGranted.Add(new(reward.Subject, reward.Level, amount, reward.Source, reward.PowerUpUsed));
        return amount;
    }
}
