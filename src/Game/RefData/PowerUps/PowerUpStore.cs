/*
 * Looks up power-ups by type and keeps the player's marks for those seen or used and for unlocked
 * slots. Each mark is a user data key made of a prefix and the type's name or slot index, so
 * renaming a PowerUpType member would orphan the marks saved under its old name.
 */
namespace Brindlex.RefData;

/// <summary>The power-ups, and what the player has seen and used of them.</summary>
public abstract class PowerUpStore : ReferenceStore<PowerUp>
{
    public const string USERDATA_PREFIX_SEEN_POWERUP = "seen_powerup_";
    public const string USERDATA_PREFIX_USED_POWERUP = "used_powerup_";
    public const string USERDATA_PREFIX_USED_POWERUP_SLOT = "used_powerup_slot_";

    public static int NumPowerupSlots => SettingStore.GetInt("new_number_of_power_ups");

    public static PowerUp? Get(PowerUpType type) => Find(powerUp => powerUp.Type == type);

    public static List<PowerUpType> AllTypes() => All().Map(powerUp => powerUp.Type);

    /// <summary>
    /// Needs a positive weight in some slot and a high enough level; None has only zero weights and
    /// drops out.
    /// </summary>
    public static List<PowerUpType> AllAvailableTypes(int userLevel) =>
        All(powerUp => powerUp.NonZeroOdds && powerUp.Eligible(userLevel)).Map(powerUp => powerUp.Type);

    public static bool HasPowerUpBeenSeen(PowerUpType type) =>
        UserDataStore.GetInt(USERDATA_PREFIX_SEEN_POWERUP + type, 0) == 1;

    public static void MarkSeen(PowerUpType type) => UserDataStore.Set(USERDATA_PREFIX_SEEN_POWERUP + type, 1);

    /// <summary>
    /// Writing 0 is enough, because seen requires the value 1.
    /// </summary>
    public static void MarkUnSeen(PowerUpType type) => UserDataStore.Set(USERDATA_PREFIX_SEEN_POWERUP + type, 0);

    /// <summary>
    /// Here the key's presence decides, whatever its value.
    /// </summary>
    public static bool HasPowerUpBeenUsed(PowerUpType type) =>
        UserDataStore.Exists(USERDATA_PREFIX_USED_POWERUP + type);

    public static void MarkUsed(PowerUpType type) => UserDataStore.Set(USERDATA_PREFIX_USED_POWERUP + type, 1);

    public static bool HasPowerUpSlotBeenUnlocked(int slotIndex)
    {
        var key = USERDATA_PREFIX_USED_POWERUP_SLOT + slotIndex;
        // A missing key means that the slot is still locked.
        return UserDataStore.Exists(key) && UserDataStore.GetInt(key) == 1;
    }

    public static void MarkSlotUnlocked(int slotIndex) =>
        UserDataStore.Set(USERDATA_PREFIX_USED_POWERUP_SLOT + slotIndex, 1);
}
