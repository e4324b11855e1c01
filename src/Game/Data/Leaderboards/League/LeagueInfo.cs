namespace Brindlex.Data;

/// <summary>One season as the player sees it: the own standing, and the others in the bucket.</summary>
public sealed record LeagueInfo(LeagueManager.LeagueResponse League, LeagueManager.LeagueEntitiesResponse Entities);
