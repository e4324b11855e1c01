namespace Brindlex.Data;

/// <summary>The current set of goals of one interval: when it expires, how the next is drawn, and how much it asks.</summary>
public abstract partial class GoalGroup
{
    BackwardsCompatibleDateTimeUserData? expirationDate;

    public List<PlayerGoal> Goals { get; } = [];

    public abstract int DurationInDays { get; }
    public abstract GoalInterval Interval { get; }
    public abstract string ExpirationUserDataKey { get; }
    public abstract string GoalAmountSettingsKey { get; }

    /// <summary>A new player's sets have expired from the start.</summary>
    public DateTime ExpirationTime
    {
        get => Tollver.UnlessFurtherAhead(ExpirationDate.Get(), GoalGroupDuration) ?? DateTime.MinValue;
        set => ExpirationDate.Set(value);
    }

    public TimeSpan TimeRemaining => ExpirationTime - SystemTime.Now;

    /// <summary>A set is also over when an update of the game has taken its last goal out of the catalogue.</summary>
    public bool AreExpired => Goals.IsEmpty() || TimeRemaining <= TimeSpan.Zero;
    public DateTime StartTime =>
        ExpirationTime == DateTime.MinValue ? DateTime.MinValue : ExpirationTime - GoalGroupDuration;
    public TimeSpan GoalGroupDuration => DurationInDays.Days();
    public int DurationInHours => DurationInDays * 24;
    public int AmountPerInterval => SettingStore.GetInt(GoalAmountSettingsKey);

    public bool HasUnseenProgress => Goals.Exists(goal => goal.ProgressLastSeen < goal.Progress);
    public bool HasUnclaimedGoal => Goals.Exists(goal => !goal.RewardClaimed);
    public bool HasFacebookSignInGoal => Goals.Exists(goal => goal.Goal?.Type == GoalTypes.FacebookSignIn);
    public int ClaimableGoalCount => Goals.Count(goal => goal.ProgressCompleted && !goal.RewardClaimed);

    protected List<Goal> Definitions => Goals.Map(goal => goal.Goal).RemoveNull();

    /// <summary>The current set, a reference a line, for error reports.</summary>
    protected string Listing => string.Concat(Goals.Map(goal => goal.Reference + "\n"));

    BackwardsCompatibleDateTimeUserData ExpirationDate =>
        expirationDate ??= new(ExpirationUserDataKey, DateTime.MinValue);

    public abstract DateTime NextIntervalExpiration(DateTime from);

    public virtual float GetRewardMultiplier(string itemReference) => 1;

    /// <summary>Makes a new set when the old one has expired. When none can be made, the next update tries again.</summary>
    public bool Update(User user, DateTime updateTime, bool updateGoalTypes)
    {
        var nothingToRepeat = Goals.IsEmpty();
        if (ExpirationTime > updateTime && !nothingToRepeat)
            return false;
        var expiry = NextIntervalExpiration(updateTime);
        GetNewGoals(user, expiry - GoalGroupDuration, updateGoalTypes || nothingToRepeat);
        if (Goals.IsEmpty())
            return false;
        ExpirationTime = expiry;
        return true;
    }

    /// <summary>A random set, or the same goals again from zero.</summary>
    public virtual void GetNewGoals(User user, DateTime startTime, bool updateGoalTypes) =>
        ReplaceGoals(
            user,
            updateGoalTypes
                ? GoalStore.NewGoalsForUser(user, Interval, startTime, []).Pick(AmountPerInterval)
                : Definitions
        );

    public void ReplaceGoals(User user, List<Goal> newGoals)
    {
        Goals.Clear();
        var freed = new Queue<PlayerGoal>(PlayerGoalStore.ClearPlayerGoalsOfDuration(Interval.Hours()));
        using var transaction = new Transaction();
        var slot = 0;
        foreach (var goal in newGoals)
        {
            var row = freed.Count > 0 ? freed.Dequeue() : PlayerGoalStore.GetNew();
            Goals.Add(
                row.SetNewGoal(goal.Reference, user, goal.IsMetaGoal ? PlayerGoal.NoSlot : slot++, appearanceCount: 1)
            );
        }
        transaction.Commit();
    }

    public float SoftCurrencyRequirementMultiplier(User user) =>
        GetRequirementMultiplier(user, stage => stage.RewardMultiplier);

    public float GemRequirementMultiplier(User user) =>
        GetRequirementMultiplier(user, stage => stage.CollectibleQuantity)
        * (1 + new VipPoints(null).BonusCollectiblesMultiplier);

    /// <summary>The average multiplier over the games the player is expected to play in the interval, climbing the stages meanwhile.</summary>
    public float GetRequirementMultiplier(User user, Func<Stage, float> perGameMultiplier)
    {
        float plays = DurationInDays * SettingStore.GetInt("goals.expected_plays_per_day");
        var remaining = plays;
        var sum = 0f;
        var xp = user.CumulativeXp;
        var level = user.Level;
        var stage = user.HighestUnlockedStage;
        var xpFactor = 1 + new VipPoints(null).BonusXPMultiplier;
        while (remaining > 0)
        {
            if (StageStore.NextStageForPlayerLevel(level, false) is not { } next)
                return sum + remaining / plays * perGameMultiplier(stage);

            var xpForNext = LevelDataStore.XpForLevel(next.UnlockLevel);
            var gamesToNext = MathF.Ceiling((xpForNext - xp) / MathF.Max(1, MathF.Floor(xpFactor * stage.XpReward)));
            var games = MathF.Min(gamesToNext, remaining);
            sum += games / plays * perGameMultiplier(stage);
            remaining -= games;
            stage = next;
            xp = xpForNext;
            level = next.UnlockLevel;
        }
        return sum;
    }
}
