/*
 * Serves the show's own social network: a person joins, signs in again with a pass, lists friends
 * and invites residents. Join stores the person and signs them in at once, while SignIn finds them
 * by the hash of their pass; both end in Admit, which hands out a token and stores its hash.
 * ForPerson turns that token back into a person through PersonOf before a friend route runs. An
 * invitation is answered later, when Friendships.Accept settles the due entry that
 * Friendships.Invite left.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Brindlex.Server;

/// <summary>The Green Room's routes: joining, signing in with a pass, and what its token lets a person ask.</summary>
sealed class GreenRoomFeature() : Feature("green_room")
{
    sealed record Setup(string[] Portraits);

    sealed record Newcomer(string Name, string Portrait);

    sealed record Visitor(string Pass);

    sealed record Admission(Member Member, string Token, DateTime Expires, string Pass);

    const int LongestName = 16;

    /// <summary>Above the ids that the game draws its opponents from.</summary>
    const long FirstPerson = 100_001;

    /// <summary>
    /// Counted from each admission. Using a token does not prolong it.
    /// </summary>
    static readonly TimeSpan TokenLife = TimeSpan.FromDays(60);

    /// <summary>
    /// The steps only work in this order, since the second drops a table that the first creates.
    /// The unique pass_hash lets a pass lead to one person at most.
    /// </summary>
    public override string[] Migrations =>
        [
            """
                CREATE TABLE green_room_people (
                    id TEXT PRIMARY KEY, name TEXT NOT NULL, portrait TEXT NOT NULL, pass_hash TEXT NOT NULL UNIQUE);
                CREATE TABLE green_room_tokens (hash TEXT PRIMARY KEY, person TEXT NOT NULL, expires INTEGER NOT NULL) WITHOUT ROWID;
                CREATE TABLE wrong_passes (address TEXT NOT NULL, at INTEGER NOT NULL);
                CREATE TABLE friendships (
                    person TEXT, resident TEXT, accepted INTEGER NOT NULL, PRIMARY KEY (person, resident)) WITHOUT ROWID;
                """,
            "DROP TABLE wrong_passes",
        ];

    /// <summary>The person whom the network has given this token, while it lasts.</summary>
    public static string? PersonOf(Db db, string token) =>
        db.Text("SELECT person FROM green_room_tokens WHERE hash = $1 AND expires >= $2", Accounts.Hash(token), db.Now);

    /// <summary>Leaves an id that nobody can sign in as, for the results of others to refer to.</summary>
    public static void Forget(Db db, string person)
    {
        // The row has to stay, because Join numbers people by counting rows and would otherwise
        // give out an id twice. The id serves as pass_hash since it is unique too, and it can
        // never equal a real hash, which has 64 hex digits.
        db.Run(
            "UPDATE green_room_people SET name = 'Guest', portrait = 'contestant', pass_hash = id WHERE id = $1",
            person
        );
        // Without this, somebody already signed in would go on being accepted by PersonOf until
        // the token expired.
        db.Run("DELETE FROM green_room_tokens WHERE person = $1", person);
        db.Run("DELETE FROM friendships WHERE person = $1", person);
    }

    // Replies that hold a pass or a token are never kept for a repeat of their request.
    public override void Map(Routes routes)
    {
        routes.KnowsHolder((db, token) => PersonOf(db, token) is { } person ? $"person {person}" : null);
        routes.Web.MapPost("/green_room/join", http => Join(routes.Store, http));
        routes.Web.MapPost("/green_room/sign_in", http => SignIn(routes.Store, http));
        routes.Web.MapGet("/green_room/friends", http => ForPerson(routes.Store, http, ListFriends));
        routes.Web.MapPost("/green_room/invitations", http => ForPerson(routes.Store, http, Invite));
        routes.Get("/green_room/members/{id}", LookUp);
        // The kind has to be the one under which Friendships.Invite adds its due entries, hence
        // the shared constant.
        routes.Settles(Friendships.Acceptance, Friendships.Accept);
    }

    static async Task Join(Store store, HttpContext http)
    {
        var newcomer = (await Http.Read(http)).As<Newcomer>();
        // Trimmed before the check, so a name of nothing but spaces has length 0 and is refused.
        // The length counts UTF-16 units, so most emoji take two of the sixteen.
        var name = newcomer.Name.Trim();
        var (content, salt) = await store.Read(db => (db.Content, db.Seed));
        if (name.Length is 0 or > LongestName || name.Any(IsUnprintable))
            throw Http.Bad("The name cannot be shown.");
        if (!content.File<Setup>("data/green_room.json").Portraits.Contains(newcomer.Portrait))
            throw Http.Bad("There is no such portrait.");

        // Pass and hash are made before the change begins, so the many rounds of hashing take up
        // none of its time.
        var pass = Passes.Make(content);
        var hash = Passes.Hash(pass, salt);
        var admission = await store.ChangeOnDisk(db =>
        {
            // With no rows yet the first person is 100001; with three rows the next is 100004.
            // This holds only as long as rows are never deleted.
            var person = $"{FirstPerson + db.Number("SELECT count(*) FROM green_room_people")}";
            db.Run("INSERT INTO green_room_people VALUES ($1, $2, $3, $4)", person, name, newcomer.Portrait, hash);
            Friendships.Begin(db, person);
            return Admit(db, person, pass);
        });
        await Http.Send(http, admission);
    }

    static async Task SignIn(Store store, HttpContext http)
    {
        var pass = (await Http.Read(http)).As<Visitor>().Pass;
        // The salt must be the seed that Join used, or no stored hash would match. Passes.Hash
        // lowers the case and drops surplus spaces, so a pass typed as "Red  Fox" equals "red
        // fox".
        var hash = Passes.Hash(pass, await store.Read(db => db.Seed));
        var admission = await store.Change(db =>
            db.Text("SELECT id FROM green_room_people WHERE pass_hash = $1", hash) is { } person
                ? Admit(db, person, pass)
                : throw Http.Bad("No such pass.", StatusCodes.Status403Forbidden)
        );
        await Http.Send(http, admission);
    }

    /// <summary>
    /// Has to run inside a change, after the person's row exists; that is why the result of Find is
    /// taken as not null. A person's other unexpired tokens stay valid, so signing in on one device
    /// does not sign out another.
    /// </summary>
    static Admission Admit(Db db, string person, string pass)
    {
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        var expires = db.Now + TokenLife;
        // Clears the expired tokens of everybody. The strict comparison fits PersonOf, which still
        // accepts a token in the very moment it expires.
        db.Run("DELETE FROM green_room_tokens WHERE expires < $1", db.Now);
        db.Run("INSERT INTO green_room_tokens VALUES ($1, $2, $3)", Accounts.Hash(token), person, expires);
        return new(GreenRoom.Find(db, person)!, token, expires, pass);
    }

    /// <summary>
    /// Checks the token and works out the answer within one change. The answer is serialised only
    /// after that change has ended, so it must be a finished value and not a query still to be run;
    /// ListFriends calls ToList for this.
    /// </summary>
    static async Task ForPerson(Store store, HttpContext http, Func<Db, string, object> answer) =>
        await Http.Send(
            http,
            await store.Change(db =>
                answer(
                    db,
                    PersonOf(db, Http.Token(http))
                        ?? throw Http.Bad("Unknown token.", StatusCodes.Status401Unauthorized)
                )
            )
        );

    static object ListFriends(Db db, string person) =>
        Friendships.Of(db, person).Select(id => GreenRoom.Find(db, id)).ToList();

    /// <summary>
    /// The reply holds null when too many invitations are open or no resident is left to ask.
    /// </summary>
    static object Invite(Db db, string person) =>
        new { invited = Friendships.Invite(db, person) is { } resident ? Member.Of(resident) : null };

    static object LookUp(Request request) =>
        GreenRoom.Find(request.Db, (string)request.Http.Request.RouteValues["id"]!)
        ?? throw Http.Bad("Nobody has this id.", StatusCodes.Status404NotFound);

    /// <summary>
    /// Looks at single UTF-16 units. The halves of an emoji count as surrogates and pass, but a
    /// zero-width joiner is a format character, so a name with a joined emoji is refused.
    /// </summary>
    static bool IsUnprintable(char letter) =>
        char.GetUnicodeCategory(letter)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator;
}
