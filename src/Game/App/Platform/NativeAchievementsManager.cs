/*
 * Passes completed achievements on to the game platform, through two filters: the signed-in
 * account must match, and the reference must be in the Mirrored set. CompleteAchievement reports a
 * single one, while SyncAchievements sends all completed ones through the same path, so both
 * filters apply to each.
 */
namespace Brindlex.App;

/// <summary>Mirrors some achievements onto the device's game platform, if the account signed in there is the player's.</summary>
public static class NativeAchievementsManager
{
    const double Completed = 100;

    static readonly HashSet<string> Mirrored =
    [
        AchievementType.GameFirstWin,
        AchievementType.PowerupsFirstUse,
        AchievementType.CollectibleFirstEquip,
        AchievementType.CollectibleFirstMerge,
        AchievementType.FullSetBonusReceive,
        AchievementType.MoneyPotFirstClaim,
    ];

    static NativeAchievementsManager()
    {
        // Adds stg_001 to stg_010, padded to three digits; a reference such as "stg_1" would not
        // be found.
        for (var stage = 1; stage <= 10; stage++)
            Mirrored.Add($"stg_{stage:000}");
        for (var tier = 1; tier <= 13; tier++)
            Mirrored.Add(AchievementType.CollectibleGathererTier(tier));
    }

    /// <summary>Empty for an achievement that the platform does not know.</summary>
    public static string GetAssociatedAchievementID(string reference) =>
        Mirrored.Contains(reference) ? Providers.GamePlatform.IdOf(reference) : "";

    public static void CompleteAchievement(string reference)
    {
        // The account is checked first, so with a foreign account no id is looked up. An empty id
        // means that the achievement is not mirrored, and nothing is reported.
        if (
            AuthenticationStore.ValidateLocalGamePlatformMatchesAuth()
            && GetAssociatedAchievementID(reference) is { Length: > 0 } id
        )
            Providers.GamePlatform.ReportProgress(id, Completed);
    }

    public static void SyncAchievements()
    {
        foreach (var achievement in PlayerAchievementStore.Completed)
            CompleteAchievement(achievement.Reference);
    }

    public static void ShowAchievementsUI()
    {
        if (AuthenticationStore.ValidateLocalGamePlatformMatchesAuth())
            Providers.GamePlatform.ShowAchievements();
    }
}
