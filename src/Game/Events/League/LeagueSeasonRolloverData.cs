/*
 * Pairs a league's info with the one before it.
 */
namespace Brindlex.Events;

public sealed record LeagueSeasonRolloverData(LeagueInfo LeagueInfo, LeagueInfo PreviousLeagueInfo);
