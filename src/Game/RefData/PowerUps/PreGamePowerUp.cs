using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A power-up that is bought before the match starts.</summary>
public sealed class PreGamePowerUp : ReferenceRecord
{
    public enum PreGamePowerUpType
    {
        None,
        DailyDoubleFinder,
        PremiumShuffler,
        EventPointsMultiplier,
    }

    public const string BaseUserDataKeyFormat = "pregame_powerup_{0}_selected";

    public PreGamePowerUpType Type { get; init; }
    public bool Disabled { get; init; }

    /// <summary>Counts the free uses: as many as the achievement requires.</summary>
    [JsonPropertyName("free_usage_achievement")]
    public string FreeUsageAchievementReference { get; init; } = "";

    [JsonPropertyName("first_introduced_achievement")]
    public string FirstIntroducedAchievementReference { get; init; } = "";
    public int FullGameCost { get; init; }
    public int SpeedGameCost { get; init; }
    public int LevelRequirement { get; init; }
    public float Value { get; init; }

    public Achievement? FreeUsageAchievement => AchievementStore.Get(FreeUsageAchievementReference);
    public Achievement? FirstIntroducedAchievement => AchievementStore.Get(FirstIntroducedAchievementReference);

    /// <summary>The player's choice to take it before every match.</summary>
    public bool Selected
    {
        get => UserDataStore.GetBool(UserDataKey, false);
        set => UserDataStore.Set(UserDataKey, value);
    }

    /// <summary>What it applies to: for the premium shuffler, the chosen subject.</summary>
    public string TargetReference
    {
        get => UserDataStore.GetString(UserDataKey + "_type", "");
        set => UserDataStore.Set(UserDataKey + "_type", value);
    }

    string UserDataKey => string.Format(BaseUserDataKeyFormat, Reference);

    public bool HasFreeUsages() =>
        FreeUsageAchievement != null && !PlayerAchievementStore.HasCompleted(FreeUsageAchievementReference);

    public bool HasBeenSeen() => PlayerAchievementStore.HasCompleted(FirstIntroducedAchievementReference);

    public int Cost(bool isSpeedGame) => isSpeedGame ? SpeedGameCost : FullGameCost;
}
