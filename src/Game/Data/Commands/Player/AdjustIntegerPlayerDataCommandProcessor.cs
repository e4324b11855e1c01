/*
 * Adds a signed value to one of the player's stored numbers, so −3 on a stored 10 leaves 7. VIP
 * points and experience go through their own grant methods instead of being written to
 * UserDataStore here.
 */
namespace Brindlex.Data;

public sealed class AdjustIntegerPlayerDataCommandProcessor : CommandProcessor
{
    protected override string ReportName => GetType().Name;

    public override void Process(Command command)
    {
        var reference = command.Data.SafeGetString("reference", "");
        // A missing value reads as 0 and is rejected like a sent 0, since adding it would change
        // nothing.
        var value = command.Data.SafeGetInt("value", 0);
        if (reference.IsEmpty())
            Reject(command, "Player data reference was null");
        else if (value == 0)
            Reject(command, "Player data value was null");
        else if (reference == "cumulative_vip_points")
            new VipPoints().GrantXpAndGiveRewards(value);
        else if (reference == UserData.CUMULATIVE_XP)
            new User().GrantXp(value);
        else
            UserDataStore.Set(reference, UserDataStore.GetInt(reference, 0) + value);
    }
}
