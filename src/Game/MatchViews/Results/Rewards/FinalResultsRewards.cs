/*
 * Holds the amounts a match earned and counts them up when boosts are added. The Populate methods
 * set the starting amounts and decide which parts are visible; the Tween methods later raise them
 * and pass on the completion. The animator reads CollectibleViews and the lines from here, so
 * populate before animating.
 */
namespace Brindlex.MatchViews;

/// <summary>The panel of what a match earned. It starts with the amounts before boosts.</summary>
public sealed partial class FinalResultsRewards : Column
{
    /// <summary>
    /// Shared by both sides of the sum: PopulateCollectibles leaves these sources out, and the
    /// animator adds the same ones afterwards. A source missing here would be counted from the
    /// start and get no boost animation.
    /// </summary>
    public static readonly RewardSource[] BoostSources =
    [
        RewardSource.VIPBonus,
        RewardSource.ClubBoosts,
        RewardSource.JourneyMultiplier,
    ];

    readonly Node amounts,
        collectibleHolder;
    readonly Grid collectibleCards;
    readonly RewardLine masteryItems;

    public RewardLine Currency { get; }
    public RewardLine Xp { get; }
    public EventRewardsView EventRewardsView { get; }
    public EventRewardsView RewardGeneratorEventRewardsView { get; }
    public RewardBoostsView CollectibleBoosts { get; }
    public List<FinalResultsCollectible> CollectibleViews { get; } = [];

    /// <summary>
    /// Gives 0 for an unknown reference, because the default key-value pair has the value 0.
    /// </summary>
    public static int GetVipBonus(string reference, Dictionary<PlayerCollectible, int> bonuses) =>
        bonuses.FirstOrDefault(bonus => bonus.Key.Reference == reference).Value;

    public void PopulateCollectibles(FinalResultsData data)
    {
        var granted = data.TotalCollectiblesGranted;
        // The cards and the list are emptied together, so a second call neither doubles cards nor
        // leaves destroyed ones for the animator to find.
        collectibleCards.DestroyChildren();
        CollectibleViews.Clear();
        foreach (var reference in granted.GrantedReferences)
        {
            var card = collectibleCards.Add(new FinalResultsCollectible());
            card.Initialize(reference, granted.TotalQuantityExcludingSources(reference, BoostSources));
            CollectibleViews.Add(card);
        }
        collectibleHolder.Active = CollectibleViews.Count > 0;
        FitCards(CollectibleViews.Count);
    }

    /// <summary>
    /// A null amount hides its line, and the row goes when both are null. An amount of 0 is still
    /// shown. Without a currency type, icon and caption fall back to soft currency.
    /// </summary>
    public void PopulatePlayerResultsOverview(int? xp, long? currency, string? currencyType)
    {
        Currency.Icon.Path = ItemIcons.For(currencyType ?? Item.SOFT_CURRENCY);
        Currency.Caption = TranslationStore.GetTranslation(currencyType ?? Item.SOFT_CURRENCY);
        Currency.Show(currency, amount => TextFormatter.Cash(amount));
        Xp.Show(xp, TextFormatter.Commas);
        amounts.Active = Currency.Active || Xp.Active;
    }

    public void PopulateMasteryItemResultsOverview(int count) => masteryItems.Show(count, TextFormatter.Commas);

    public void PopulateInstantRewardEventResultsOverview(string? icon, int points) =>
        EventRewardsView.Initialize(icon, points);

    public void PopulateRewardGeneratorEventResultsOverview(string? icon, int points) =>
        RewardGeneratorEventRewardsView.Initialize(icon, points);

    public void TweenXpTextBy(int increment, Action? onComplete) => Xp.PopAndCountBy(increment, onComplete);

    /// <summary>
    /// Counts in the cash format the amount was first shown in, whereas experience is counted with
    /// commas.
    /// </summary>
    public void TweenCurrencyTextBy(long increment, Action? onComplete) => Currency.CountCashBy(increment, onComplete);

    public void TweenCollectibleAmountBy(string reference, int increment, Action? onComplete)
    {
        // A reference without a card completes at once, so that whoever waits for the count is not
        // left hanging.
        if (CollectibleViews.Find(card => card.CollectibleReference == reference) is { } found)
            found.IncreaseCountBy(increment, onComplete);
        else
            onComplete?.Invoke();
    }
}
