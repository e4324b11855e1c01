/*
 * Runs the league's traffic with the service. A load posts the player's entity, fetches the season
 * and its entities together, stores both in Held, registers the board and then checks for a
 * rollover. The rollover check fetches the previous season and, if its outcome has not been
 * handled yet, writes a reward message and the new end time in one transaction. Posting points
 * expires the board and loads again to record rank changes. Failed loads and rollover checks share
 * one retry count, and the flags in Held keep each kind of fetch from overlapping itself.
 */
using System.Globalization;

namespace Brindlex.Data;

// Fetching the season, posting points, and turning a finished season into mail.
public static partial class LeagueHelper
{
    public const double SECONDS_BEFORE_RETRY_LOADING = 3;
    public const int MAX_RETRY_ATTEMPTS = 10;
    const string RetryAttemptsKey = "league.retry_load_attempts";

    /// <summary>Tells whether a load started; when none did, nobody is called back.</summary>
    public static bool LoadCurrentlyActiveLeague(
        User user,
        Action? onLoadSuccess = null,
        Action? onLoadFailure = null,
        Action? onSeasonRollOver = null
    )
    {
        if (!IsUnlocked(user.Level) || Held.FetchingCurrent)
            return false;
        // Raised before the post goes out, so a second call returns false until Completed or
        // Failed lowers it.
        Held.FetchingCurrent = true;
        // The post of no points also refreshes the name, level and decorations that the others see.
        LeagueManager.SendEntity(
            BuildEntity(user, points: 0),
            sent =>
            {
                if (sent)
                    Fetch(user, previousSeason: false, Completed, Failed);
                else
                    Failed();
            }
        );
        return true;

        void Completed(LeagueInfo info)
        {
            // The order matters: the info must be held before Transform and the badge read the
            // tier from it, and before CheckSeasonRollover, which gives up when nothing is loaded.
            Held.FetchingCurrent = false;
            Held.CurrentLeagueInfo = info;
            LeaderboardStore.RegisterData(BoardKey(user), LeagueDataTransformer.Transform(info.League, info.Entities));
            PlayerDecorationHelper.UpdateLeagueBadge(GetPlayerTierIndex().ToString(CultureInfo.InvariantCulture));
            onLoadSuccess?.Invoke();
            CheckSeasonRollover(user, onSeasonRollOver);
        }

        void Failed()
        {
            // Lowered before the retry, which would otherwise be refused as a load in progress.
            // The callbacks go along with the retry, so onLoadFailure runs after each failed
            // attempt.
            Held.FetchingCurrent = false;
            onLoadFailure?.Invoke();
            RetryLoad(() => LoadCurrentlyActiveLeague(user, onLoadSuccess, onLoadFailure, onSeasonRollOver));
        }
    }

    /// <summary>Points whose post fails are not posted again.</summary>
    public static void UpdatePoints(User user, long quantity, Action? onSuccess = null, Action? onFailure = null)
    {
        // Taken before the post, since the reload replaces the held info and the old rank would be
        // lost.
        var before = Held.CurrentLeagueInfo;
        LeagueManager.SendEntity(
            BuildEntity(user, quantity),
            sent =>
            {
                if (!sent)
                {
                    onFailure?.Invoke();
                    return;
                }
                LeaderboardStore.Expire(BoardKey(user));
                // If a load is already running this one does not start, and no rank change is
                // recorded. onSuccess reports the post only and does not wait for the reload.
                LoadCurrentlyActiveLeague(user, () => UpdateRankChanges(user, before));
                onSuccess?.Invoke();
            }
        );
    }

    public static void CheckSeasonRollover(User user, Action? onSeasonRollOver)
    {
        // Needs a loaded current season to compare with, and lets one check run at a time.
        if (!IsLoaded || Held.FetchingPrevious)
            return;
        Held.FetchingPrevious = true;
        Fetch(
            user,
            previousSeason: true,
            previous =>
            {
                Held.FetchingPrevious = false;
                // Read again when the answer arrives, so the comparison uses the info held at that
                // moment.
                if (Held.CurrentLeagueInfo is { } current)
                    RollOver(new(current, previous), onSeasonRollOver);
            },
            () =>
            {
                Held.FetchingPrevious = false;
                RetryLoad(() => CheckSeasonRollover(user, onSeasonRollOver));
            }
        );
    }

