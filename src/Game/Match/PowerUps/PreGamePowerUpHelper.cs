/*
 * Works out which pre-game power-ups a player may use in a mode, keeps the player's choices and
 * charges for them. The power-ups live in PreGamePowerUpStore, and selection and target are
 * written onto those shared objects, so a choice outlasts a single call. PowerUpTypeEligible is
 * the common test behind the view, the view data and the list of chosen power-ups. Affordability
 * and charging both go through Price, so a free use costs 0 in both.
 */
using static Brindlex.RefData.PreGamePowerUp;

namespace Brindlex.Match;

/// <summary>Which pre-game power-ups a mode offers, which the player chose, and their charge.</summary>
public static class PreGamePowerUpHelper
{
    public const string FTUESetting = "show_pre_game_powerups_during_ftue_game";

    /// <summary>
    /// TryToCharge indexes this directly, so a type that can be charged needs an entry here, or the
    /// lookup throws.
    /// </summary>
    static readonly Dictionary<PreGamePowerUpType, CurrencySpendReason> PowerUpTypeToSpendReasons = new()
    {
        [PreGamePowerUpType.PremiumShuffler] = CurrencySpendReason.PreGamePremiumShuffle,
        [PreGamePowerUpType.DailyDoubleFinder] = CurrencySpendReason.PreGameDailyDoubleFinder,
        [PreGamePowerUpType.EventPointsMultiplier] = CurrencySpendReason.PreGameEventPointDoubler,
    };

    /// <summary>
    /// The store must have the type and not have it disabled, the level must reach the requirement,
    /// and the mode must allow that type. A type missing from the switch is never eligible, so a
    /// new type needs an arm here as well as a spend reason.
    /// </summary>
    public static bool PowerUpTypeEligible(PreGamePowerUpType type, IModeRules mode, int level) =>
        PreGamePowerUpStore.GetFirstPowerUpByType(type) is { Disabled: false } powerUp
        && level >= powerUp.LevelRequirement
        && type switch
        {
            PreGamePowerUpType.DailyDoubleFinder => mode.IsPreGameDailyDoubleFinderActive,
            PreGamePowerUpType.EventPointsMultiplier => mode.IsPreGameEventPointMultiplierActive,
            PreGamePowerUpType.PremiumShuffler => mode.IsPreGamePremiumShuffleActive,
            _ => false,
        };

    /// <summary>
    /// One eligible power-up is enough. A player with no completed journey game sees the view only
    /// if the setting allows it.
    /// </summary>
    public static bool ShouldShowPreGamePowerUpView(IModeRules mode, User user) =>
        PreGamePowerUpStore.Find(powerUp => PowerUpTypeEligible(powerUp.Type, mode, user.Level)) != null
        && (SettingStore.GetBool(FTUESetting) || user.NumberOfJourneyModeGamesCompleted != 0);

    /// <summary>
    /// Includes ineligible power-ups too, with Available false. Cost is the full price even when a
    /// free use is available. The types must be unique in the store, because ToDictionary throws on
    /// a repeated key.
    /// </summary>
    public static Dictionary<PreGamePowerUpType, PregamePowerUpViewData> GetPowerUpViews(
        IModeRules mode,
        bool isSpeedBrindlex,
        int level
    ) =>
        PreGamePowerUpStore
            .All()
            .ToDictionary(
                powerUp => powerUp.Type,
                powerUp => new PregamePowerUpViewData
                {
                    Cost = powerUp.Cost(isSpeedBrindlex),
                    Type = powerUp.Type,
                    HasBeenSeen = powerUp.HasBeenSeen(),
                    FreeUseAvailable = powerUp.HasFreeUsages(),
                    LevelRequirement = powerUp.LevelRequirement,
                    Reference = powerUp.Reference,
                    Available = PowerUpTypeEligible(powerUp.Type, mode, level),
                    Value = powerUp.Value,
                }
            );

    /// <summary>
    /// Selection outlasts changes of mode, so eligibility is tested again here: a power-up chosen
    /// earlier is left out if this mode does not offer it.
    /// </summary>
    public static List<PreGamePowerUp> EligibleAndSelectedPowerUps(IModeRules mode, int level) =>
        PreGamePowerUpStore.All(powerUp => powerUp.Selected && PowerUpTypeEligible(powerUp.Type, mode, level));

    /// <summary>
    /// Writes to the store's own object. Like the other accessors by reference, it throws through
    /// Get when the reference is unknown.
    /// </summary>
    public static void ToggleSelect(string reference, bool value) => Get(reference).Selected = value;

    public static bool PowerUpWasSelected(string reference) => Get(reference).Selected;

    public static void SetTargetReference(string reference, string value) => Get(reference).TargetReference = value;

    public static string GetTargetReference(string reference) => Get(reference).TargetReference;

    public static void MarkPowerUpSeen(string reference) => Advance(Get(reference).FirstIntroducedAchievement);

    public static void ConsumeFreeUse(string reference) => Advance(Get(reference).FreeUsageAchievement);

    /// <summary>
    /// Compares one sum with the balance rather than testing each price alone. Costs of 10 and 20,
    /// with the second free, need 10. An empty list needs 0.
    /// </summary>
    public static bool CanAffordPowerUps(
        User user,
        bool isSpeedBrindlex,
        IModeRules mode,
        List<PreGamePowerUp> preGamePowerUps
    ) => user.CanAffordHardCurrency(preGamePowerUps.Map(powerUp => Price(powerUp, isSpeedBrindlex)).Sum());

    /// <summary>Charges all of them or none. The match's spender keeps the account of what was spent on what.</summary>
    public static bool TryToCharge(
        User user,
        bool isSpeedBrindlex,
        IModeRules mode,
        List<PreGamePowerUp> preGamePowerUps,
        ICurrencySpender spender
    )
    {
        // Checking the whole sum first means that an unaffordable set is turned down before a
        // transaction is opened or anything is charged.
        if (!CanAffordPowerUps(user, isSpeedBrindlex, mode, preGamePowerUps))
            return false;
        using var transaction = new Transaction();
        foreach (var powerUp in preGamePowerUps)
        {
            // The price is taken before the free use is consumed below, because Price itself asks
            // whether one is left. A free power-up still goes through the spender, at 0.
            var price = Price(powerUp, isSpeedBrindlex);
            // Returning here leaves the transaction without a Commit. The all-or-none result rests
            // on that when an earlier power-up in the loop was already charged.
            if (!spender.Charge(PowerUpTypeToSpendReasons[powerUp.Type], Item.HARD_CURRENCY, price))
                return false;
            CrashManager.RecordHardCurrencySpent(price);
            if (powerUp.HasFreeUsages())
                ConsumeFreeUse(powerUp.Reference);
        }
        transaction.Commit();
        return true;
    }

    static int Price(PreGamePowerUp powerUp, bool isSpeedBrindlex) =>
        powerUp.HasFreeUsages() ? 0 : powerUp.Cost(isSpeedBrindlex);

    static PreGamePowerUp Get(string reference) =>
        PreGamePowerUpStore.GetPowerUp(reference)
        ?? throw new InvalidValueException($"There is no pre-game power-up '{reference}'.");

    /// <summary>
    /// A power-up without the achievement in question has nothing to record, so null is passed
    /// over.
    /// </summary>
    static void Advance(Achievement? achievement)
    {
        if (achievement != null)
            AchievementHelper.AddProgress(achievement.ActionRequired, 1);
    }
}
