/*
 * Decides which power-ups a round offers and whether the match settings and the player's level
 * allow them. The constructor sorts the fetcher's power-ups into a daily double set and a final
 * round set, which then stay the same objects for the match. DetermineRoundPowerUps picks between
 * those sets and the caller's regular list. Permissions are worked out again on every read, from
 * the match's own switch, a feature flag and a level setting.
 */
namespace Brindlex.Match;

/// <summary>What use of power-ups a match allows, and the sets that it offers on wagered clues.</summary>
public sealed class PowerUpSettings
{
    readonly bool multiplePowerUpsAllowed,
        dailyDoublePowerUpsAllowed,
        finalBrindlexPowerUpsAllowed;
    readonly List<GamePowerUp> dailyDoublePowerups = [],
        finalBrindlexPowerups = [];

    public PowerUpSettings(
        bool multiplePowerUpsAllowed,
        bool dailyDoublePowerUpsAllowed,
        bool finalBrindlexPowerUpsAllowed,
        IPowerUpFetcher fetcher
    )
    {
        this.multiplePowerUpsAllowed = multiplePowerUpsAllowed;
        this.dailyDoublePowerUpsAllowed = dailyDoublePowerUpsAllowed;
        this.finalBrindlexPowerUpsAllowed = finalBrindlexPowerUpsAllowed;
        // Power-ups for regular rounds only are dropped first, then one is kept for each type, so
        // neither set holds a type twice.
        var offered = fetcher
            .GetAllAvailablePowerups()
            .FindAll(powerUp => powerUp.ActiveRoundType != PowerUp.ActiveRoundTypes.RegularRoundsOnly)
            .DistinctBy(powerUp => powerUp.Type);
        foreach (var powerUp in offered)
        {
            // One object in both sets: what was bought on a daily double costs more in the final round too.
            var inGame = new GamePowerUp(powerUp);
            var rounds = powerUp.ActiveRoundType;
            // AllRounds passes both this test and the next, which is how one object lands in both
            // sets.
            if (rounds is PowerUp.ActiveRoundTypes.IncludeInDailyDouble or PowerUp.ActiveRoundTypes.AllRounds)
                dailyDoublePowerups.Add(inGame);
            if (rounds is PowerUp.ActiveRoundTypes.IncludeInFinalBrindlex or PowerUp.ActiveRoundTypes.AllRounds)
                finalBrindlexPowerups.Add(inGame);
        }
    }

    /// <summary>
    /// The three properties combine the match's own switch with the static checks below. The level
    /// is read at each call, so an answer can change when the player levels up.
    /// </summary>
    public bool MultiplePowerUpsActive => MultiplePowerUpsUnlocked(multiplePowerUpsAllowed);
    public bool DailyDoublePowerUpsActive => PowerupsOnDDUnlocked(dailyDoublePowerUpsAllowed);
    public bool FinalBrindlexPowerUpsActive => PowerupsOnFZUnlocked(finalBrindlexPowerUpsAllowed);

    public static bool MultiplePowerUpsUnlocked(bool allowed) =>
        allowed && Unlocked(Feature.MultiplePowerupsPerClue, "multiple_powerups_per_clue_unlock_level");

    /// <summary>
    /// Daily doubles and the final round share one feature flag but have separate level settings,
    /// so one can be open while the other is still closed.
    /// </summary>
    public static bool PowerupsOnDDUnlocked(bool allowed) =>
        allowed && Unlocked(Feature.PowerupsOnDDandFZ, "daily_double_powerups_unlock_level");

    public static bool PowerupsOnFZUnlocked(bool allowed) =>
        allowed && Unlocked(Feature.PowerupsOnDDandFZ, "final_brx_powerups_unlock_level");

    /// <summary>
    /// The daily double is tested first. When its power-ups are not active, the choice falls
    /// through to the round test and then to the regular list. The sets are handed out themselves,
    /// not as copies, so changes by a caller persist.
    /// </summary>
    public List<GamePowerUp> DetermineRoundPowerUps(
        Logic.RoundType round,
        bool inDailyDouble,
        List<GamePowerUp> regularPowerUps
    ) =>
        inDailyDouble && DailyDoublePowerUpsActive ? dailyDoublePowerups
        : round == Logic.RoundType.FinalBrindlex && FinalBrindlexPowerUpsActive ? finalBrindlexPowerups
        : regularPowerUps;

    /// <summary>
    /// Ignores whether the sets are active, unlike DetermineRoundPowerUps. Any other value,
    /// AllRounds included, gives an empty list.
    /// </summary>
    public List<GamePowerUp> SpecificRoundPowerUps(PowerUp.ActiveRoundTypes rounds) =>
        rounds switch
        {
            PowerUp.ActiveRoundTypes.IncludeInFinalBrindlex => finalBrindlexPowerups,
            PowerUp.ActiveRoundTypes.IncludeInDailyDouble => dailyDoublePowerups,
            _ => [],
        };

    /// <summary>
    /// The level setting is inclusive: a player exactly at that level passes.
    /// </summary>
    static bool Unlocked(string feature, string levelKey) =>
        Feature.Enabled(feature) && UserDataStore.Level >= SettingStore.GetInt(levelKey);
}
