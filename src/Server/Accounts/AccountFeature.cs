namespace Brindlex.Server;

sealed class AccountFeature() : Feature("accounts")
{
    sealed record SignIn(string CredentialType, string CredentialIdentifier);

    sealed record OptOut(string CredentialIdentifier);

    const string Guest = "unique_identifier";

    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS accounts (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, credential_hash TEXT NOT NULL UNIQUE,
                    created_at TEXT NOT NULL, created_by_request TEXT NOT NULL, sync_mark TEXT NOT NULL DEFAULT '');
                CREATE TABLE IF NOT EXISTS tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
                """,
        ];

    public override void Map(Routes routes)
    {
        routes.Web.MapPost("/api/create_account", http => CreateAccount(routes.Store, http));
        routes.Web.MapPost(
            "/api/login",
            http => Http.Send(http, new { UserId = Accounts.Require(routes.Store, http) })
        );
        routes.Changes("unlink_all_credentials", UnlinkAll);
        routes.Changes<OptOut>("pii_opt_out", BecomeGuest);
    }

    static async Task CreateAccount(Store store, HttpContext http)
    {
        var signIn = (await Http.Read(http)).As<SignIn>();
        // Another provider's word could not be checked from here, and would open the account to anyone who knows its id.
        if (signIn.CredentialType != Guest)
            throw Http.Bad("Only guests sign in here.", StatusCodes.Status403Forbidden);
        var credential = GuestCredential(signIn.CredentialIdentifier);

        // A game whose token is unknown wipes its data.
        var reply = store.ChangeOnDisk(db =>
        {
            var (id, isNew) = Accounts.FindOrCreate(db, credential, Http.RequestId(http));
            return new
            {
                Token = Accounts.IssueToken(db, id),
                UserId = id,
                NewUser = isNew,
            };
        });
        await Http.Send(http, reply);
    }

    static void UnlinkAll(Request request)
    {
        Accounts.SetCredential(request.Db, request.Account, $"nobody/{Guid.NewGuid()}");
        request.Reply("UnlinkedAllCredentials");
    }

    static void BecomeGuest(Request request, OptOut optOut)
    {
        Accounts.SetCredential(request.Db, request.Account, GuestCredential(optOut.CredentialIdentifier));
        request.Reply("PiiOptOutSuccess");
    }

    static string GuestCredential(string identifier) =>
        identifier == "" ? throw Http.Bad("No identifier.") : $"{Guest}/{identifier}";
}
