namespace Brindlex.Match;

/// <summary>Notes that the pack which an event put in place of the stage's own has been played.</summary>
public sealed class PackOverrideCompleter(Stage stage) : DefaultModelSubscriber
{
    public override void EndGame(Logic model) => stage.MarkOverridePlayed();
}
