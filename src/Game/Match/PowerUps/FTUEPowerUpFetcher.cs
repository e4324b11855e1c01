/*
 * Fills the slots of an early match from settings, with a regular draw wherever none is named.
 * Respins and the list of available power-ups go to the fetcher passed in.
 */
namespace Brindlex.Match;

/// <summary>Gives a new player the power-ups that the settings name for each of the first matches.</summary>
public sealed class FTUEPowerUpFetcher(User? user, IPowerUpFetcher respinFetcher) : IPowerUpFetcher
{
    public List<PowerUp> GetRegularPowerups()
    {
        var match = (user?.NumberOfGamesCompleted ?? 0) + 1;
        var random = new RegularPowerUpFetcher(user?.Level ?? 1);
        var drawn = new List<PowerUp>();
        // Rolls count from 0 but the setting's slots from 1, so the first match reads
        // ftue_rigged_powerups_game_1_powerup_1 for roll 0. A slot for which neither source has a
        // power-up is left out, which makes the list shorter.
        for (var roll = 0; roll < PowerUpStore.NumPowerupSlots; roll++)
            if ((Rigged(match, roll + 1) ?? random.Replace(roll, null)) is { } powerUp)
                drawn.Add(powerUp);
        return drawn;
    }

    public List<PowerUp> GetAllAvailablePowerups() => respinFetcher.GetAllAvailablePowerups();

    public PowerUp? Replace(int roll, PowerUp? existing) => respinFetcher.Replace(roll, existing);

    static PowerUp? Rigged(int match, int slot)
    {
        var key = $"ftue_rigged_powerups_game_{match}_powerup_{slot}";
        var type = SettingStore.ContainsKey(key)
            ? SettingStore.GetString(key).Camelize().ParseEnum<PowerUpType>()
            : PowerUpType.None;
        return type == PowerUpType.None ? null : PowerUpStore.Get(type);
    }
}
