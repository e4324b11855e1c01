/*
 * Credits progress to the achievement action named in the command, once the data yields an action
 * text and a whole amount above zero.
 */
namespace Brindlex.Data;

public sealed class AchievementProgressCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        if (Text(command.Data, "action") is not { } action)
            Reject(command, "Action was null");
        else if (Whole(command.Data, "amount") is not (> 0 and var amount))
            Reject(command, "Amount was <= 0");
        else
            AchievementHelper.AddProgress(action, amount);
    }
}
