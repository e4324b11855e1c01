/*
 * Tells from PowerUpStore whether a power-up is still unseen or unused, and maps its type to an
 * icon name and a collectible multiplier.
 */
namespace Brindlex.RefData;

public static class PowerUpTypeExtensions
{
    public static bool IsUnused(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenUsed(type);

    public static bool IsUnseen(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenSeen(type);

    /// <summary>
    /// None has no icon. The three collectible multipliers share the magnet through the last
    /// branch, where a new type also lands until it gets its own.
    /// </summary>
    public static string? Icon(this PowerUpType type) =>
        type switch
        {
            PowerUpType.None => null,
            PowerUpType.Bomb => "bomb",
            PowerUpType.DoubleChance => "clover",
            PowerUpType.ExtraTime => "hourglass",
            PowerUpType.NoPenalty => "shield",
            PowerUpType.QuestionPriceDoubler => "bolt",
            _ => "magnet",
        };

    /// <summary>How many times a clue's finds it gives.</summary>
    public static int CollectibleMultiplier(this PowerUpType type) =>
        type switch
        {
            PowerUpType.CollectibleDoubler => 2,
            PowerUpType.CollectibleTripler => 3,
            PowerUpType.CollectibleQuadrupler => 4,
            _ => 1,
        };
}
