namespace Brindlex.MatchViews;

public static class PowerUpTypeExtensions
{
    public static bool IsUnused(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenUsed(type);

    public static bool IsUnseen(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenSeen(type);

    public static string? Icon(this PowerUpType type) => type == PowerUpType.None ? null : PowerUpKind.Of(type).Icon;
}
