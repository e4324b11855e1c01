namespace Brindlex.Server;

/// <summary>What others see of somebody's club.</summary>
sealed record ClubCard(long Id, string Name, string Icon, string Role);
