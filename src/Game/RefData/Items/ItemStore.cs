/*
 * Selects items by type and lists the distinct types in order of first appearance.
 */
namespace Brindlex.RefData;

public abstract class ItemStore : ReferenceStore<Item>
{
    public static List<Item> GetAllByType(string type) => All(item => item.Type == type);

    public static List<string> AllTypes() => All().Map(item => item.Type).DistinctPreservingOrder();
}
