namespace Brindlex.Progression;

/// <summary>A level-up that waits to be shown.</summary>
public readonly record struct LevelUpData(int PreviousLevel, LevelData LevelData);
