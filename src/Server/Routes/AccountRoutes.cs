/*
 * Creates guest accounts, confirms sign-ins and changes the credential by which an account is
 * found. Creation and login are plain HTTP posts, while the two credential changes arrive as
 * events on the channel for an account that is already known. All of them hand credentials to
 * Accounts as a kind, a slash and an identifier, and creation and opting out must build that text
 * alike.
 */
namespace Brindlex.Server;

static class AccountRoutes
{
    /// <summary>
    /// Both the accepted credential type and the prefix of stored credentials, so another value
    /// would no longer match existing accounts.
    /// </summary>
    const string Guest = "unique_identifier";

    public static void Map(WebApplication app, Store store, EventChannel channel)
    {
        app.MapPost(
            "/api/create_account",
            async http =>
            {
                var body = await Http.Read(http);
                // Another provider's word could not be checked from here, and would open the account to anyone who knows its id.
                if (body["CredentialType"].Text != Guest)
                    throw Http.Bad("Only guests sign in here.", StatusCodes.Status403Forbidden);
                if (body["CredentialIdentifier"].Text is not { Length: > 0 } identifier)
                    throw Http.Bad("No identifier.");

                // A game whose token is unknown wipes its data.
                await Http.Send(
                    http,
                    store.ChangeOnDisk(db =>
                    {
                        var (id, isNew) = Accounts.FindOrCreate(db, $"{Guest}/{identifier}", Http.RequestId(http));
                        return new
                        {
                            Token = Accounts.IssueToken(db, id),
                            UserId = id,
                            NewUser = isNew,
                        };
                    })
                );
            }
        );

        // Issues no token; it only returns the id of the account that Require finds for the
        // request.
        app.MapPost("/api/login", http => Http.Send(http, new { UserId = Accounts.Require(store, http) }));

        channel.Changes(
            "unlink_all_credentials",
            request =>
            {
                // The random credential lacks the guest prefix, so no identifier sent to
                // create_account can spell it.
                Accounts.SetCredential(request.Db, request.Account, $"nobody/{Guid.NewGuid()}");
                request.Reply("UnlinkedAllCredentials");
            }
        );

        channel.Changes(
            "pii_opt_out",
            request =>
            {
                if (request.Payload["credential_identifier"].Text is not { Length: > 0 } identifier)
                    throw Http.Bad("No identifier.");
                // Written just as create_account looks it up, so that a later sign-in with this
                // identifier leads to the same account.
                Accounts.SetCredential(request.Db, request.Account, $"{Guest}/{identifier}");
                request.Reply("PiiOptOutSuccess");
            }
        );
    }
}