    /// <summary>Ids that nobody at the top of the player's group has. After a failure nobody is called.</summary>
    public static void GenerateUniqueUserIdsForLeague(int quantity, Action<List<int>> onComplete) =>
        LeagueManager.GetEntities(
            EntitiesRequest(Vesker.User),
            answer =>
            {
                var ids = answer.TopEntities.Map(entity =>
                    LeagueDataTransformer.TransformIndividualEntry(entity).EntryId
                );
                // Counts on from the highest id: 3, 9 and 5 with a quantity of 2 give 10 and 11.
                // With no entries DefaultIfEmpty supplies 0, so the ids start at 1 and Max does
                // not throw.
                onComplete([.. Enumerable.Range(ids.DefaultIfEmpty().Max() + 1, quantity)]);
            },
            ActionExtensions.Empty
        );

    /// <summary>
    /// Compares the stored end time with both seasons to decide whether the previous one still has
    /// to be reported. Say it ended on day 7 and the current one ends on day 14: a stored day 7
    /// goes on and stores day 14, and the next check stops because 14 is later than 7.
    /// </summary>
    static void RollOver(LeagueSeasonRolloverData seasons, Action? onSeasonRollOver)
    {
        var previous = seasons.PreviousLeagueInfo.League;
        var current = seasons.LeagueInfo.League;
        // A null from UnlessFurtherAhead becomes the default date, which below means that no
        // season has been seen yet.
        var stored =
            Tollver.UnlessFurtherAhead(CurSeasonEndTime, Tollver.TimeUntil(current.League.End)) ?? default(DateTime);
        if (stored > previous.League.End)
            return;
        // The season ended between the two fetches. Its outcome is not known before the next load, which would pay it again.
        if (previous.League.End >= current.League.End)
            return;
        // On first sight only the end time is stored, with no message. Otherwise a message needs a
        // rank of at least 1 and tier indexes that are not negative.
        var firstSight = stored == default;
        var tookPart = previous.LatestRank >= 1 && previous.Tier.Index >= 0 && current.Tier.Index >= 0;

        // The end time and the message are committed together, so a reward is not stored without
        // the mark that stops it from being given again. Leaving without Commit rolls both back.
        using (var transaction = new Transaction())
        {
            CurSeasonEndTime = current.League.End;
            // The rollback undoes the database only: in memory the new end time holds for this run.
            if (!firstSight && !tookPart)
                return;
            if (!firstSight)
            {
                MailboxMessageStore.Create(
                    MailboxMessage.MessageTypes.LeagueReward,
                    Results(previous, current.Tier.Index),
                    SystemTime.Now
                );
                // Runs inside the transaction, so an exception thrown here skips the commit.
                onSeasonRollOver?.Invoke();
            }
            transaction.Commit();
        }
        BrindlexLogger.LeaguePlacement(current.BucketIndex, current.Tier.Index, current.LatestRank, current.League.End);
    }

    /// <summary>
    /// The rewards are worked out now and kept in the message. The tier played in comes from the
    /// finished season, the new tier from the current one.
    /// </summary>
    static LeagueMailboxData Results(LeagueManager.LeagueResponse season, int newTier) =>
        new(
            season.League.CurEndTime,
            (int)season.LatestRank,
            season.LatestScore,
            season.BucketIndex,
            season.Tier.Index,
            newTier,
            GetEndOfSeasonRewards(season.Tier.Index, newTier, (int)season.LatestRank, season.LatestScore)
        );

