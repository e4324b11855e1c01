/*
 * Keeps count of the themed categories a player holds for an event and decides when the free pot
 * can be claimed. The count and the last claim time live in the participation record, and the
 * timing properties are worked out from that time. Claims and rewards go through Grant, while
 * ConsumeQuestionsForRound lowers the count and marks clues as seen. Those marks also shrink what
 * the pack can still offer, which bounds the purchases that ScalePurchases returns.
 */
namespace Brindlex.Match;

/// <summary>
/// The themed categories that the player holds in an event whose content is restricted: a free pot refills them on a timer,
/// packs add to them, and matches use them up.
/// </summary>
public sealed class CategoryPurchaseHelper
{
    public const string REWARD_REFERENCE = "themed_category";
    public const string COLLECT_ACTION = "collect";

    public readonly record struct CategoryConsumeResult(int Consumed, int Remaining);

    readonly Stage stage;
    readonly PlayerEventParticipation participation;

    /// <param name="avoidInitialClaim">
    /// For whoever only asks. Otherwise the first look at an event grants its first categories and fills the pot.
    /// </param>
    public CategoryPurchaseHelper(string eventReference, bool avoidInitialClaim)
    {
        participation = PlayerEventParticipationStore.Get(eventReference);
        stage =
            StageStore.Get(EventStore.Get(eventReference)?.TargetReference)
            ?? throw new InvalidValueException($"The event '{eventReference}' has no stage");

        // A claim time on either of the first two days of the calendar counts as no claim at all.
        var neverClaimed = (participation.LastCategoryClaimTime.Date - DateTime.MinValue).Days <= 1;
        if (!stage.ContentRestricted || !neverClaimed || avoidInitialClaim)
            return;
        participation.UpdateRemainingCategories(stage.InitialContentAmount, false);
        // Refill works from the last claim time, so Reset must first set a real one. With an
        // interval of an hour at 12:00, Reset makes the pot due at 13:00, and Refill then moves
        // the claim time to 11:00, which makes it due now.
        Reset();
        Refill();
    }

    public int SecondsPerClaim => stage.ContentClaimIntervalSeconds;
    public int SinglePotAmount => stage.ContentClaimAmount;
    /// <summary>
    /// The fallback to the minimum date makes the pot count as full long ago.
    /// </summary>
    public DateTime WhenNextPotWillBeFull =>
        Tollver.UnlessFurtherAhead(
            participation.LastCategoryClaimTime.AddSeconds(SecondsPerClaim),
            SecondsPerClaim.Seconds()
        ) ?? DateTime.MinValue;
    public TimeSpan TimeLeftToNextPot => IsClaimable ? TimeSpan.Zero : Tollver.TimeUntil(WhenNextPotWillBeFull);

    public int SecondsSinceLastClaim =>
        Vesker.HasServerTime
            ? Math.Max(0, (int)Tollver.TimeSince(participation.LastCategoryClaimTime).TotalSeconds)
            : 0;

    /// <summary>
    /// Rounding lets a claim through up to half a second before the pot is due.
    /// </summary>
    public bool IsClaimable =>
        PackStore.HasPack(stage.PackReference)
        && Vesker.HasServerTime
        && stage.ContentRestricted
        && Math.Round(Tollver.TimeSince(WhenNextPotWillBeFull).TotalSeconds) >= 0;

    public int CategoriesAvailable => participation.RemainingCategories;
    public int UnownedCategoriesRemaining => Usable - CategoriesAvailable;
    public bool EmptiedEventCategories => Usable == 0;
    /// <summary>
    /// Usable falls as clues are seen and may drop below the number held, hence the comparison with
    /// "at least".
    /// </summary>
    public bool AllCategoriesAreOwned => CategoriesAvailable >= Usable;

    /// <summary>
    /// Runs a count query at each access.
    /// </summary>
    int Usable => CategoryAndQuestionStore.UseableCategoriesLeft(stage.PackReference);

    public void Reset() => participation.UpdateCategoryClaimTime(SystemTime.Now);

    public void Refill() =>
        participation.UpdateCategoryClaimTime(SystemTime.Now - Tollver.TimeUntil(WhenNextPotWillBeFull));

    /// <summary>Returns how many were added: never more than the pack has left.</summary>
    public int Grant(int grantAmount, bool resetTime)
    {
        // The gain is measured by reading the count again, so the result reflects what was stored
        // and not what was asked for.
        var before = CategoriesAvailable;
        participation.UpdateRemainingCategories(before + grantAmount, true);
        if (resetTime)
            Reset();
        return Math.Max(0, CategoriesAvailable - before);
    }

