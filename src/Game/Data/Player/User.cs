/*
 * Answers for the player's identity, level, currency, goals and unlocked features by asking the
 * stores. The constructor already reads and writes there, so they must be ready before a User is
 * made. GrantXp compares the level before and after and pays for each level gained through the
 * same grant methods that callers use. GrantXp, GrantStartingItemsIfApplicable and Reset each
 * group their writes in one transaction. Most feature checks compare Level with a minimum.
 */
namespace Brindlex.Data;

/// <summary>
/// The signed-in player, for all who ask about or change them. It keeps next to nothing itself: every answer is read
/// from the stores, and every change is written there at once.
/// </summary>
public sealed partial class User
{
    /// <summary>
    /// The slot index is appended, so slot 2 is kept under player_goal_spin_count_slot_2.
    /// </summary>
    public const string PLAYER_GOAL_SPIN_COUNT_SLOT_KEY = "player_goal_spin_count_slot_";
    const string StartingItemsGranted = "user_starting_currency_granted";
    public const string DefaultAvatar = "contestant";

    readonly IPlayerLevel playerLevel = LevelFactory.GetPlayerLevel();
    readonly DateTimeUserData createdAt = new(UserDataStore.USER_CREATED_AT, null);
    /// <summary>
    /// Null until a picture has been found on disk, and again after ResetUserAvatar.
    /// </summary>
    string? avatar;

    /// <summary>
    /// Raised once for each GrantXp that raises the level, however many levels it brings.
    /// </summary>
    public static event Action? LevelledUp;

    public User()
    {
        // Pays for any levels that a changed curve has given the player since the last run.
        GrantXp(0);
        CheckAdFree();
        // Without a stored date the period counts as over, since DateTime.MinValue lies before any
        // current time.
        WinStreakExpiry = UserDataStore.Exists(WinStreakExpiration)
            ? Tollver.DateFromString(UserDataStore.GetString(WinStreakExpiration))
            : DateTime.MinValue;
    }

    /// <summary>
    /// The answer is -1 while no id is stored.
    /// </summary>
    public int Id => UserDataStore.Exists("user_id") ? UserDataStore.GetInt("user_id") : -1;
    public string Name => AuthenticationStore.GetBestUserName();
    public string? FacebookId => AuthenticationStore.GetFacebookId();
    public PlayerIdentifier PlayerIdentifier => new(Id, FacebookId);

    /// <summary>The path of the player's picture.</summary>
    public string Avatar
    {
        get
        {
            // A guest does not cause a look at the disk. If the disk has no picture, the field
            // stays null and the next read tries again.
            if (!AuthenticationStore.AuthenticatedAsGuestOnly)
                avatar ??= AuthenticatedUserSocialDataManager.GetUserAvatarFromDisk();
            return avatar ?? DefaultAvatar;
        }
    }

    /// <summary>
    /// Makes the next read look for the picture again, as is needed when the account or its picture
    /// changes.
    /// </summary>
    public void ResetUserAvatar() => avatar = null;

    /// <summary>
    /// Details may be held without membership, so the status decides; outside a club the answer is
    /// null.
    /// </summary>
    public string? ClubName => PlayerClub.Status == ClubJoinStatus.InAClub ? PlayerClub.Details?.Name : null;
    public string? ClubIcon => PlayerClub.Status == ClubJoinStatus.InAClub ? PlayerClub.Details?.Icon : null;

    public int Level => playerLevel.GetLevel();
    public long CumulativeXp => playerLevel.GetCumulativeXp();
    public bool JustStarted => CumulativeXp == 0;
    public long XpForCurrentLevel => LevelDataStore.XpForLevel(Level);
    public long XpForNextLevel => LevelDataStore.XpForLevel(Level + 1);
    /// <summary>
    /// The curve gives totals, not steps: if the next level needs 1500 and the player has 1200, 300
    /// remain.
    /// </summary>
    public long XpRemainingToLevel => XpForNextLevel - CumulativeXp;
    public bool IsMaxLevel => Level >= LevelDataStore.MaxLevel;
    public Stage HighestUnlockedStage => StageStore.LastUnlockedStage(Level, false);

