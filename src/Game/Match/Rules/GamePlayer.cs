/*
 * Keeps a participant's identity, score, ranks and decoration through a match. Scores change
 * through AddToWinnings, either directly or when ApplyQueuedResults empties the queue, and
 * TotalWinnings previews that outcome without touching the queue. All of these use ScoreAfter, so
 * preview and applied score follow the same rule. The previous score and rank are kept beside the
 * current ones so that a change can be told.
 */
namespace Brindlex.Match;

/// <summary>
/// One participant of a match. The human's results are applied at once; an opponent's wait in a queue until the interim results
/// reveal them.
/// </summary>
public sealed class GamePlayer
{
    /// <summary>An opponent's last clue, as the board shows it.</summary>
    public record struct TurnInfo(
        int ScoreChangeBeforeMultipliers,
        bool UsedDailyDouble,
        bool UsedPointDoubler,
        bool Passed
    );

    /// <summary>
    /// Shared by all players and never reset, so the numbers run on from one match to the next.
    /// </summary>
    static int numberOfPlayers;

    readonly GameplaySettings? settings;

    public GamePlayer(
        string name,
        string? avatar,
        bool ai,
        string? facebookId = null,
        bool isGhost = false,
        string? clubName = null,
        string? clubIcon = null,
        GameplaySettings? settings = null
    )
    {
        Moniker = name;
        AvatarTexture = avatar;
        AI = ai;
        FacebookID = facebookId;
        Ghost = isGhost;
        this.settings = settings;
        PlayerNumber = numberOfPlayers++;
        // An opponent starts with an empty decoration until GenerateLevelAndTitle or SetDecoration
        // gives it one.
        Decoration = ai ? new PlayerDecoration() : PlayerDecorationHelper.GetActiveDecorations();
        // The club is kept only when both name and icon are present; with one missing, both
        // properties stay null.
        if (string.IsNullOrEmpty(clubName) || string.IsNullOrEmpty(clubIcon))
            return;
        ClubName = clubName;
        ClubIcon = clubIcon;
    }

    public int PlayerNumber { get; }
    public string Moniker { get; set; }

    /// <summary>The path of the player's picture.</summary>
    public string? AvatarTexture { get; set; }

    public string? FacebookID { get; set; }
    public string? ClubName { get; }
    public string? ClubIcon { get; }
    public PlayerDecoration Decoration { get; private set; }
    public int Level { get; set; }

    public bool AI { get; }
    public bool IsActivePlayer => !AI;

    /// <summary>The opponent replays the match of a real player.</summary>
    public bool Ghost { get; set; }

    public IRobot? Behaviour { get; set; }
    public TurnInfo LastTurnInfo { get; set; }
    public bool BeatBestScore { get; set; }
    public int Rank { get; private set; }
    public int PreviousRank { get; private set; }

    /// <summary>The score without the queued results.</summary>
    public int Winnings { get; set; }

    public int PreviousWinnings { get; set; }
    public Queue<IGamePlayerMoveResult> QueuedResults { get; } = new();
    /// <summary>
    /// Taken as a difference of scores, because the settings may make a result's effect depend on
    /// the score it meets.
    /// </summary>
    public int QueuedWinnings => TotalWinnings - Winnings;

    public int TotalWinnings
    {
        get
        {
            var total = Winnings;
            // Goes through the queue in order without removing anything, so each result meets the
            // score the one before it left. By plain addition, 500 with +200 and -100 queued gives
            // 600, and QueuedWinnings is 100.
            foreach (var result in QueuedResults)
                total = ScoreAfter(total, result);
            return total;
        }
    }

    public void AddToWinnings(IGamePlayerMoveResult result)
    {
        PreviousWinnings = Winnings;
        Winnings = ScoreAfter(Winnings, result);
    }

    /// <summary>
    /// Wraps the amount in a result with all other fields at their defaults, so that it passes
    /// through the settings' scoring too.
    /// </summary>
    public void AddToWinnings(int amount) => AddToWinnings(new AnswerQuestionResult { PotentialScoreChange = amount });

    public void QueueResults(IGamePlayerMoveResult result) => QueuedResults.Enqueue(result);

    public void ApplyQueuedResults()
    {
        // Each result moves PreviousWinnings along, so afterwards it holds the score before the
        // last result and not the one before the whole queue.
        while (QueuedResults.TryDequeue(out var result))
            AddToWinnings(result);
    }

    /// <summary>
    /// Leaves PreviousWinnings alone; ResetPreviousWinnings brings it level with the score.
    /// </summary>
    public void ResetWinnings() => Winnings = 0;

    public void ResetPreviousWinnings() => PreviousWinnings = Winnings;

    public void ResetLastTurnInfo() => LastTurnInfo = default;

    public void SetRank(int rank)
    {
        PreviousRank = Rank;
        Rank = rank;
    }

    /// <summary>
    /// Sets both ranks, so that the first standing does not look like a move.
    /// </summary>
    public void SetStartingRank(int rank) => Rank = PreviousRank = rank;

    public void SetDecoration(PlayerDecoration? decoration) => Decoration = decoration ?? new PlayerDecoration();

    public void UpdateNameAndAvatarAndDecoration(OpponentData opponent)
    {
        Moniker = opponent.PlayerName;
        AvatarTexture = opponent.Avatar;
        SetDecoration(opponent.Decoration);
    }

    /// <summary>Gives an opponent a level near the human's, and the decorations that go with it.</summary>
    public void GenerateLevelAndTitle(int stageRequirement, int playerLevel)
    {
        // The allowed distance grows with the human's level: a scaling of 0.25 at level 40 plus a
        // fixed 2 gives 12.
        var delta = (
            SettingStore.GetFloat("ai_max_level_delta_scaling") * playerLevel
            + SettingStore.GetInt("ai_max_level_delta")
        ).FloorToInt();
        var low = Math.Max(stageRequirement, playerLevel - delta);
        // The upper limit is left out: with level 40, a distance of 12 and a stage requirement of
        // 35 the level is 35 to 51. The inner Max matters when the requirement lies above the
        // whole range, as Next throws if its upper limit is below the lower one; the level is then
        // the requirement itself.
        Level = Tollver.Rand.Next(low, Math.Max(low, playerLevel + delta));
        Decoration = PlayerDecorationHelper.GetPlayerDecorationForAi(Level);
    }

    /// <summary>
    /// Without settings the score change is simply added.
    /// </summary>
    int ScoreAfter(int score, IGamePlayerMoveResult result) =>
        settings?.GetNewPlayerScore(score, result) ?? score + result.PotentialScoreChange;
}
