/*
 * Sends three kinds of request to the league service: posting a player's entity, asking for the
 * entities around a player, and asking for the standing itself. The two questions go through Ask,
 * which turns the body into a typed answer, and all three end in Send. Each request ends in at
 * most one of its callbacks, and in neither once the player who asked has ended.
 */
using System.Text.Json;

namespace Brindlex.Data;

/// <summary>The client of the league service, which groups players into tiers and buckets and rolls the seasons over.</summary>
public static partial class LeagueManager
{
    const string BasePath = "/platform/league/api/";
    const float TimeoutSeconds = 10;

    /// <summary>
    /// Success means only that the request succeeded; the reply's body is ignored.
    /// </summary>
    public static void SendEntity(Entity entity, Action<bool> onComplete) =>
        Send(
            HTTP.AuthPOSTJson(HTTP.URLFor($"{BasePath}entities/{entity.EntityId}"), entity, authMandatory: false),
            _ => onComplete(true),
            () => onComplete(false)
        );

    /// <summary>
    /// Uses the same address as GetLeague; the POST body says which entities are wanted.
    /// </summary>
    public static void GetEntities(
        LeagueEntitiesRequest requestData,
        Action<LeagueEntitiesResponse> onSuccess,
        Action onFail
    ) =>
        Ask(
            HTTP.AuthPOSTJson(
                StandingUrl(requestData.LeagueId, requestData.EntityId),
                requestData,
                authMandatory: false
            ),
            onSuccess,
            onFail
        );

    /// <summary>
    /// The query value is .NET's capitalised "True" or "False".
    /// </summary>
    public static void GetLeague(
        string leagueId,
        string entityId,
        Action<LeagueResponse> onSuccess,
        Action onFail,
        bool previousSeason
    ) =>
        Ask(
            HTTP.AuthGET(StandingUrl(leagueId, entityId), [new("previous", previousSeason.ToString())]),
            onSuccess,
            onFail
        );

    static string StandingUrl(string leagueId, string entityId) =>
        HTTP.URLFor($"{BasePath}leagues/{leagueId}/entities/{entityId}");

    static void Ask<T>(HTTPRequest request, Action<T> onSuccess, Action onFail)
        where T : class =>
        Send(
            request,
            body =>
            {
                if (Read<T>(body) is { } answer)
                    onSuccess(answer);
                else
                    onFail();
            },
            onFail
        );

    // An answer that comes after a wipe or a switch of account would give one player's league to another.
    static void Send(HTTPRequest request, Action<string> onSuccess, Action onFail)
    {
        // Taken before sending, so that the callbacks test the player who asked and not whoever is
        // current when the answer arrives.
        var player = Lifetime.Player;
        request.Send(
            response =>
            {
                if (!player.Ended)
                    onSuccess(response.Body);
            },
            _ =>
            {
                if (!player.Ended)
                    onFail();
            },
            requestTimeout: TimeoutSeconds
        );
    }

    /// <summary>
    /// Null means failure to Ask, whether the body was malformed or the JSON literal null; only the
    /// former is logged.
    /// </summary>
    static T? Read<T>(string body)
        where T : class
    {
        try
        {
            return Json.Read<T>(body);
        }
        catch (JsonException error)
        {
            Log.Exception("LeagueReplyException", error.Message);
            return null;
        }
    }
}
