namespace Brindlex.MatchScene;

/// <summary>Answers every question in which matches differ: the rules, the look, and the way back. One mode serves one match.</summary>
public interface IMode : IModeRules
{
    /// <summary>Queues what the lobby does when the player comes back from the results.</summary>
    void BackToLobbyFromFinalResults();

    IGameTheme CreateTheme();
}