    /// <summary>Asks for both halves of a season at once, and answers exactly once.</summary>
    static void Fetch(User user, bool previousSeason, Action<LeagueInfo> onSuccess, Action onFailure)
    {
        var request = EntitiesRequest(user);
        LeagueManager.LeagueEntitiesResponse? entities = null;
        LeagueManager.LeagueResponse? league = null;
        // Set before either request, so an answer that comes at once cannot end the wait early.
        // Each request must call exactly one of its callbacks, once.
        var outstanding = 2;
        LeagueManager.GetEntities(request, answer => Answered(() => entities = answer), () => Answered());
        // Only this half is told which season is meant, and RollOver reads only this half.
        LeagueManager.GetLeague(
            LeagueId,
            request.EntityId,
            answer => Answered(() => league = answer),
            () => Answered(),
            previousSeason
        );

        // Failures count down too: if the entities arrive and the league then fails, the count
        // goes 2, 1, 0 and onFailure runs, since league is still null.
        void Answered(Action? keep = null)
        {
            keep?.Invoke();
            if (--outstanding > 0)
                return;
            if (league != null && entities != null)
                onSuccess(new LeagueInfo(league, entities));
            else
                onFailure();
        }
    }

    static LeagueManager.LeagueEntitiesRequest EntitiesRequest(User user) =>
        new()
        {
            Above = SettingStore.GetInt("league.num_entries_above_player"),
            Below = SettingStore.GetInt("league.num_entries_below_player"),
            Top = SettingStore.GetInt("league.num_top_entries"),
            EntityId = EntityId(user),
            LeagueId = LeagueId,
            WithEntityData = true,
        };

    /// <summary>
    /// Schedules the action after 3 seconds unless 10 retries are already counted. Loads and
    /// rollover checks draw on the same count, and a success does not reset it here.
    /// </summary>
    static void RetryLoad(Action action)
    {
        var attempts = SessionStore.GetInt(RetryAttemptsKey, 0);
        if (attempts >= MAX_RETRY_ATTEMPTS)
            return;
        var player = Lifetime.Player;
        World.Schedule(
            SECONDS_BEFORE_RETRY_LOADING,
            () =>
            {
                // The lifetime was captured when the retry was scheduled, so a retry is dropped if
                // that player's lifetime has ended since.
                if (!player.Ended)
                    action();
            }
        );
        SessionStore.Set(RetryAttemptsKey, attempts + 1);
    }

    /// <summary>
    /// Runs as the load's success callback, when the held info and the board are already new.
    /// Without an earlier info, or with the same rank, there is nothing to record.
    /// </summary>
    static void UpdateRankChanges(User user, LeagueInfo? before)
    {
        if (
            before == null
            || Held.CurrentLeagueInfo is not { } after
            || before.Entities.SelfEntity.Rank == after.Entities.SelfEntity.Rank
        )
            return;
        if (LeaderboardStore.GetData(BoardKey(user)) is { } board)
            LeaderboardStore.AddRankChanges(
                LeagueDataTransformer.Transform(before.Entities, after.Entities, board.Leaderboard)
            );
    }

    /// <summary>
    /// The profile is written as JSON into EntityData, and an answer's entries are read back
    /// through EntityDataObject.
    /// </summary>
    static LeagueManager.Entity BuildEntity(User user, long points) =>
        new()
        {
            EntityId = EntityId(user),
            Points = points,
            EntityData = Json.Write(
                new LeagueManager.EntityData
                {
                    FacebookId = user.FacebookId,
                    Name = user.Name,
                    Level = user.Level,
                    EquippedDecorations = PlayerDecorationHelper.GetActiveDecorations(),
                    ClubName = user.ClubName,
                    ClubIcon = user.ClubIcon,
                }
            ),
        };

    /// <summary>
    /// The culture is fixed because this text serves both as the service's entity id and as part of
    /// the board key.
    /// </summary>
    static string EntityId(User user) => user.Id.ToString(CultureInfo.InvariantCulture);

    static Leaderboard.Key BoardKey(User user) =>
        LeaderboardStore.Key(LeaderboardType.LEAGUE_LEADERBOARD, EntityId(user));
}
