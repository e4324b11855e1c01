namespace Brindlex.Data;

/// <summary>The player's achievements, many of which only mark that something has happened for the first time.</summary>
public sealed class PlayerAchievementStore : PlayerStore<PlayerAchievementStore, PlayerAchievement>
{
    List<PlayerAchievement> achievements = [];
    Dictionary<string, PlayerAchievement> achievementsByReference = [];

    /// <summary>Raised after every write, load and replacement.</summary>
    public static event Action? OnUpdate;

    /// <summary>The store's own list, in the order in which the records were added.</summary>
    public static List<PlayerAchievement> AllAchievements => Held.achievements;
    public static List<PlayerAchievement> Completed => AllAchievements.Filter(achievement => achievement.Completed);
    public static List<PlayerAchievement> Incompletes => AllAchievements.Filter(achievement => !achievement.Completed);

    public static void Add(PlayerAchievement record)
    {
        AllAchievements.Add(record);
        Held.achievementsByReference.TryAdd(record.Reference, record);
    }

    public static void Add(string achievementReference, bool completed)
    {
        if (!Known(achievementReference))
            return;
        if (Held.achievementsByReference.TryGetValue(achievementReference, out var record))
        {
            record.SetComplete(completed);
            return;
        }
        record = new PlayerAchievement(achievementReference, completed);
        Add(record);
        Write(record);
    }

    /// <summary>A record that the player does not have yet is made, and saved with its first change.</summary>
    public static PlayerAchievement? Get(string? reference)
    {
        if (reference == null || !Known(reference))
            return null;
        if (!Held.achievementsByReference.ContainsKey(reference))
            Add(new PlayerAchievement(reference, false));
        return Held.achievementsByReference[reference];
    }

    public static bool HasCompleted(string achievementReference) =>
        IsAchievementStored(achievementReference) && Held.achievementsByReference[achievementReference].Completed;

    public static bool IsAchievementStored(string achievementReference) =>
        Known(achievementReference) && Held.achievementsByReference.ContainsKey(achievementReference);

    public static void UpdateSubscribers() => OnUpdate?.Invoke();

    public static void MarkAllComplete() =>
        AllAchievements.ToList().ForEach(achievement => achievement.MarkComplete(true));

    public static void MarkAllIncomplete() =>
        AllAchievements.ToList().ForEach(achievement => achievement.MarkIncomplete());

    /// <summary>For the time before the store is loaded.</summary>
    public static bool NoStoreCheckAchievementCompletion(string achievementRef)
    {
        Database.Load();
        return Database.CountWhere<PlayerAchievement>(["achievement_reference", "complete"], [achievementRef, "1"]) > 0;
    }

    public static void SortPlayerAchievements(List<PlayerAchievement> list) =>
        list.Sort(
            (a, b) =>
            {
                if (a.Completed != b.Completed)
                    return a.Completed ? -1 : 1;
                var first = AchievementStore.Get(a.Reference);
                var second = AchievementStore.Get(b.Reference);
                var byAction = string.CompareOrdinal(first?.ActionRequired, second?.ActionRequired);
                return byAction != 0 ? byAction : Nullable.Compare(first?.ProgressRequired, second?.ProgressRequired);
            }
        );

    /// <summary>Credits the clues that were answered on a stage before it had an achievement for them.</summary>
    public static void RetroactivelyProgressStageClueTitleAchievements()
    {
        foreach (var stage in StageStore.AllNonSpecial())
        {
            var reference = AchievementType.StageCluesCorrect(stage.Reference);
            if (Get(reference) is not { Progress: 0 } || stage.IsMastered)
                continue;
            AchievementHelper.AddProgress(
                AchievementStore.Get(reference)!.ActionRequired,
                stage.Stats.CorrectlyAnsweredClues
            );
        }
    }

    public static void ClaimAllClaimableAchievements()
    {
        if (Feature.Enabled(Feature.TieredAchievements))
            return;
        // A reward may add further records while the list is walked.
        for (var i = 0; i < AllAchievements.Count; i++)
            if (AllAchievements[i].Claimable)
                AllAchievements[i].Claim();
    }

    protected override void LoadSources(bool force)
    {
        AchievementStore.Load(force);
        RewardStore.Load(force);
        SettingStore.Load(force);
        PlayerItemStore.Load(force);
    }

    protected override void Fill(List<PlayerAchievement> records)
    {
        achievements = [];
        achievementsByReference = [];
        records.Filter(record => Known(record.Reference)).ForEach(Add);
    }

    protected override void OnLoad() => UpdateSubscribers();

    protected override void OnWrite(PlayerAchievement achievement) => UpdateSubscribers();

    /// <summary>Unlike other downloaded records, these are marked as changed and travel with the next upload.</summary>
    protected override void OnReplace(List<PlayerAchievement> records)
    {
        Fill(records);
        records.ForEach(Write);
    }

    static bool Known(string reference) => AchievementStore.Get(reference) != null;
}
