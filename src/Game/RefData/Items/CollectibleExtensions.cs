/*
 * Derives picture paths from subjects: "World History" gives subjects/worldhistory.
 */
namespace Brindlex.RefData;

public static class CollectibleExtensions
{
    /// <summary>The picture of its subject.</summary>
    public static string Icon(this Collectible collectible) =>
        "subjects/" + collectible.Reference.Replace(" ", "").ToLowerInvariant();

    /// <summary>
    /// Null when the owned entry has no matching collectible.
    /// </summary>
    public static string? Icon(this PlayerCollectible owned) => owned.Collectible?.Icon();
}
