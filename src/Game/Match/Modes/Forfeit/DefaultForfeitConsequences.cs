/*
 * Quitting shows the plain exit message and changes nothing.
 */
namespace Brindlex.Match;

public sealed class DefaultForfeitConsequences : IForfeitConsequences
{
    public string MessageKey => "vesker.exit_during_game";

    public void Apply() { }
}
