namespace Brindlex.Data;

/// <summary>A level-up that waits to be shown. Its rewards have been granted already.</summary>
public readonly record struct LevelUpData(int PreviousLevel, LevelData LevelData)
{
    public int Winnings => PaysHardCurrency ? LevelData.HardCurrencyReward : LevelData.SoftCurrencyReward;
    public string ItemReference => PaysHardCurrency ? Item.HARD_CURRENCY : Item.SOFT_CURRENCY;

    /// <summary>The coins of a level that pays gems as well.</summary>
    public int FurtherSoftCurrency => PaysHardCurrency ? LevelData.SoftCurrencyReward : 0;

    public bool UnlockedStage { get; } = StageStore.NonSpecialStageWithLevelRequirement(LevelData.Level) != null;

    /// <summary>What the level opens, or what comes next; translated, a line for each.</summary>
    public string Message { get; } =
        FeatureLine(StageStore.FirstPowerupEnabledStage(), new Translateable("lobby.powerups_unlocked"))
        + FeatureLine(StageStore.FirstCollectibleDroppingStage(), new Translateable("lobby.collectibles_unlocked"))
        + OpeningLines(PreviousLevel, LevelData.Level);

    bool PaysHardCurrency => LevelData.HardCurrencyReward >= 1;

    static string FeatureLine(Stage? firstWithIt, Translateable line) =>
        firstWithIt?.UnlockLevel == Vesker.User.Level ? line.Translate() + "\n" : "";

    // The host explains one thing at a time: beside a feature he leaves the stage to its own introduction.
    static string OpeningLines(int previousLevel, int level)
    {
        var lines = FeatureLadder.OpenedBetween(previousLevel, level).Map(opening => opening.Sentence);
        return lines.Count == 0 ? StageLine(level) : string.Join('\n', lines);
    }

    static string StageLine(int level)
    {
        if (StageStore.NonSpecialStageWithLevelRequirement(level) is { } unlocked)
            return TranslationStore.GetTranslation("vesker.final_brindlex.stage_unlock", unlocked.Name);
        return StageStore.NextStageForPlayerLevel(level) is { } next
            ? TranslationStore.GetTranslation("vesker.level_up_without_stage_unlock", next.UnlockLevel, next.Name)
            : TranslationStore.GetTranslation("vesker.level_up_all_stage_unlocked");
    }
}
