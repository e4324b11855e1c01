/*
 * Gives a PowerUpType its translated texts, its seen and used state for the player, and its
 * collectible multiplier. The texts come from TranslationStore, the state from PowerUpStore.
 */
namespace Brindlex.RefData;

public static class PowerUpExtensions
{
    public static string Name(this PowerUpType type) => Text(type, "name");

    public static string Description(this PowerUpType type) => Text(type, "description");

    public static bool IsUnused(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenUsed(type);

    public static bool IsUnseen(this PowerUpType type) => !PowerUpStore.HasPowerUpBeenSeen(type);

    /// <summary>How many times a clue's finds it gives.</summary>
    public static int CollectibleMultiplier(this PowerUpType type) =>
        type switch
        {
            PowerUpType.CollectibleDoubler => 2,
            PowerUpType.CollectibleTripler => 3,
            PowerUpType.CollectibleQuadrupler => 4,
            _ => 1,
        };

    /// <summary>
    /// The type's name is lowered without separators: DoubleChance with "name" looks up
    /// powerups.doublechance.name.
    /// </summary>
    static string Text(PowerUpType type, string kind) =>
        TranslationStore.GetTranslation($"powerups.{type.ToString().ToLowerInvariant()}.{kind}");
}
