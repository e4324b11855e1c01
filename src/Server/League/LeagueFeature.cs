namespace Brindlex.Server;

/// <summary>One league of one tier, whose points start anew each week.</summary>
sealed class LeagueFeature() : Feature("league")
{
    const string Standings = "/platform/league/api/leagues/{league}/entities/{user}";

    static readonly object Tier = new
    {
        index = 0,
        bucketCapacity = 50,
        strategyOptions = new { RANK_PERCENTAGE_STRATEGY_TOP = "20", RANK_PERCENTAGE_STRATEGY_BOTTOM = "20" },
    };

    public override void Map(Routes routes)
    {
        var app = routes.Web;
        var store = routes.Store;
        app.MapPost(
            "/platform/league/api/entities/{user}",
            async http =>
            {
                var account = Self(store, http);
                var entity = await Http.Read(http);
                await Http.Send(
                    http,
                    store.ChangeOnce(
                        account,
                        Http.RequestId(http),
                        db =>
                        {
                            Scores.Add(
                                db,
                                Board(Period.Week(store.Now)),
                                account,
                                entity["point"].As<long>(),
                                entity["entityData"].Text
                            );
                            return "{}";
                        }
                    )
                );
            }
        );

        app.MapPost(
            Standings,
            async http =>
            {
                var account = Self(store, http);
                var asked = await Http.Read(http);
                var all = store.Read(db =>
                    Scores.Ranked(db, Board(Period.Week(store.Now, asked["previous"].As<bool>() ? -1 : 0)))
                );
                var self = all.Find(row => row.Account == account) ?? new(account, 0, all.Count + 1, null);
                await Http.Send(
                    http,
                    new
                    {
                        topEntities = all.Take(Count("top")).Select(Entity),
                        aboveEntities = all.Take(self.Rank - 1).TakeLast(Count("above")).Select(Entity),
                        belowEntities = all.Skip(self.Rank).Take(Count("below")).Select(Entity),
                        selfEntity = Entity(self),
                        tierIndex = 0,
                        totalEntityNumber = all.Count,
                    }
                );

                int Count(string key) => (int)Math.Clamp(asked[key].As<long>(), 0, 200);
            }
        );

        app.MapGet(
            Standings,
            http =>
            {
                var account = Self(store, http);
                var season = Period.Week(store.Now, http.Request.Query["previous"] == "True" ? -1 : 0);
                var self = store.Read(db => Scores.Ranked(db, Board(season))).Find(row => row.Account == account);
                return Http.Send(
                    http,
                    new
                    {
                        bucketIndex = 0,
                        entityId = account.ToString(),
                        entityData = self?.Data ?? "{}",
                        latestRank = self?.Rank ?? 0,
                        latestScore = self?.Score ?? 0,
                        league = new
                        {
                            id = http.Request.RouteValues["league"],
                            curStartTime = new DateTimeOffset(season.Start).ToUnixTimeSeconds(),
                            curEndTime = new DateTimeOffset(season.End).ToUnixTimeSeconds(),
                            tiers = new[] { Tier },
                        },
                        tier = Tier,
                    }
                );
            }
        );
    }

    static long Self(Store store, HttpContext http)
    {
        var account = Accounts.Require(store, http);
        return account.ToString().Equals(http.Request.RouteValues["user"])
            ? account
            : throw Http.Bad("Not yours.", StatusCodes.Status403Forbidden);
    }

    static string Board(Period season) => $"league|{season.Number}";

    static object Entity(Standing row) =>
        new
        {
            entityId = row.Account.ToString(),
            entityData = row.Data ?? "{}",
            point = row.Score,
            rank = row.Rank,
        };
}
