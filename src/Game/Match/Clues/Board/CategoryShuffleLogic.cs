/*
 * ShuffleAndPossiblyIncreaseCost is the full path: it charges the current cost, uses up a free
 * shuffle or raises the paid count, and then has ShuffleCategories put new categories in the
 * round. ShuffleCategories on its own neither charges nor counts. The price follows from
 * ShuffleCount and the free-shuffle state, so the order of these steps matters.
 */
namespace Brindlex.Match;

/// <summary>Replaces the categories of the current round. Each paid shuffle doubles the price of the next.</summary>
public sealed class CategoryShuffleLogic(
    ICurrencySpender currencySpender,
    Stage stage,
    Logic logic,
    IShuffleParameters parameters
)
{
    public enum FreeReason
    {
        None = 0,
        FTUE = 1,
        ExternallyGranted = 2,
        Subscription = 3,
    }

    public const int SHUFFLE_COST_MULTIPLIER = 2;

    readonly int baseCost = parameters.BaseCost;
    /// <summary>
    /// Its discount is read once, on construction; only its base price is set again on each read of
    /// Cost.
    /// </summary>
    readonly JourneyMultiplierCost cost = new(parameters.DiscountType, stage);
    bool subscriptionFreeShuffleAvailable = parameters.SubscriptionFreeUseAvailable;
    bool consumableFreeSpinActive;

    public Logic Logic => logic;
    public Stage Stage => stage;

    /// <summary>Paid shuffles only.</summary>
    public int ShuffleCount { get; set; }

    public int AdsWatchedCount { get; set; }
    public bool IsFreeShuffleAvailable => FreeShuffleReason != FreeReason.None;

    public FreeReason FreeShuffleReason =>
        FtueShuffleAvailable ? FreeReason.FTUE
        : consumableFreeSpinActive ? FreeReason.ExternallyGranted
        : subscriptionFreeShuffleAvailable ? FreeReason.Subscription
        : FreeReason.None;

    public ICost Cost
    {
        get
        {
            // A base of 10 gives 10, 20 and 40 after 0, 1 and 2 paid shuffles.
            var amount = (baseCost * MathF.Pow(SHUFFLE_COST_MULTIPLIER, ShuffleCount)).RoundToNearestInt();
            cost.BaseCost = amount;
            // A new object on each read, so a price already handed out stays the same when the
            // count rises. When free, the base price is still given beside the 0.
            return IsFreeShuffleAvailable ? new SimpleCost(amount, 0) : new SimpleCost(amount, cost.FinalCost);
        }
    }

    /// <summary>
    /// Asked of the store each time, so it ends as soon as the achievement is recorded, wherever
    /// that happens.
    /// </summary>
    bool FtueShuffleAvailable => !PlayerAchievementStore.HasCompleted(parameters.FtueAchievementType);

    public void MarkConsumableFreeSpinActive() => consumableFreeSpinActive = true;

    /// <summary>False, and nothing changes, when it cannot be paid.</summary>
    public bool ShuffleAndPossiblyIncreaseCost(string? subjectReference = null)
    {
        // A free shuffle passes through here too, with an amount of 0. This has to come before the
        // free state or the count changes, as both set the price.
        if (!currencySpender.Charge(parameters.SpendReason, Item.HARD_CURRENCY, Cost.FinalCost))
            return false;
        if (IsFreeShuffleAvailable)
            ConsumeFreeShuffle();
        else
            ShuffleCount++;
        ShuffleCategories(subjectReference);
        return true;
    }

    /// <summary>
    /// Uses up one free shuffle per call and leaves the others for later; without one it does
    /// nothing.
    /// </summary>
    public void ConsumeFreeShuffle()
    {
        if (consumableFreeSpinActive)
            consumableFreeSpinActive = false;
        else if (FtueShuffleAvailable)
            ConsumeFtueFreeShuffle();
        else if (subscriptionFreeShuffleAvailable)
        {
            // The field was copied from the parameters on construction, so it is cleared here as
            // well as marked on the subscription.
            subscriptionFreeShuffleAvailable = false;
            PlayerSubscriptionHelper.MarkFreeShuffleUsed();
        }
    }

    public void ConsumeFtueFreeShuffle()
    {
        PlayerAchievementStore.Add(parameters.FtueAchievementType, true);
        PlayerAchievementStore.Add(parameters.FtueTutorialAchievementType, true);
    }

    public void ShuffleCategories(string? subjectReference = null)
    {
        if (parameters.AchievementAction != "")
            AchievementHelper.AddProgress(parameters.AchievementAction, 1);
        TieredAchievementUpdater.UpdateShuffleCategories();

        // Taken before anything is replaced: its questions are marked as seen ahead of the new
        // draw, and KeepThemed needs its order.
        var old = logic.Categories.GetCategories(logic.CurrentRoundType);
        if (Feature.Enabled(Feature.ContentPackImprovements))
            foreach (var category in old)
                CategoryAndQuestionStore.MarkAllQuestionsInCategorySeen(category.Name);
        var fresh = logic.CategoryFetcher.Populate(logic.Categories, logic.BetTier, subjectReference);

        // Kept categories must stay in their places, so only the other branch lets the order be
        // shuffled.
        if (stage.HasThemedContent && stage.ContentRestricted)
            logic.SetCategoriesForCurrentRound(KeepThemed(old, fresh), shuffleOrder: false);
        else
            logic.SetCategoriesForCurrentRound(fresh.GetCategories(logic.CurrentRoundType), shuffleOrder: true);
    }

    /// <summary>Themed categories of such a stage were paid for: they stay in their places, and no new ones come.</summary>
    List<Category> KeepThemed(List<Category> old, CategoriesByRound fresh)
    {
        // Where this round drew themed ones too, those of the other rounds stand in, hardest first.
        var standIns = fresh.FlattenCategories();
        standIns.Reverse();
        var replacements = new Queue<Category>(
            fresh
                .GetCategories(logic.CurrentRoundType)
                .Union(standIns)
                .Filter(category => !category.IsThemed(stage.PackReference))
        );
        // When the queue runs dry, the old category stays, so the round keeps its size: themed T,
        // then A and B, with only X to come, gives T, X, B.
        return old.Map(category =>
            category.IsThemed(stage.PackReference) || replacements.Count == 0 ? category : replacements.Dequeue()
        );
    }
}
