namespace Brindlex.Match;

/// <summary>What quitting a match costs.</summary>
public interface IForfeitConsequences
{
    /// <summary>The host's sentence that says so.</summary>
    string MessageKey { get; }

    void Apply();
}
