/*
 * Turns a finished match into progress on the club's goals. EndGame measures each requested kind
 * through Progress, sends the amounts above zero to ClubManager in one call, and logs the activity
 * points. Nothing happens for a player without clubs.
 */
namespace Brindlex.MatchScene;

/// <summary>Reports a match to the goals of the player's club.</summary>
public sealed class ClubProgressUpdater(
    ClubProgressType[] progressToMake,
    User user,
    GameCost gameCost,
    int lastUnlockedStageCost,
    Rewards? rewards,
    ILogger logger
) : DefaultModelSubscriber
{
    /// <summary>Grow with the fee; a paid match gives at least 1.</summary>
    public int BaseActivityPoints
    {
        get
        {
            // A free match earns nothing, and a stage cost of 0 must leave here, before it is used
            // as a divisor.
            if (
                gameCost.Amount == 0
                || lastUnlockedStageCost == 0
                || !gameCost.IsSoftCurrency && !gameCost.IsHardCurrency
            )
                return 0;
            // With a rate of 10, a soft fee of 500 against a stage cost of 1000 gives 10 times .5,
            // or 5. Hard currency ignores the stage cost.
            var points = gameCost.IsSoftCurrency
                ? SettingStore.GetFloat("clubs_activity_pts_per_hus_soft_currency_spent")
                    * ((float)gameCost.Amount / lastUnlockedStageCost)
                : SettingStore.GetFloat("clubs_activity_pts_from_hard_currency_ratio") * gameCost.Amount;
            // The floor applies before rounding, so .2 points become 1.
            return MathF.Max(1, points).RoundToNearestInt();
        }
    }

    /// <summary>
    /// A multiplier of .5 on 6 base points adds 3; without a boost the bonus is 0.
    /// </summary>
    public int BonusActivityPoints =>
        ((rewards?.JourneyMultiplierBoost?.ClubActivityPointsMultiplier ?? 0) * BaseActivityPoints).RoundToNearestInt();

    public override void EndGame(Logic model)
    {
        if (!user.ClubsUnlocked)
            return;
        Dictionary<ClubProgressType, long> progress = [];
        foreach (var kind in progressToMake)
            if (Progress(kind, model) is > 0 and var amount)
                progress[kind] = amount;
        if (progress.Count > 0)
            ClubManager.AddGoalProgress(progress);
        // Logged even when no progress was sent, and whichever kinds were requested.
        logger.ClubActivityPointsGrantedAtEndOfGame(BaseActivityPoints, BonusActivityPoints);
    }

    long Progress(ClubProgressType kind, Logic model) =>
        kind switch
        {
            ClubProgressType.ActivityPointsEarned => BaseActivityPoints + BonusActivityPoints,
            ClubProgressType.SoftCurrencyWon => rewards?.TotalSoftCurrencyGranted ?? 0,
            ClubProgressType.GamesWon => model.PlayerWon() ? 1 : 0,
            ClubProgressType.AnsweredClues => model.QuestionsAnsweredCorrectlyByPlayer(),
            _ => 0,
        };
}
