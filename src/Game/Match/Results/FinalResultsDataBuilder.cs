/*
 * Collects the values of a finished match one at a time into a single FinalResultsData. Each
 * public setter makes a copy of the current data with one property replaced and hands it to Set,
 * which stores the copy and returns the builder, so calls can be chained. The calls may come in
 * any order and from different callers that share the builder; when a property is set twice, the
 * later value stands. Build then returns what has been gathered so far.
 */
namespace Brindlex.Match;

/// <summary>Gathers the record of a match: first what every match has, then what its mode adds.</summary>
public sealed class FinalResultsDataBuilder
{
    /// <summary>
    /// Starts from an empty FinalResultsData, so a property that no caller sets keeps the default
    /// that type gives it.
    /// </summary>
    FinalResultsData data = new();

    /// <summary>
    /// Checks nothing and resets nothing. A setter called after Build replaces the builder's data
    /// rather than changing it, so a result already handed out keeps its values and a second Build
    /// returns the newer ones.
    /// </summary>
    public FinalResultsData Build() => data;

    public FinalResultsDataBuilder Player(GamePlayer value) => Set(data with { Player = value });

    public FinalResultsDataBuilder GameWagerTransformer(IGameWagerTransformer value) =>
        Set(data with { GameWagerTransformer = value });

    public FinalResultsDataBuilder Stage(Stage value) => Set(data with { Stage = value });

    public FinalResultsDataBuilder GameplaySettings(GameplaySettings value) =>
        Set(data with { GameplaySettings = value });

    public FinalResultsDataBuilder ResultsMessageMaker(IResultsMessageMaker value) =>
        Set(data with { ResultsMessageMaker = value });

    /// <summary>
    /// The builder passes the list on without copying or sorting it, so the caller must have
    /// ordered it already.
    /// </summary>
    public FinalResultsDataBuilder PlayersSortedByWinnings(List<GamePlayer> value) =>
        Set(data with { PlayersSortedByWinnings = value });

    public FinalResultsDataBuilder PlayerWon(bool value) => Set(data with { PlayerWon = value });

    public FinalResultsDataBuilder PlayerDisqualifiedEarly(bool value) =>
        Set(data with { PlayerDisqualifiedEarly = value });

    public FinalResultsDataBuilder ResultSoundEvent(string value) => Set(data with { ResultSoundEvent = value });

    public FinalResultsDataBuilder ShouldDecorateLeadingPlayerWithCrown(bool value) =>
        Set(data with { ShouldDecorateLeadingPlayerWithCrown = value });

    public FinalResultsDataBuilder Bet(IBetTier? value) => Set(data with { Bet = value });

    public FinalResultsDataBuilder JackpotTiers(JackpotTiers? value) => Set(data with { JackpotTiers = value });

    public FinalResultsDataBuilder PreviousWinStreak(int value) => Set(data with { PreviousWinStreak = value });

    public FinalResultsDataBuilder CurrentWinStreak(int value) => Set(data with { CurrentWinStreak = value });

    /// <summary>
    /// The method spells Winstreak with a small s, while the property it fills is
    /// EligibleForWinStreak.
    /// </summary>
    public FinalResultsDataBuilder EligibleForWinstreak(bool value) => Set(data with { EligibleForWinStreak = value });

    public FinalResultsDataBuilder CanSaveWinStreak(bool value) => Set(data with { CanSaveWinStreak = value });

    public FinalResultsDataBuilder CanSaveWinStreakInfiniteTimes(bool value) =>
        Set(data with { CanSaveWinStreakInfiniteTimes = value });

    public FinalResultsDataBuilder WinStreakReward(Reward? value) => Set(data with { WinStreakReward = value });

    /// <summary>
    /// Null and 0 stay distinct here: null means that no amount was given, 0 is an amount.
    /// </summary>
    public FinalResultsDataBuilder WinRewardCurrencyAmount(long? value) =>
        Set(data with { WinRewardCurrencyAmount = value });

    public FinalResultsDataBuilder WinRewardCurrencyType(string? value) =>
        Set(data with { WinRewardCurrencyType = value });

