/*
 * Reads the club's result straight from the command's JSON and posts one message, either a win
 * with its reward or a try-again notice.
 */
namespace Brindlex.Data;

/// <summary>Tells how the club did on the leaderboard of club activity.</summary>
public sealed class ClubLeaderboardCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var reference = command.Data.SafeGetString("reward_reference", "");
        var quantity = command.Data.SafeGetInt("reward_quantity", 0);
        // GetProperty throws when the key is missing, which makes the command fail and be retried,
        // while the fields read through the SafeGet methods have a default to fall back on.
        var name = command.Data.GetProperty("club_name").GetString();
        var icon = command.Data.GetProperty("club_icon").GetString();
        var rank = command.Data.SafeGetInt("rank", 0);

        // The reward quantity alone decides the branch: 0 gives club_won = false and leaves the
        // reward fields out, whatever the rank. The two anonymous types differ, which compiles
        // because the parameter's type is object.
        Mail(
            command,
            MailboxMessage.MessageTypes.ClubLBReward,
            quantity != 0
                ? new
                {
                    title_translation_key = "mailbox_title.club_leaderboard_reward",
                    body_translation_key = "mailbox_body.club_leaderboard_reward",
                    reward_image_reference = reference,
                    reward_type = Reward.ModelFromString(command.Data.SafeGetString("reward_model", null)).ToString(),
                    reference,
                    quantity,
                    club_won = true,
                    club_name = name,
                    club_icon = icon,
                    rank,
                }
                : new
                {
                    title_translation_key = "mailbox_title.club_leaderboard_try_again",
                    body_translation_key = "mailbox_body.club_leaderboard_try_again",
                    club_won = false,
                    club_name = name,
                    club_icon = icon,
                    rank,
                }
        );
    }
}
