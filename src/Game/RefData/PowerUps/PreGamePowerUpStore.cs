/*
 * Finds pre-game power-ups by reference or by type, both through lookups inherited from
 * ReferenceStore.
 */
namespace Brindlex.RefData;

public abstract class PreGamePowerUpStore : ReferenceStore<PreGamePowerUp>
{
    public static PreGamePowerUp? GetPowerUp(string? reference) => Get(reference);

    public static PreGamePowerUp? GetFirstPowerUpByType(PreGamePowerUp.PreGamePowerUpType type) =>
        Find(powerUp => powerUp.Type == type);
}
