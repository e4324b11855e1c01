/*
 * Selects the shop's items by type and by the club level that unlocks them; an item's rank within
 * its type follows from its place in that selection.
 */
namespace Brindlex.RefData;

public abstract class ClubItemStore : ReferenceStore<ClubItem>
{
    public static List<ClubItem> AllItemsByType(string itemType) => All(item => item.ItemType == itemType);

    /// <summary>
    /// The limit is included: an item unlocked at level 5 is in the list for level 5.
    /// </summary>
    public static List<ClubItem> AllItemsByTypeAndLevel(string itemType, int maxLevel) =>
        AllItemsByType(itemType).Filter(item => item.UnlockLevel <= maxLevel);

    public static List<ClubItem> AllBoosters() => All(item => item.IsBoost);

    /// <summary>The item's position, from 1, among those of its type.</summary>
    public static int GetLevelOfClubUpgrade(ClubItem item) => AllItemsByType(item.ItemType).IndexOf(item) + 1;
}
