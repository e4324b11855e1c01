namespace Brindlex.Match;

/// <summary>One match's points for a timed event: earned by right answers, booked at the end.</summary>
public sealed class EventPoints(
    string eventReference,
    IBetTier? bet,
    string? themedPackReference,
    IBoostRetriever boostRetriever
)
{
    /// <summary>The item name under which analytics report event points.</summary>
    public const string REFERENCE = "event_pts";

    public string EventReference => eventReference;

    /// <summary>Earned so far, before any multiplier.</summary>
    public float BasePoints { get; set; }

    /// <summary>The tiers granted at the end, by point threshold; null for an event whose tiers are claimed elsewhere.</summary>
    public Dictionary<int, GrantedEventReward>? RewardsGranted { get; private set; }

    public float PointMultiplier => bet?.EventPointsMultiplier ?? 1;
    public int MultipliedPoints => (BasePoints * PointMultiplier).FloorToInt();
    public int BoostedPoints => WithBoosts(MultipliedPoints);
    public int TotalPointsWon => Participation.PointsEarned;
    public int LastTierClaimed => Participation.LastTierClaimed;

    PlayerEventParticipation Participation => PlayerEventParticipationStore.Get(eventReference);

    static float ThemedPoints => EventStore.PointsForThemedQuestion();
    static int PlainPoints => EventStore.PointsForNonThemedQuestion();

    public static int ApplyBoosts(IBoostRetriever boostRetriever, int nonBoostedPoints) =>
        nonBoostedPoints + boostRetriever.All().Map(boost => Share(boost, nonBoostedPoints)).Sum();

    public static int GetMaxEventPointsForStage(Stage stage, int maxQuestions, IBetTier? betTier)
    {
        betTier ??= new NoMultiplierBetTier();
        var themed = stage.GetMaxThemedQuestions(maxQuestions, betTier);
        return (
            (ThemedPoints * themed + PlainPoints * (maxQuestions - themed)) * betTier.EventPointsMultiplier
        ).FloorToInt();
    }

    /// <summary>The points of one right answer at the match's stake.</summary>
    /// <param name="ignoreCategoryTheme">Counts the clue as themed whatever its category.</param>
    public int AnswerCorrectly(Category? category, bool saveResults, bool ignoreCategoryTheme)
    {
        var themed = ignoreCategoryTheme || category != null && category.IsThemed(themedPackReference);
        var points = themed && HasEnoughThemedCategories() ? ThemedPoints : PlainPoints;
        if (saveResults)
            BasePoints += points;
        return (points * PointMultiplier).FloorToInt();
    }

    public int AnswerCorrectly(int pointsEarned)
    {
        BasePoints += pointsEarned;
        return pointsEarned;
    }

    /// <summary>What booking so many points will add.</summary>
    public int WithBoosts(int points) => ApplyBoosts(boostRetriever, points);

    public int GetPointsBySource(RewardSource source) =>
        boostRetriever.All().ToList().Find(boost => boost.Source == source) is { } first
            ? Share(first, MultipliedPoints)
            : 0;

    public void GrantPointsAndMaybeGiveRewards(User? user) => GrantPointsAndMaybeGiveRewards(MultipliedPoints, user);

    public void GrantPointsAndMaybeGiveRewards(int points, User? user)
    {
        Participation.AddPointsEarned(WithBoosts(points));
        if (EventStore.Get(eventReference) is { IsStageEvent: false })
            return;

        RewardsGranted = [];
        foreach (var tier in EventRewardStore.ForEvent(eventReference))
        {
            if (!tier.IsClaimable())
                continue;
            tier.GrantIfClaimable(user);
            if (tier.GetReward() is { } output)
                RewardsGranted[tier.PointThreshold] = new GrantedEventReward(tier, output);
        }
    }

    static int Share(IRewardBoost boost, int points) => (boost.EventPointsMultiplier * points).FloorToInt();

    bool HasEnoughThemedCategories() =>
        EventStore.Get(eventReference) is not { Stage.ContentRestricted: true }
        || new CategoryPurchaseHelper(eventReference, avoidInitialClaim: true).EnoughCategoriesForBetTier(bet);
}
