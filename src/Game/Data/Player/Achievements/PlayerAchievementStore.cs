namespace Brindlex.Data;

/// <summary>The player's achievements, many of which only mark that something has happened for the first time.</summary>
public static class PlayerAchievementStore
{
    sealed class State
    {
        public Dictionary<string, PlayerAchievement> AchievementsByReference { get; set; } = [];
        public bool Loaded { get; set; }
        public List<PlayerAchievement> AllAchievements { get; set; } = [];
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Raised after every write, load and replacement.</summary>
    public static event Action? OnUpdate;

    public static bool Loaded => Held.Loaded;

    /// <summary>The store's own list, in the order in which the records were added.</summary>
    public static List<PlayerAchievement> AllAchievements => Held.AllAchievements;
    public static List<PlayerAchievement> Completed => AllAchievements.Filter(achievement => achievement.Completed);
    public static List<PlayerAchievement> Incompletes => AllAchievements.Filter(achievement => !achievement.Completed);

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        AchievementStore.Load(force);
        RewardStore.Load(force);
        SettingStore.Load(force);
        PlayerItemStore.Load(force);
        Forget();
        foreach (var row in Database.All<PlayerAchievement>())
            if (Known(row.Reference))
                Add(row);
        Held.Loaded = true;
        UpdateSubscribers();
    }

    public static void Unload() => Held.Loaded = false;

    public static void Add(PlayerAchievement record)
    {
        AllAchievements.Add(record);
        Held.AchievementsByReference.TryAdd(record.Reference, record);
    }

    public static void Add(string achievementReference, bool completed)
    {
        if (!Known(achievementReference))
            return;
        if (Held.AchievementsByReference.TryGetValue(achievementReference, out var record))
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
        if (!Held.AchievementsByReference.ContainsKey(reference))
            Add(new PlayerAchievement(reference, false));
        return Held.AchievementsByReference[reference];
    }

    public static bool HasCompleted(string achievementReference) =>
        IsAchievementStored(achievementReference) && Held.AchievementsByReference[achievementReference].Completed;

    public static bool IsAchievementStored(string achievementReference) =>
        Known(achievementReference) && Held.AchievementsByReference.ContainsKey(achievementReference);

    public static void Write(PlayerAchievement achievement)
    {
        PlayerTable.Write(achievement);
        UpdateSubscribers();
    }

    public static void UpdateSubscribers() => OnUpdate?.Invoke();

    public static void MarkAllComplete() =>
        AllAchievements.ToList().ForEach(achievement => achievement.MarkComplete(true));

    public static void MarkAllIncomplete() =>
        AllAchievements.ToList().ForEach(achievement => achievement.MarkIncomplete());

    public static void RemoveAll()
    {
        Forget();
        Database.DeleteAll<PlayerAchievement>();
    }

    /// <summary>Unlike other downloaded records, these are marked as changed and travel with the next upload.</summary>
    public static void Replace(List<PlayerAchievement>? newAchievements)
    {
        using (var transaction = new Transaction())
        {
            RemoveAll();
            foreach (var achievement in newAchievements ?? [])
            {
                Add(achievement);
                Write(achievement);
            }
            transaction.Commit();
        }
        UpdateSubscribers();
    }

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

    static bool Known(string reference) => AchievementStore.Get(reference) != null;

    static void Forget()
    {
        Held.AllAchievements = [];
        Held.AchievementsByReference = [];
    }
}