    public FinalResultsDataBuilder SoftCurrencyFromClubBoosts(long value) =>
        Set(data with { SoftCurrencyFromClubBoosts = value });

    public FinalResultsDataBuilder CurrencyWinningsByRank(Dictionary<int, CurrencyAmount>? value) =>
        Set(data with { CurrencyWinningsByRank = value });

    public FinalResultsDataBuilder XPWon(XpReward? value) => Set(data with { XPWon = value });

    public FinalResultsDataBuilder PlayerLevelUpData(LevelUpData? value) =>
        Set(data with { PlayerLevelUpData = value });

    /// <summary>
    /// CollectibleRewardsTable.GetQuantityByCollectible makes a value of this type from fresh
    /// dictionaries, so rewards added to the table afterwards are not in it.
    /// </summary>
    public FinalResultsDataBuilder TotalCollectiblesGranted(CollectiblesGrantedBySource value) =>
        Set(data with { TotalCollectiblesGranted = value });

    public FinalResultsDataBuilder InitialCollectibleTier(int value) =>
        Set(data with { InitialCollectibleTier = value });

    public FinalResultsDataBuilder JourneyMultiplierBoost(IRewardBoost? value) =>
        Set(data with { JourneyMultiplierBoost = value });

    public FinalResultsDataBuilder UpdatedMasteryTier(int value) => Set(data with { UpdatedMasteryTier = value });

    public FinalResultsDataBuilder RewardedMasteryItems(
        Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo>? value
    ) => Set(data with { RewardedMasteryItems = value });

    public FinalResultsDataBuilder InGameQuestData(InGameQuestData? value) =>
        Set(data with { InGameQuestData = value });

    public FinalResultsDataBuilder EventReference(string? value) => Set(data with { EventReference = value });

    /// <summary>
    /// EventPoints.TotalPointsWon reads the live participation, so a total from before the match
    /// has to be read before GrantPointsAndMaybeGiveRewards books the new points.
    /// </summary>
    public FinalResultsDataBuilder EventPreviousTotalPoints(int value) =>
        Set(data with { EventPreviousTotalPoints = value });

    public FinalResultsDataBuilder EventPreviousLastTierClaimed(int value) =>
        Set(data with { EventPreviousLastTierClaimed = value });

    public FinalResultsDataBuilder EventPointsReward(EventPointsReward? value) =>
        Set(data with { EventPointsReward = value });

    /// <summary>
    /// Has the type of EventPoints.RewardsGranted, where the key is a tier's point threshold, not
    /// its position.
    /// </summary>
    public FinalResultsDataBuilder EventRewardsGranted(Dictionary<int, GrantedEventReward>? value) =>
        Set(data with { EventRewardsGranted = value });

    public FinalResultsDataBuilder EventPointMultiplier(float value) => Set(data with { EventPointMultiplier = value });

    public FinalResultsDataBuilder EligibleForCollectionEventAd(bool value) =>
        Set(data with { EligibleForCollectionEventAd = value });

    public FinalResultsDataBuilder RewardGeneratorEventRewards(RewardGeneratorEventRewards? value) =>
        Set(data with { RewardGeneratorEventRewards = value });

    public FinalResultsDataBuilder ChallengePromptType(FinalResultsChallengePromptType value) =>
        Set(data with { ChallengePromptType = value });

    public FinalResultsDataBuilder ChallengeDatumToSend(ChallengeDatum? value) =>
        Set(data with { ChallengeDatumToSend = value });

    public FinalResultsDataBuilder NewUnlockedLimitedTimeStage(Stage? value) =>
        Set(data with { NewUnlockedLimitedTimeStage = value });

    public FinalResultsDataBuilder RecommendedStage(Stage? value) => Set(data with { RecommendedStage = value });

    /// <summary>
    /// The one place where data is replaced. Setters must go through it, since a with expression
    /// alone leaves the builder unchanged.
    /// </summary>
    FinalResultsDataBuilder Set(FinalResultsData next)
    {
        data = next;
        return this;
    }
}
