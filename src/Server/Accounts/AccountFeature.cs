/*
 * Serves account creation, login and changes to linked credentials. Map registers two web
 * endpoints, which find the account themselves, and the commands, which act on the account of the
 * request. Provider identities are rows in the credentials table, while a guest's identifier is
 * hashed into the account's own row. Signing in and linking with a provider both pass through
 * IsVouchedFor first. When a link conflicts, the reply carries a token for the other account, and
 * TakeOverCredential accepts that token to move the credential over.
 */
namespace Brindlex.Server;

/// <summary>Opening an account with a credential, and changing which credentials open it.</summary>
sealed class AccountFeature() : Feature("accounts")
{
    sealed record Proof(string? AccessToken = null, string? AuthCode = null, string? IdToken = null);

    /// <summary>
    /// A guest sends no proof, so CredentialParams may be null here, unlike in Link.
    /// </summary>
    sealed record SignIn(string CredentialType, string CredentialIdentifier, Proof? CredentialParams = null);

    sealed record Link(string CredentialType, string CredentialId, Proof CredentialParams);

    sealed record TakeOver(string CredentialType, string ExistingUserApiToken);

    sealed record Unlink(string CredentialType);

    sealed record OptOut(string CredentialIdentifier);

    /// <summary>
    /// Filled by Map, which must run before IsVouchedFor can ask the other providers.
    /// </summary>
    ServerOptions options = null!;

