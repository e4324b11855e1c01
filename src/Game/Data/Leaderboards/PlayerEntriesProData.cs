namespace Brindlex.Data;

/// <summary>The board that a list of entries shows, and what its rows leave out.</summary>
public sealed record PlayerEntriesProData(LeaderboardStoreHelper Store, bool HideLevel, bool HideReward);
