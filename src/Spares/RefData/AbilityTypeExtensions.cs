/*
 * Finds an ability's translated texts by a key made from its enum member, so renaming a member
 * changes the key.
 */
namespace Brindlex.RefData;

public static class AbilityTypeExtensions
{
    public static string Name(this AbilityType type) => Text(type, "name");

    public static string Description(this AbilityType type) => Text(type, "description");

    /// <summary>
    /// SubjectReveal with "name" looks up collectible_abilities.subject_reveal.name.
    /// </summary>
    static string Text(AbilityType type, string part) =>
        TranslationStore.GetTranslation($"collectible_abilities.{type.ToString().Underscore()}.{part}");
}
