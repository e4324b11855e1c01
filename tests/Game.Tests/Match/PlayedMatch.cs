using Brindlex.Match;
using Brindlex.MatchViews;

namespace Brindlex.Game.Tests;

/// <param name="Fee">What was really taken.</param>
/// <param name="Leaders">Who led after each clue.</param>
public sealed record PlayedMatch(IMode Mode, Logic Model, GameCost Fee, FinalResultsData Results, List<GamePlayer> Leaders);
