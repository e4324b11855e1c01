using Brindlex.Match;
using Brindlex.MatchScene;

namespace Brindlex.Fixtures;

/// <param name="Fee">What was really taken.</param>
/// <param name="Leaders">Who led after each clue.</param>
/// <param name="BeforeFinal">The player's score going into the final round, if there was one.</param>
public sealed record PlayedMatch(
    IMode Mode,
    Logic Model,
    GameCost Fee,
    FinalResultsData Results,
    List<GamePlayer> Leaders,
    int? BeforeFinal
)
{
    /// <summary>With the same wager, the other answer to the final clue would have turned a win into a loss or a loss into a win.</summary>
    public bool LastClueDecided =>
        BeforeFinal is { } before
        && Model.Players.TrueForAll(player => !player.AI || player.Winnings <= 2 * before - Results.Score)
            != Results.PlayerWon;
}
