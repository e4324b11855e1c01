/*
 * Translates between progress types and goal references by the enum's names.
 */
namespace Brindlex.Data;

public static class ClubProgressTypeExtensions
{
    public static string AsReference(this ClubProgressType type) => type.ToString().Underscore();

    /// <summary>Null for a reference that names no type.</summary>
    public static ClubProgressType? FromReference(string? reference)
    {
        var name = (reference ?? "").Camelize();
        // Checked first, because Enum.Parse throws on an unknown name and accepts digits.
        return Enum.GetNames<ClubProgressType>().Contains(name) ? Enum.Parse<ClubProgressType>(name) : null;
    }
}
