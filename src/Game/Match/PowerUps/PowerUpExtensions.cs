/*
 * Looks up the texts of a power-up type by its lowercased name, so NoPenalty reads
 * powerups.nopenalty.name and powerups.nopenalty.description.
 */
namespace Brindlex.Match;

public static class PowerUpExtensions
{
    public static string Name(this PowerUpType type) => Text(type, "name");

    public static string Description(this PowerUpType type) => Text(type, "description");

    static string Text(PowerUpType type, string kind) =>
        TranslationStore.GetTranslation($"powerups.{type.ToString().ToLowerInvariant()}.{kind}");
}
