namespace Brindlex.Match;

/// <summary>Plays one computer opponent. It never reads a clue: it only says how the score changes.</summary>
public interface IRobot
{
    /// <summary>The final score that it aims at; −1 when it has none.</summary>
    int Goal { get; }

    string LoggingType { get; }

    /// <param name="questionValues">Lowest first; empty in the final round.</param>
    /// <param name="numMovesRemaining">The clues left in the round, this one included.</param>
    RoundAIMove DoMove(
        Logic.RoundType roundType,
        int currentAmount,
        int[] questionValues,
        int numMovesRemaining,
        int highestEnemyAmount
    );
}
