/*
 * Credits social points for a friend who joined, then mails a FriendChallenge message that carries
 * the friend's id. Both inputs are checked before the first write, so a rejected command leaves
 * the points as they were.
 */
using System.Text.Json;

namespace Brindlex.Data;

public sealed class FriendJoinedCommandProcessor : CommandProcessor
{
    protected override string ReportName => GetType().Name;

    public override void Process(Command command)
    {
        // The points must be written as a real number: 5.0, not 5.
        var given = command.Data.GetProperty("social_points");
        // Anything that is not a number, such as the text "5.0", also becomes 0 and is rejected
        // below.
        var points =
            given.ValueKind == JsonValueKind.Number && !given.TryGetInt64(out _) ? (float)given.GetDouble() : 0;
        if (points <= 0)
            Reject(command, "Social points was <= 0");
        else if (command.Data.SafeGetString("friend_facebook_id", null) is not { Length: > 0 } friend)
            Reject(command, "Friend facebook ID was missing");
        else
        {
            UserDataStore.Set("social_points", UserDataStore.GetFloat("social_points", 0) + points);
            Mail(command, MailboxMessage.MessageTypes.FriendChallenge, new { recipient_facebook_id = friend });
        }
    }
}
