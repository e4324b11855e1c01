/*
 * Answers the game's league calls: posting points, listing the players around one's own place, and
 * showing one's standing with the rules of the tiers. Each handler runs CheckPath before it
 * touches a season, directly or through Season. The board comes from Seasons.Current, which seats
 * a player who has no seat this week, or from Seasons.Previous, which may give null. Scores and
 * ranks are then read through Boards and Seasons, and EntityData describes each player shown.
 */
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>The league service. It names the players as "entities", and says of each what the others are to see of them.</summary>
sealed class LeagueFeature() : Feature("league")
{
    sealed record Post(long Point, string EntityData);

    sealed record Wanted(int Above, int Below, int Top, bool Previous = false);

    sealed record Portrait(int Level = 1);

    const string Standings = "/platform/league/api/leagues/{league}/entities/{user}";

    public override string[] Migrations =>
        [
            "CREATE TABLE league_entities (account INTEGER PRIMARY KEY, data TEXT NOT NULL)",
            "DROP TABLE league_entities",
        ];

    public override void Map(Routes routes)
    {
        routes.Post<Post>("/platform/league/api/entities/{user}", AddPoints);
        routes.Post<Wanted>(Standings, Entities, changes: false);
        routes.Get(Standings, Standing);
    }

    static object AddPoints(Request request, Post post)
    {
        CheckPath(request);
        var db = request.Db;
        // The server's copy of the level may be behind.
        var board = Seasons.Current(
            db,
            request.Account,
            Math.Max(LevelIn(post.EntityData), request.Copy.NumberValue("level"))
        );
        // Comes after the board is found, since the limit depends on its type. Zero passes, so a
        // post without points still seats the player.
        if (!LeaderboardFeature.IsPossible(db, board, post.Point))
            throw Http.Bad("No match pays that.");
        // The game also posts no points, whenever it loads the league.
        if (post.Point > 0 && !MatchPace.Allows(db, request.Account, board.Type))
            throw Http.Bad("Matches take longer.");
        // Points for a settled season are dropped, yet the answer is the same as for points that
        // count.
        if (!board.IsSettled)
            Boards.Score(db, board, request.Account, post.Point);
        return new { };
    }

    static object Entities(Request request, Wanted wanted)
    {
        var db = request.Db;
        // Only an earlier season can be missing, as Seasons.Current returns a board in every case.
        var board =
            Season(request, wanted.Previous) ?? throw Http.Bad("No earlier season.", StatusCodes.Status404NotFound);
        var all = Boards.Standings(db, board);
        // Relies on the player having a seat on the board, which holds for both kinds of season.
        // The slices below need ranks that run from 1 without gaps: at rank 5 with two wanted on
        // each side, they give ranks 3 and 4, then 6 and 7.
        var own = all.Find(row => row.Id == request.Account)!;
        return new
        {
            topEntities = all.Take(wanted.Top).Select(Entity),
            aboveEntities = all.Take(own.Rank - 1).TakeLast(wanted.Above).Select(Entity),
            belowEntities = all.Skip(own.Rank).Take(wanted.Below).Select(Entity),
            selfEntity = Entity(own),
            tierIndex = Seasons.TierOf(board),
            totalEntityNumber = all.Count,
        };

        object Entity(Standing row) =>
            new
            {
                entityId = $"{row.Id}",
                entityData = EntityData(db, board, row.Id),
                point = row.Score,
                rank = row.Rank,
            };
    }

    static object Standing(Request request)
    {
        var db = request.Db;
        // Any value but exactly "True" means the current season.
        var board = Season(request, previous: request.Http.Request.Query["previous"] == "True");
        var seat = board == null ? null : Seasons.SeatOf(db, board, request.Account);
        // Without an earlier season the reply is still complete: last week's dates, rank 0, score
        // 0 and tier 0. With one, the final rank is used once settling has stored it, and until
        // then the rank is worked out live.
        var week = board == null ? Period.Week(db.Now, -1) : Period.Week(board.Start);
        return new
        {
            bucketIndex = board?.Group ?? 0,
            entityId = $"{request.Account}",
            entityData = EntityData(db, board, request.Account),
            latestRank = board == null
                ? 0
                : seat!.FinalRank ?? Boards.Standings(db, board).Find(row => row.Id == request.Account)!.Rank,
            latestScore = seat?.Score ?? 0,
            league = new
            {
                id = Seasons.LeagueId(db),
                curStartTime = new DateTimeOffset(week.Start).ToUnixTimeSeconds(),
                curEndTime = new DateTimeOffset(week.End).ToUnixTimeSeconds(),
                tiers = Enumerable.Range(0, Seasons.TierCount).Select(Tier),
            },
            tier = Tier(board == null ? 0 : Seasons.TierOf(board)),
        };

        // Nobody rises from the top tier, index 13 of 14, or falls from tier 0, so those shares
        // are 0.
        object Tier(int index) =>
            new
            {
                index,
                bucketCapacity = Seasons.Capacity(db),
                strategyOptions = new
                {
                    RANK_PERCENTAGE_STRATEGY_TOP = $"{(index == Seasons.TierCount - 1 ? 0 : Seasons.PercentPromoted(db))}",
                    RANK_PERCENTAGE_STRATEGY_BOTTOM = $"{(index == 0 ? 0 : Seasons.PercentDemoted(db))}",
                },
            };
    }

    static Board? Season(Request request, bool previous)
    {
        CheckPath(request);
        return previous
            ? Seasons.Previous(request.Db, request.Account)
            : Seasons.Current(request.Db, request.Account, request.Copy.NumberValue("level"));
    }

    static void CheckPath(Request request)
    {
        var path = request.Http.Request.RouteValues;
        // A route value is an object, so Equals compares the contents as strings, where == would
        // compare references.
        if (!$"{request.Account}".Equals(path["user"]))
            throw Http.Bad("Not yours.", StatusCodes.Status403Forbidden);
        // The route for points has no league in its path, so this check is skipped there.
        if (path["league"] is string league && league != Seasons.LeagueId(request.Db))
            throw Http.Bad("No such league.", StatusCodes.Status404NotFound);
    }

    /// <summary>
    /// The level comes from text that the game sends, so broken JSON is answered as a bad request.
    /// AddPoints takes the higher of this and the server's own, and it matters only when a seat is
    /// being found, where it sets the stake.
    /// </summary>
    static int LevelIn(string entityData)
    {
        try
        {
            return Wire.Read<Portrait>(entityData).Level;
        }
        catch (JsonException error)
        {
            throw Http.Bad(error.Message);
        }
    }

    /// <summary>
    /// Returns JSON as a string, which the replies then carry as a plain text field. Without a
    /// board a resident's badge is null, and without a club so are the club's name and icon.
    /// </summary>
    static string EntityData(Db db, Board? board, long account)
    {
        var card = new PlayerCopy(db, account).Card();
        // A resident wears the badge of the league that it plays in.
        if (db.Residents.ByAccount(account) != null)
            card.Decorations["league_badge"] = board?.Division;
        var club = ClubTable.Card(db, account);
        return Wire.Write(
            new
            {
                facebook_id = card.SocialId,
                level = card.Level,
                name = card.Name,
                equipped_decorations = card.Decorations,
                club_name = club?.Name,
                icon = club?.Icon,
            }
        );
    }
}
