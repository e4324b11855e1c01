/*
 * Pairs one season's league info with that of the season before.
 */
namespace Brindlex.Data;

public sealed record LeagueSeasonRolloverData(LeagueInfo LeagueInfo, LeagueInfo PreviousLeagueInfo);
