/*
 * Stores a text value under the player data reference that the command names; if either text is
 * missing, the command is rejected and nothing is stored.
 */
namespace Brindlex.Data;

public sealed class SetPlayerDataCommandProcessor : CommandProcessor
{
    protected override string ReportName => GetType().Name;

    public override void Process(Command command)
    {
        if (Text(command.Data, "reference") is not { } reference)
            Reject(command, "Player data reference was null");
        else if (Text(command.Data, "value") is not { } value)
            Reject(command, "Player data value was null");
        else
            UserDataStore.Set(reference, value);
    }
}
