namespace Brindlex.Data;

/// <param name="Tier">From 1, for a tiered achievement only.</param>
public readonly record struct AchievementReward(string Reference, Reward? Reward, int? Tier = null);
