/*
 * Carries the outcome of one match: players, streaks, currency, experience, collectibles, event
 * progress and follow-up offers. Values are set when the record is created, and the members at the
 * end derive the rest from them on each read. Optional rewards use null for absence, and the
 * derived members rely on that.
 */
namespace Brindlex.Match;

/// <summary>A finished match, as the results and all that follows them read it. What a mode did not produce is null.</summary>
public sealed record FinalResultsData
{
    /// <summary>
    /// Must be set by whoever creates the record, in spite of the null default: Score and
    /// PlayerRank read it without a check.
    /// </summary>
    public GamePlayer Player { get; init; } = null!;
    public IGameWagerTransformer GameWagerTransformer { get; init; } = null!;
    public Stage Stage { get; init; } = null!;
    public GameplaySettings GameplaySettings { get; init; } = null!;
    public IResultsMessageMaker ResultsMessageMaker { get; init; } = null!;
    public List<GamePlayer> PlayersSortedByWinnings { get; init; } = [];
    public bool PlayerWon { get; init; }
    public bool PlayerDisqualifiedEarly { get; init; }
    public string ResultSoundEvent { get; init; } = "";
    public bool ShouldDecorateLeadingPlayerWithCrown { get; init; }
    public IBetTier? Bet { get; init; }
    public JackpotTiers? JackpotTiers { get; init; }

    public int PreviousWinStreak { get; init; }
    public int CurrentWinStreak { get; init; }
    public bool EligibleForWinStreak { get; init; }
    public bool CanSaveWinStreak { get; init; }
    public bool CanSaveWinStreakInfiniteTimes { get; init; }
    public Reward? WinStreakReward { get; init; }

    /// <summary>
    /// Null means that no currency was won, and an amount of 0 still counts as a reward in
    /// GotRewards. Club boosts are already part of this amount when it is soft currency.
    /// </summary>
    public long? WinRewardCurrencyAmount { get; init; }
    public string? WinRewardCurrencyType { get; init; }
    public long SoftCurrencyFromClubBoosts { get; init; }
    public Dictionary<int, CurrencyAmount>? CurrencyWinningsByRank { get; init; }
    public XpReward? XPWon { get; init; }
    public LevelUpData? PlayerLevelUpData { get; init; }
    /// <summary>
    /// Defaults to an empty set instead of null, so GotRewards can ask for its total without a
    /// check.
    /// </summary>
    public CollectiblesGrantedBySource TotalCollectiblesGranted { get; init; } = CollectiblesGrantedBySource.Empty;
    public int InitialCollectibleTier { get; init; }
    public IRewardBoost? JourneyMultiplierBoost { get; init; }
    public int UpdatedMasteryTier { get; init; }
    public Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo>? RewardedMasteryItems { get; init; }
    public InGameQuestData? InGameQuestData { get; init; }

    public string? EventReference { get; init; }
    public int EventPreviousTotalPoints { get; init; }
    public int EventPreviousLastTierClaimed { get; init; }
    public EventPointsReward? EventPointsReward { get; init; }
    public Dictionary<int, GrantedEventReward>? EventRewardsGranted { get; init; }
    public float EventPointMultiplier { get; init; }
    public bool EligibleForCollectionEventAd { get; init; }
    public RewardGeneratorEventRewards? RewardGeneratorEventRewards { get; init; }

    public FinalResultsChallengePromptType ChallengePromptType { get; init; }
    public ChallengeDatum? ChallengeDatumToSend { get; init; }
    public Stage? NewUnlockedLimitedTimeStage { get; init; }
    public Stage? RecommendedStage { get; init; }

    public int Score => Player.Winnings;
    public int PlayerRank => Player.Rank;
    /// <summary>
    /// The total before the match plus what the match earned; without an event reward it equals the
    /// previous total.
    /// </summary>
    public int EventCurrentTotalPoints => EventPreviousTotalPoints + (EventPointsReward?.TotalAmount ?? 0);
    /// <summary>
    /// Filtered from the player list again on each read.
    /// </summary>
    public List<GamePlayer> Ghosts => PlayersSortedByWinnings.Filter(player => player.Ghost);
    /// <summary>
    /// True when all players but one are ghosts: 3 ghosts among 4 players pass, 2 among 4 do not.
    /// The first test rules out a match with a lone player, where 0 would equal 0.
    /// </summary>
    public bool HasGhostOpponents => Ghosts.Count > 0 && Ghosts.Count == PlayersSortedByWinnings.Count - 1;

    /// <summary>
    /// One reward of any of these kinds is enough. Event items, mastery items and the win streak
    /// reward are not looked at.
    /// </summary>
    public bool GotRewards =>
        EventPointsReward != null
        || WinRewardCurrencyAmount != null
        || XPWon != null
        || TotalCollectiblesGranted.TotalQuantity() > 0;

    /// <summary>
    /// Takes the club boosts back out, but only for soft currency, the kind they are paid in: 500
    /// with 100 from boosts gives 400. Other currencies come back unchanged, and a null amount
    /// stays null.
    /// </summary>
    public long? WinRewardCurrencyAmountBeforeBonuses =>
        WinRewardCurrencyAmount - (WinRewardCurrencyType == Item.SOFT_CURRENCY ? SoftCurrencyFromClubBoosts : 0);
}
