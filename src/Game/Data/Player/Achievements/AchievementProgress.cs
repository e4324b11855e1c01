namespace Brindlex.Data;

/// <param name="Tier">From 1, for a tiered achievement only.</param>
public readonly record struct AchievementProgress(
    string Reference,
    int ProgressAdded,
    bool IsCompleted,
    int? Tier = null
);