    /// <summary>
    /// The two unique keys on credentials carry the rule of Credentials.Link: its INSERT OR REPLACE
    /// removes both the identifier's row under another account and the account's earlier identifier
    /// of that type.
    /// </summary>
    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS accounts (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, credential_hash TEXT NOT NULL UNIQUE,
                    created_at TEXT NOT NULL, created_by_request TEXT NOT NULL, sync_mark TEXT NOT NULL DEFAULT '');
                CREATE TABLE IF NOT EXISTS tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
                """,
            """
                CREATE TABLE credentials (
                    type TEXT, identifier TEXT, account INTEGER NOT NULL, PRIMARY KEY (type, identifier), UNIQUE (account, type));
                """,
            "ALTER TABLE accounts ADD COLUMN playing_token TEXT",
        ];

    public override void Map(Routes routes)
    {
        options = routes.Options;
        routes.KnowsHolder((db, token) => Accounts.Of(db, token) is { } account ? $"{account}" : null);
        routes.Web.MapPost("/api/create_account", http => CreateAccount(routes.Store, http));
        routes.Web.MapPost(
            "/api/login",
            async http => await Http.Send(http, new { UserId = await routes.Store.Change(db => LogIn(db, http)) })
        );
        // Not Changes, which stores the reply for repeats: a conflict's reply holds a token. Linking twice does no
        // harm.
        routes.Reads<Link>("link_credential", LinkCredential);
        // Needs the stored reply: a repeat that ran again would find its token revoked and be
        // refused.
        routes.Changes<TakeOver>("link_credential_existing", TakeOverCredential);
        routes.Changes<Unlink>("unlink_credential", UnlinkCredential);
        routes.Changes("unlink_all_credentials", UnlinkAll);
        routes.Changes<OptOut>("pii_opt_out", BecomeGuest);
    }

    async Task CreateAccount(Store store, HttpContext http)
    {
        var signIn = (await Http.Read(http)).As<SignIn>();

        // Written through to the disk: if a loss of power undid the token, the game would wipe its data.
        var reply = await store.ChangeOnDisk(db =>
        {
            // A guest's identifier is its whole credential, so it is looked up directly; other
            // types must be proved first. The request's id lets a repeated creation be recognised
            // as the same one.
            var (id, isNew) =
                signIn.CredentialType == Credentials.Guest
                    ? Accounts.FindOrCreate(db, GuestCredential(signIn.CredentialIdentifier), Http.RequestId(http))
                    : FindOrCreateLinked(db, signIn, Http.RequestId(http));
            var token = Accounts.IssueToken(db, id);
            // Makes this the playing token. Tokens issued before still open the account.
            Accounts.PlayWith(db, id, token);
            return new
            {
                Token = token,
                UserId = id,
                // A game that was killed before its first upload still has to bring all it has.
                NewUser = isNew || new PlayerCopy(db, id).Mark == "",
            };
        });
        await Http.Send(http, reply);
    }

    /// <summary>
    /// Issues no token: it makes the caller's existing one the playing token, and an unknown one
    /// ends in a 401.
    /// </summary>
    static long LogIn(Db db, HttpContext http)
    {
        var account = Accounts.Require(db, http);
        Accounts.PlayWith(db, account, Http.Token(http));
        return account;
    }

    (long Id, bool IsNew) FindOrCreateLinked(Db db, SignIn signIn, string requestId)
    {
        var (type, identifier, proof) = signIn;
        // Comes before the lookup, as otherwise knowing somebody's identifier would be enough to
        // get a token for the account.
        if (!IsVouchedFor(db, type, identifier, proof))
            throw Http.Bad("The provider does not vouch for this credential.", StatusCodes.Status403Forbidden);
        if (Credentials.Owner(db, type, identifier) is { } known)
            return (known, Accounts.WasCreatedBy(db, known, requestId));

        // The random credential matches no account, so this inserts a new one. The link below is
        // what lets the provider's identity find it next time.
        var created = Accounts.FindOrCreate(db, NoCredential(), requestId);
        Credentials.Link(db, created.Id, type, identifier);
        return created;
    }

    /// <summary>
    /// Failed proof and conflict are ordinary replies here, not refusals. A conflict leaves the
    /// links as they are and lets the player compare the two accounts.
    /// </summary>
    void LinkCredential(Request request, Link link)
    {
        var db = request.Db;
        if (!IsVouchedFor(db, link.CredentialType, link.CredentialId, link.CredentialParams))
        {
            request.Reply("LinkCredentialFailure");
        }
        else if (Credentials.Owner(db, link.CredentialType, link.CredentialId) is { } other && other != request.Account)
        {
            request.Reply("LinkCredentialConflict", new { ConflictData = Describe(db, other) });
        }
        else
        {
            // Also reached when the account already owns the credential; the same row is then
            // written again.
            Credentials.Link(db, request.Account, link.CredentialType, link.CredentialId);
            request.Reply("LinkedCredential");
        }
    }

    /// <summary>Whoever has proved a credential of an account may have a token for it.</summary>
    static object Describe(Db db, long account)
    {
        var player = new PlayerCopy(db, account);
        var card = player.Card();
        return new
        {
            card.Name,
            FacebookId = card.SocialId,
            LastPlayedStage = player.Value("last_played_stage"),
            card.Level,
            HardCurrency = player.Quantity("hard_currency"),
            SoftCurrency = player.Quantity("soft_currency"),
            ApiToken = Accounts.IssueToken(db, account),
        };
    }

    static void TakeOverCredential(Request request, TakeOver asked)
    {
        var db = request.Db;
        // The token stands in for a new proof from the provider. Refused are an unknown token, one
        // of the asking account itself, and an account with no credential of that type.
        if (
            Accounts.Of(db, asked.ExistingUserApiToken) is not { } other
            || other == request.Account
            || Credentials.Identifier(db, other, asked.CredentialType) is not { } identifier
        )
            throw new Refusal("LinkCredentialExistingFailure");

        // The identifier had to be read before this, since linking removes the other account's
        // row.
        Credentials.Link(db, request.Account, asked.CredentialType, identifier);
        Accounts.RevokeToken(db, asked.ExistingUserApiToken);
        // Leaves a command for the account that lost the credential, naming what to remove.
        Commands.Add(
            db,
            other,
            "remove_credential",
            new { credential_type = asked.CredentialType, credential_identifier = identifier }
        );
        request.Reply("LinkedCredentialExisting");
    }

    /// <summary>
    /// The last one stays, as it may be the only way back into the account. One that is not linked is as good as unlinked:
    /// the game asks again when the reply was lost.
    /// </summary>
    static void UnlinkCredential(Request request, Unlink asked)
    {
        var isLinked = Credentials.Identifier(request.Db, request.Account, asked.CredentialType) != null;
        // Only rows in the credentials table count, not a guest credential. With one linked,
        // unlinking it is refused; with two, one may go. A type that is not linked passes, and the
        // delete then finds nothing.
        if (isLinked && Credentials.Count(request.Db, request.Account) < 2)
            throw new Refusal("UnlinkCredentialFailure");
        Credentials.Unlink(request.Db, request.Account, asked.CredentialType);
        request.Reply("UnlinkedCredential");
    }

    static void UnlinkAll(Request request)
    {
        Credentials.UnlinkAll(request.Db, request.Account);
        // Replaces the account's own credential too, so a former guest identifier no longer opens
        // it. Tokens already issued still do.
        Accounts.SetCredential(request.Db, request.Account, NoCredential());
        request.Reply("UnlinkedAllCredentials");
    }

    static void BecomeGuest(Request request, OptOut optOut)
    {
        if (GreenRoom.SocialId(request.Db, request.Account) is { } person)
            GreenRoomFeature.Forget(request.Db, person);
        Credentials.UnlinkAll(request.Db, request.Account);
        // Unlike UnlinkAll, this leaves a way back in through the given identifier. If another
        // account holds that identifier, SetCredential throws a 409.
        Accounts.SetCredential(request.Db, request.Account, GuestCredential(optOut.CredentialIdentifier));
        request.Reply("PiiOptOutSuccess");
    }

    /// <summary>
    /// True if the provider's answer to the proof is the claimed identifier. Facebook is asked with
    /// the access token, the others with AuthCode or, without one, IdToken; with neither the answer
    /// is no. A guest identifier has no provider behind it, so it can never be linked as a
    /// credential.
    /// </summary>
    bool IsVouchedFor(Db db, string type, string identifier, Proof? proof) =>
        type switch
        {
            Credentials.GreenRoom => GreenRoomFeature.PersonOf(db, proof?.AccessToken ?? "") == identifier,
            Credentials.Guest => false,
            _ => (proof?.AuthCode ?? proof?.IdToken) is { } code && options.OtherProviders(type, code) == identifier,
        };

    /// <summary>
    /// The credential_hash column is NOT NULL and UNIQUE, so even an account without a credential
    /// needs a value of its own. Only its hash is stored, so nobody can sign in with it.
    /// </summary>
    static string NoCredential() => $"nobody/{Guid.NewGuid()}";

    /// <summary>
    /// The prefix keeps guests apart from the values of NoCredential: "abc" becomes
    /// "unique_identifier/abc". An empty identifier is refused, or all guests without one would
    /// share an account.
    /// </summary>
    static string GuestCredential(string identifier) =>
        identifier == "" ? throw Http.Bad("No identifier.") : $"{Credentials.Guest}/{identifier}";
}
