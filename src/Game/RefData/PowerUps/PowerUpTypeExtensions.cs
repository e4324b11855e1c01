namespace Brindlex.RefData;

public static class PowerUpTypeExtensions
{
    public static bool IsUnused(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenUsed(type);
    public static bool IsUnseen(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenSeen(type);
}
