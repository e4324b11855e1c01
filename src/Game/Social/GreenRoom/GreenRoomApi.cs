/*
 * Sends the Green Room's requests and turns the replies into typed answers. Each public method
 * picks a path, a body and a token and leaves the rest to Send, which runs the exchange as a
 * coroutine and calls done at its end. Joining and signing in carry no token, Friends and Invite
 * use the kept admission's, and LookUp uses the game account's own. Read also serves
 * GreenRoomAdmission when it restores what was stored.
 */
using System.Collections;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <summary>
/// The requests of the Green Room. Each is answered once, in a later frame. They go past the game's own client, which
/// reports what it sends and would not send them before there is an account.
/// </summary>
static class GreenRoomApi
{
    /// <param name="Status">0 when no reply came.</param>
    public readonly record struct Answer<T>(T? Value, int Status)
        where T : class
    {
        public bool TokenIsUnknown => Status == 401;
        /// <summary>
        /// When a sign-in is refused, GreenRoomNetwork gives up the admission it holds.
        /// </summary>
        public bool Refused => Status == 403;
        public bool MustWait => Status == 429;
    }

    public sealed record Invitation([property: JsonPropertyName("invited")] GreenRoomMember? Invited);

    const double Seconds = 15;

    public static void Join(string name, string portrait, Action<Answer<GreenRoomAdmission>> done) =>
        Send(HttpMethod.Post, "join", new { name, portrait }, null, done);

    public static void SignIn(string pass, Action<Answer<GreenRoomAdmission>> done) =>
        Send(HttpMethod.Post, "sign_in", new { pass }, null, done);

    public static void Friends(Action<Answer<List<GreenRoomMember>>> done) =>
        Send(HttpMethod.Get, "friends", null, GreenRoomAdmission.Kept?.Token, done);

    public static void Invite(Action<Answer<Invitation>> done) =>
        Send(HttpMethod.Post, "invitations", null, GreenRoomAdmission.Kept?.Token, done);

    /// <summary>Any player may ask, also a guest.</summary>
    public static void LookUp(string id, Action<Answer<GreenRoomMember>> done)
    {
        if (Settings.HasToken)
            Send(HttpMethod.Get, "members/" + Uri.EscapeDataString(id), null, Settings.AuthToken, done);
        else
            World.Post(() => done(default));
    }

    /// <summary>
    /// Gives null for malformed JSON. The warning names only the type, because the text itself may
    /// hold a token or a pass.
    /// </summary>
    public static T? Read<T>(string json)
        where T : class
    {
        try
        {
            return Json.Read<T>(json);
        }
        catch (JsonException)
        {
            Log.Warning($"The Green Room's {typeof(T).Name} cannot be read.");
            return null;
        }
    }

    static void Send<T>(HttpMethod method, string path, object? body, string? token, Action<Answer<T>> done)
        where T : class
    {
        Dictionary<string, string> headers = new() { ["Content-Type"] = "application/json" };
        if (token != null)
            headers["Authorization"] = "Bearer " + token;
        World.Run(Exchange());

        IEnumerator Exchange()
        {
            var bytes = body == null ? null : Encoding.UTF8.GetBytes(Json.Write(body));
            using var transfer = new WebTransfer(method, HTTP.URLFor("/green_room/" + path), bytes, headers, Seconds);
            yield return transfer.Finished;
            // Value is null both after a transfer error and when the reply cannot be read. The
            // second case can come with status 200, so success shows in Value and not in Status.
            done(new(transfer.Error == null ? Read<T>(transfer.Text) : null, transfer.Status));
        }
    }
}
