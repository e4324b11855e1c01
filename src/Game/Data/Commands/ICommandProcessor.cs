namespace Brindlex.Data;

public interface ICommandProcessor
{
    /// <summary>
    /// Applies the command. A payload that it rejects is reported, and the command counts as applied;
    /// it throws only when something fails unexpectedly.
    /// </summary>
    void Process(Command command);
}
