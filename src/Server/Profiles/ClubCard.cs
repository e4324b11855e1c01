namespace Brindlex.Server;

/// <summary>What a profile and a match show of somebody's club.</summary>
sealed record ClubCard(long Id, string Name, string Icon, string Role);