    public float CalculateLevelProgressPercent() =>
        XpCurveUpdater.CalculateLevelProgressPercent(CumulativeXp, XpForCurrentLevel, XpForNextLevel, true);

    /// <summary>Also pays the rewards of every level reached.</summary>
    public void GrantXp(long amount)
    {
        // Must be read before the grant, because Level changes with it.
        var oldLevel = Level;
        // Experience and rewards are committed together. The block closes before LevelledUp is
        // raised, so handlers run when the transaction is over.
        using (var transaction = new Transaction())
        {
            playerLevel.GrantXp(amount, new PlayerLevelCurveInfo());
            long soft = 0,
                hard = 0;
            // Starts above the old level, so each level is paid once: going from 4 to 6 pays for 5
            // and 6. An unchanged level skips the loop.
            for (int level = oldLevel + 1, newLevel = Level; level <= newLevel; level++)
            {
                soft += LevelDataStore.GetSoftCurrencyRewardForLevel(level);
                hard += LevelDataStore.GetHardCurrencyRewardForLevel(level);
            }
            // Levels without a reward cause no grant of zero.
            if (soft >= 1)
                GrantSoftCurrency(soft);
            if (hard >= 1)
                GrantHardCurrency(hard);
            transaction.Commit();
        }
        if (Level > oldLevel)
            LevelledUp?.Invoke();
    }

    public long SoftCurrency => QuantityOf(Item.SOFT_CURRENCY);
    public long HardCurrency => QuantityOf(Item.HARD_CURRENCY);

    public void GrantSoftCurrency(long amount) => PlayerItemStore.Grant(Item.SOFT_CURRENCY, amount);

    public void GrantHardCurrency(long amount) => PlayerItemStore.Grant(Item.HARD_CURRENCY, amount);

    public bool CanAffordSoftCurrency(long amount) => SoftCurrency >= amount;

    public bool CanAffordHardCurrency(long amount) => HardCurrency >= amount;

    /// <summary>
    /// The player must hold enough at the time of the call; check the answer before handing over
    /// what was bought.
    /// </summary>
    public bool UseSoftCurrency(long amount) => UseCurrency(amount, Item.SOFT_CURRENCY);

    public bool UseHardCurrency(long amount) => UseCurrency(amount, Item.HARD_CURRENCY);

    /// <summary>
    /// Challenge energy has a store of its own that works out the current amount; other items are
    /// read by their quantity.
    /// </summary>
    public bool CanAfford(long amount, string itemReference) =>
        (
            itemReference == ChallengeEnergyStore.ITEM_REFERENCE
                ? ChallengeEnergyStore.CurrentChallengeEnergy
                : QuantityOf(itemReference)
        ) >= amount;

    /// <summary>With too little of it, nothing changes and the answer is false.</summary>
    public bool UseCurrency(long amount, string type) => PlayerItemStore.Get(type)?.Consume(amount) == true;

    /// <summary>Gives a new player what the reference data has for the start, once, and tells what that was.</summary>
    public Dictionary<string, long> GrantStartingItemsIfApplicable()
    {
        var granted = new Dictionary<string, long>();
        // The mark, not the quantities, tells whether the start was granted, so a player who has
        // spent everything gets nothing again. The empty result then means that nothing was given.
        if (UserDataStore.Exists(StartingItemsGranted))
            return granted;
        using var transaction = new Transaction();
        foreach (var item in ItemStore.All(item => item.InitialQuantity >= 1))
        {
            PlayerItemStore.Grant(item.Reference, item.InitialQuantity);
            granted[item.Reference] = item.InitialQuantity;
        }
        // Set in the same transaction as the grants, so that the items and the mark are stored
        // together. Written apart, a stop between the two could lead to a second grant.
        UserDataStore.Set(StartingItemsGranted, true);
        transaction.Commit();
        return granted;
    }

