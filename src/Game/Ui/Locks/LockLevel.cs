namespace Brindlex.Ui;

/// <summary>How the level that opens a feature reads. One that no player can reach is not promised.</summary>
public static class LockLevel
{
    public static bool IsReachable(int level) => level <= LevelDataStore.MaxLevel;

    public static string Caption(int level) =>
        IsReachable(level)
            ? TranslationStore.GetTranslation("level_interpolate", level)
            : TranslationStore.GetTranslation("lock.soon");
}