    /// <summary>For a reward whose goods are categories of the event.</summary>
    public static void GrantReward(string eventReference, int quantity)
    {
        // On a first contact with the event the constructor grants the initial amount before Grant
        // takes its starting count, so that amount is not part of the logged number.
        var pot = new CategoryPurchaseHelper(eventReference, avoidInitialClaim: false);
        var added = pot.Grant(quantity, resetTime: false);
        BrindlexLogger.ThemedCategoryPurchaseReceive(
            EventStore.Get(eventReference),
            REWARD_REFERENCE,
            COLLECT_ACTION,
            pot.CategoriesAvailable,
            pot.UnownedCategoriesRemaining,
            added
        );
    }

    public int Claim() => IsClaimable ? Grant(SinglePotAmount, resetTime: true) : 0;

    /// <summary>
    /// Tiers that are not themed ask for no categories and pass.
    /// </summary>
    public bool EnoughCategoriesForBetTier(IBetTier? betTier) =>
        betTier is not ThemedEventBetTier themed || CategoriesAvailable >= themed.ThemedCategoriesTotal;

    /// <summary>Uses up the themed categories of a board that was just set. The final round is free.</summary>
    public static CategoryConsumeResult ConsumeQuestionsForRound(
        IEnumerable<Question> questionsOnBoard,
        List<Category> roundCategories,
        Stage? stage,
        Logic.RoundType roundType
    )
    {
        if (stage?.Event is not { } timedEvent)
            return new(0, 0);
        var participation = PlayerEventParticipationStore.Get(timedEvent.Reference);
        var before = participation.RemainingCategories;
        if (!stage.ContentRestricted || roundType == Logic.RoundType.FinalBrindlex)
            return new(0, before);

        // References are collected so that just the clues of themed categories are marked below;
        // clues of global filler categories on the same board stay as they are.
        var themed = CategoryAndQuestionStore
            .ExtractThemedCategories(roundCategories, stage.PackReference)
            .Map(category => category.Reference);
        participation.UpdateRemainingCategories(before - themed.Count, true);
        foreach (var question in questionsOnBoard)
            if (themed.Contains(question.CategoryReference))
                CategoryAndQuestionStore.SetQuestionSeen(question);
        // With 5 held and 3 themed categories on the board, 2 remain and the result is (3, 2),
        // provided the store accepts the new count.
        return new(Math.Max(0, before - participation.RemainingCategories), participation.RemainingCategories);
    }

    /// <summary>The packs that the player can still use in full, and at most one cut down to what is left. Sorts the list by cost.</summary>
    public List<Purchase> ScalePurchases(List<Purchase> originalPurchases)
    {
        originalPurchases.Sort();
        var left = UnownedCategoriesRemaining;
        if (left <= 0)
            return [];
        // TakeWhile stops at the first pack that is too big, so quantities have to rise with cost.
        // For packs of 5, 10 and 25 with 12 left, the result is 5, 10 and the 25 cut to 12; with
        // 10 left nothing is cut, because the second pack already fits exactly.
        var usable = originalPurchases.TakeWhile(pack => pack.HighestRewardQuantity <= left).ToList();
        if (usable.Count < originalPurchases.Count && usable.LastOrDefault()?.HighestRewardQuantity != left)
            usable.Add(CutDown(originalPurchases[usable.Count], left));
        return usable;
    }

    /// <summary>
    /// The cast avoids integer division, and the price is rounded up: 3 out of 8 at a cost of 50
    /// gives 18.75, so 19.
    /// </summary>
    public static int ScaleCostBasedOnQuantity(Purchase purchase, int newQuantity) =>
        (int)MathF.Ceiling((float)newQuantity / purchase.HighestRewardQuantity * purchase.Cost);

    /// <summary>
    /// Builds a new purchase, so the pack in the caller's list keeps its own cost and quantity.
    /// </summary>
    static Purchase CutDown(Purchase pack, int quantity) =>
        new()
        {
            Reference = pack.Reference,
            InputItemReference = pack.InputItemReference,
            Cost = ScaleCostBasedOnQuantity(pack, quantity),
            DripCount = 1,
            PurchaseBadge = Purchase.BadgeType.SegmentedBadge,
            RewardReferenceReference = pack.RewardReferenceReference,
            OwnReward = new Reward(pack.RewardReference!) { RewardQuantity = quantity },
        };
}
