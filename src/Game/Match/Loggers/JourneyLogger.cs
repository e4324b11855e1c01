/*
 * Takes a snapshot of the clue count, mastery tier, win streak and collectible tier at
 * construction, and EndGame uses it to log what the match has changed. Construct the logger before
 * the match alters the user or the stage, and set StageMasteryUpdater, if there is one, before
 * EndGame. The win streak is an override held by the static BrindlexLogger, so it is shared beyond
 * this object; EndGame lifts it for its own events and then sets it again.
 */
namespace Brindlex.Match;

/// <summary>Logs journey, win-streak and jackpot matches. Until the end its events report the streak that the match began with.</summary>
public sealed class JourneyLogger : BaseLoggerSubscriber
{
    readonly Stage stage;
    readonly Rewards rewards;
    readonly IBetTier bet;
    readonly ILoggingRankGetter rankGetter;
    readonly Parameters.LaunchLocations launchLocation;
    readonly MatchContextData context;
    readonly int initialCorrectClues,
        initialStageMasteryTier,
        previousWinStreak;
    readonly int oldHighestCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;

    public JourneyLogger(
        User user,
        Stage stage,
        Rewards rewards,
        IBetTier bet,
        ILoggingRankGetter rankGetter,
        Parameters.LaunchLocations launchLocation,
        string? eventClass = null,
        string? eventReference = null,
        string? rewardGeneratorEventReference = null
    )
    {
        this.stage = stage;
        this.rewards = rewards;
        this.bet = bet;
        this.rankGetter = rankGetter;
        this.launchLocation = launchLocation;
        context = new MatchContextData(stage.Reference, eventClass, eventReference, rewardGeneratorEventReference);
        // Copied now because the stage is live: EndGame reads the same properties again and needs
        // the earlier values for comparison.
        initialCorrectClues = stage.Stats.CorrectlyAnsweredClues;
        initialStageMasteryTier = stage.MasteryTier;
        previousWinStreak = user.WinStreak;
        // Must follow the assignment of previousWinStreak, which it reads; any earlier it would
        // send 0.
        OverrideWinStreak();
    }

    /// <summary>
    /// Set after construction and read only in EndGame. While it is null, mastery progress is
    /// counted from correct clues instead of items.
    /// </summary>
    public StageMasteryUpdater? StageMasteryUpdater { get; set; }

    public override MatchContextData LoggingContextData() => context;

    public override void ChargeForGame(GameCost cost) =>
        BrindlexLogger.JourneyGameCostCharged(cost, bet.TierIndex, launchLocation, context);

    public override void StartGame(Logic model) =>
        BrindlexLogger.StartGame(
            model,
            stage.Stats,
            LeaderboardHelper.GetDailyLeaderboardStoreHelper(),
            context,
            launchLocation
        );

    public override void EventPointsGrantedForClue(
        Logic model,
        int pointsEarned,
        AnswerQuestionResult result,
        string eventReference
    ) => BrindlexLogger.EventPointsGrantedForClue(model, pointsEarned, PlainClue, eventReference, context);

    public override void EventPointsGrantedAtEndOfGame(Logic model, EventPoints eventPoints) =>
        BrindlexLogger.EventPointsGrantedAtEndOfGame(model, bet.TierIndex, eventPoints, context);

    public override void ClubActivityPointsGrantedAtEndOfGame(int basePoints, int bonusPoints)
    {
        const string item = "club_activity_points";
        // The two amounts are logged independently: 10 and 5 give both events, 10 and 0 only the
        // transaction, 0 and 0 neither.
        if (basePoints > 0)
            BrindlexLogger.Transaction("game_end_reward", item, basePoints, stage.Reference, true);
        if (bonusPoints >= 1)
            BrindlexLogger.JourneyMultiplierBonusReceive(
                "ClubActivityPointsMultiplier",
                item,
                bonusPoints,
                stage.Reference
            );
    }

    public override void EndGame(Logic model)
    {
        // Must come before the first end event, which would otherwise still carry the streak from
        // the start of the match.
        BrindlexLogger.ResetContextDataOverrides();
        BrindlexLogger.EndGame(model, stage.Stats, context);
        var items = StageMasteryUpdater?.RewardedMasteryItems;
        BrindlexLogger.CollectibleTierImprovement(oldHighestCollectibleTier);
        LogRewards(model, rewards, bet.TierIndex, rankGetter, items);
        // Items are reported under the tier after the one held at the start, so a start at 2 logs
        // 3, even if the match has since raised the stage's tier.
        if (items != null)
            BrindlexLogger.StageMasteryItemComplete(
                items.Keys.ToDictionary(item => item, item => items[item].Granted),
                initialStageMasteryTier + 1
            );

        var tier = stage.MasteryTier;
        // Rewarded items take precedence. Without them progress is the growth in correct clues: 40
        // at the start and 52 now give 12.
        var progress =
            items != null
                ? StageMasteryHelper.GetItemCount(items)
                : stage.Stats.CorrectlyAnsweredClues - initialCorrectClues;
        // No progress logs nothing. Otherwise it is logged under the tier held now, which may be
        // higher than the one in which it was earned.
        if (progress > 0)
            BrindlexLogger.StageMasteryProgress(
                stage.Reference,
                tier,
                StageMasteryHelper.AmountRequiredForNextTier(stage),
                progress
            );
        // A rise over several tiers is logged once, with the last one: from 2 to 4 logs only 4.
        if (initialStageMasteryTier < tier)
        {
            BrindlexLogger.StageMasteryComplete(
                stage.Reference,
                tier,
                StageMasteryHelper.AmountRequiredForNextTier(stage)
            );
            if (items != null)
                BrindlexLogger.StageMasteryTierComplete(stage.Reference, tier);
        }
        // Puts the starting streak back, so events logged after this method carry it again.
        OverrideWinStreak();
    }

    void OverrideWinStreak() => BrindlexLogger.SetContextDataOverrides(new() { ["win_streak"] = previousWinStreak });
}
