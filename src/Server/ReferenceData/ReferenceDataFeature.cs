using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Server;

/// <summary>A/B-test assignments with a pass for the reference data, and that data in the player's variants, with the day's showings.</summary>
sealed class ReferenceDataFeature() : Feature("reference_data")
{
    // The game asks for a new pass before each download, so none needs to outlive the process.
    readonly byte[] passKey = RandomNumberGenerator.GetBytes(32);

    Catalogue catalogue = null!;
    Store store = null!;

    /// <summary>Each may say that an account is not to be told of a showing.</summary>
    public List<Func<Db, long, Showing, bool>> Withholds { get; } = [];

    public override void Map(Routes routes)
    {
        store = routes.Store;
        catalogue = new Catalogue(routes.Options.ContentFolder);
        routes.KnowsHolder((_, token) => IsPass(token) ? AccountOf(token) : null);
        routes.Reads(
            "ab_test_load",
            request =>
            {
                request.Reply(
                    "AbTestLoad",
                    new
                    {
                        jwt = Pass(request.Account.ToString()),
                        ab_test_assignments = catalogue.Assignments(request.Account),
                        created_at = Accounts.CreatedAt(request.Db, request.Account),
                    }
                );
            }
        );
        routes.Web.MapPost(
            "/refds/depots/checksum",
            async http => await Http.Send(http, new { checksum = (await Edition(http)).Checksum })
        );
        routes.Web.MapPost("/refds/depots", async http => await Http.Send(http, (await Edition(http)).Json));
    }

    async Task<Catalogue.Edition> Edition(HttpContext http)
    {
        var pass = Http.Token(http);
        if (!IsPass(pass))
            throw Http.Bad("Unknown pass.", StatusCodes.Status401Unauthorized);

        var criteria = (await Http.Read(http))["alt_value_criteria"];
        var account = long.Parse(AccountOf(pass), CultureInfo.InvariantCulture);
        return catalogue.For(test => criteria[test].Text, await store.Read(db => ShowingsFor(db, account)));
    }

    List<Showing> ShowingsFor(Db db, long account) =>
        [
            .. db
                .Programme.Announced(db.Now)
                .Where(showing => !Withholds.Exists(withholds => withholds(db, account, showing)))
                .UnionBy(CollectionsOfLastMatch(db, account), showing => showing.Reference),
        ];

    /// <summary>The game needs their records to mail the prizes that were left unclaimed, however long ago they ended.</summary>
    static List<Showing> CollectionsOfLastMatch(Db db, long account) =>
        DateTimeOffset.TryParse(
            new PlayerCopy(db, account).Value("last_game_played_date"),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal,
            out var played
        )
        && played < db.Now
            ? db.Programme.At(played.UtcDateTime).FindAll(showing => showing.TargetModel == "JourneyCollection")
            : [];

    bool IsPass(string text) =>
        CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(text),
            Encoding.UTF8.GetBytes(Pass(AccountOf(text)))
        );

    static string AccountOf(string pass) => pass.Split('.')[0];

    string Pass(string account) =>
        $"{account}.{Convert.ToHexStringLower(HMACSHA256.HashData(passKey, Encoding.UTF8.GetBytes(account)))}";
}