    /// <summary>
    /// StageStats.Update compares this count with a setting to decide when a match begins to affect
    /// the averages.
    /// </summary>
    public int NumberOfGamesCompleted
    {
        get => UserDataStore.GetInt("number_of_games_completed", 0);
        set => UserDataStore.Set("number_of_games_completed", value);
    }

    public int NumberOfJourneyModeGamesCompleted
    {
        get => UserDataStore.GetInt("number_of_journey_mode_games_completed", 0);
        set => UserDataStore.Set("number_of_journey_mode_games_completed", value);
    }

    public int DailyGoalCompletionQuantity
    {
        get => UserDataStore.GetInt("daily_goal_completion_quantity", 0);
        set => UserDataStore.Set("daily_goal_completion_quantity", value);
    }

    public bool MarketingEmailChecked
    {
        get => UserDataStore.GetBool("marketing_email_checked", false);
        set => UserDataStore.Set("marketing_email_checked", value);
    }

    /// <summary>
    /// This count is the exponent in GetShuffleCostFor: at a base cost of 50, counts of 0, 1 and 3
    /// give 50, 100 and 400.
    /// </summary>
    public int GetPlayerGoalSlotSpinCount(int slotIndex) =>
        UserDataStore.GetInt(PLAYER_GOAL_SPIN_COUNT_SLOT_KEY + slotIndex, 0);

    public void SetPlayerGoalSlotSpinCount(int slotIndex, int count) =>
        UserDataStore.Set(PLAYER_GOAL_SPIN_COUNT_SLOT_KEY + slotIndex, count);

    /// <summary>Doubles with every shuffle of that goal slot.</summary>
    public long GetShuffleCostFor(int slotIndex) =>
        (long)(Math.Pow(2, GetPlayerGoalSlotSpinCount(slotIndex)) * SettingStore.GetFloat("goalsV4.shuffle_cost"));

    /// <summary>
    /// The text is tested before it is parsed, so a missing or unreadable date gives
    /// DateTime.MinValue instead of an error.
    /// </summary>
    public DateTime SafeCreatedAt =>
        createdAt.GetAsString() is var text && Tollver.IsDateParseable(text)
            ? Tollver.DateFromString(text)
            : DateTime.MinValue;

    /// <summary>Only the first date counts.</summary>
    public void TrySetCreatedAt(DateTime date)
    {
        // DateTime.MinValue stands for no usable date, so an unreadable one is replaced as well.
        if (SafeCreatedAt <= DateTime.MinValue)
            createdAt.Set(date);
    }

    public bool PowerUpPurchaseUnlocked => Level >= SettingStore.GetInt("powerup_impulse_level_requirement");
    public bool ClubsUnlocked => Level >= PlayerClub.MinLevelToUnlock;
    public bool DailyBonusUnlocked => Level >= SpinnerStore.MinLevelToUnlock;
    public bool GoalsUnlocked => Level >= GoalStore.MinLevelForGoals();
    /// <summary>
    /// If no stage drops collectibles, the level compared with is null, the comparison is false and
    /// they stay locked.
    /// </summary>
    public bool CollectiblesUnlocked =>
        Level >= StageStore.All(stage => stage.DropsCollectibles).FirstOrDefault()?.UnlockLevel;
    public CollectibleTier? CurrentTier => CollectibleTierStore.Get(PlayerCollectibleStore.HighestCompleteTier);

    /// <summary>Empties the user data and the items, before another account's data takes their place.</summary>
    public void Reset()
    {
        // One transaction covers both, so the old user data does not go without the old items.
        using var transaction = new Transaction();
        UserDataStore.Replace([]);
        PlayerItemStore.Replace([]);
        transaction.Commit();

        // Placed after the commit, so an exception while emptying the stores leaves these commands
        // in place.
        FailedCommand.ForgetAll();
    }

    /// <summary>
    /// An item that the player has no record of counts as 0.
    /// </summary>
    static long QuantityOf(string itemReference) => PlayerItemStore.Get(itemReference)?.Quantity ?? 0;
}
