namespace Brindlex.Data;

/// <summary>The features that open by level, each announced by one sentence of the host. The levels are the content's.</summary>
public static class FeatureLadder
{
    public const string TournamentsLevelKey = "tournaments_and_events_min_level_to_unlock";
    public const string AdTheatreLevelKey = "ads_theatre_unlock_level";

    /// <param name="Level">None if the feature is switched off, or the content has nothing of its kind.</param>
    public readonly record struct Opening(string Name, int? Level)
    {
        public string Sentence => TranslationStore.GetTranslation("vesker.feature_opens." + Name);
    }

    public static int? GeneratorsLevel => FirstLevelOf(collection => collection.IsRewardGenerationEvent);

    public static List<Opening> All() =>
        [
            new("spinner", SpinnerStore.MinLevelToUnlock),
            new("goals", GoalStore.MinLevelForGoals()),
            new("stakes", SettingStore.GetInt(BetScaleHelper.BET_SCALE_UNLOCK_LEVEL)),
            new("theatre", Feature.Enabled(Feature.AdTheatre) ? SettingStore.GetInt(AdTheatreLevelKey) : null),
            new("tournament", SettingStore.GetInt(TournamentsLevelKey)),
            new("themed_rooms", StageStore.FirstThemedEventStage()?.UnlockLevel),
            new("league", Feature.Enabled(Feature.League) ? LeagueHelper.LevelRequirement : null),
            new("mountain", FirstLevelOf(collection => collection.IsInstantRewardEvent)),
            new("clubs", PlayerClub.MinLevelToUnlock),
            new("generators", GeneratorsLevel),
            new("turbo", StageStore.GetTurboZStage()?.UnlockLevel),
            new("jackpot", StageStore.GetJackpotStage()?.UnlockLevel),
            new("streak_room", StageStore.GetWinStreakStage()?.UnlockLevel),
            new("sweepstakes", SweepstakesStore.All().Min(sweepstakes => (int?)sweepstakes.UnlockLevel)),
        ];

    /// <summary>A reward can bring more than one level at once.</summary>
    public static List<Opening> OpenedBetween(int previousLevel, int level) =>
        All().Filter(opening => opening.Level > previousLevel && opening.Level <= level);

    static int? FirstLevelOf(Func<JourneyCollection, bool> kind) =>
        JourneyCollectionStore.All().Filter(kind).Min(collection => (int?)collection.UnlockLevel);
}
