/*
 * Pairs an opponent with its move, so callers can tell whose it is.
 */
namespace Brindlex.Match;

public readonly record struct AIPlayerMoveResult(GamePlayer Player, RoundAIMove RoundAIMoveResult);
