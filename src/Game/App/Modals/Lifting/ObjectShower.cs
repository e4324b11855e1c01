/*
 * Raises scene nodes above a modal and remembers what it must undo. Add only records an entry, so
 * one added after Show takes effect at the next Show. Show applies the entries and notes each lift
 * and each node it activated; Reset works through those two lists and empties them, which makes a
 * second Reset harmless.
 */
namespace Brindlex.App;

/// <summary>Lifts objects of the scene above a modal, activating those that are not active, and undoes all of it again.</summary>
public sealed class ObjectShower
{
    readonly Node modal;
    readonly OrderedDictionary<Node, ShowableObject> objectsToShow = [];
    readonly List<Lift> lifts = [];
    readonly List<Node> activated = [];

    public ObjectShower(Node modal, params IEnumerable<ShowableObject> objects)
    {
        this.modal = modal;
        foreach (var toShow in objects)
            Add(toShow);
    }

    /// <summary>Replaces an earlier entry for the same object.</summary>
    public void Add(ShowableObject toShow) => objectsToShow[toShow.Object] = toShow;

    public void Show()
    {
        // Ends the lifts of an earlier Show, so that no node carries two.
        Reset();
        foreach (var (node, toShow) in objectsToShow)
        {
            if (!node.Exists())
                continue;
            // Noted before the node is activated below, since Reset may only switch off what was
            // inactive.
            if (!node.Active)
                activated.Add(node);
            node.Active = true;
            var (layer, order) = GetIntendedCanvasPropertiesForObjectToBeShown(node);
            lifts.Add(node.Lift(layer, order, toShow.Interactable));
        }
    }

    public void Reset()
    {
        foreach (var lift in lifts)
            lift.End();
        lifts.Clear();
        foreach (var node in activated)
            node.SafeSetActive(false);
        activated.Clear();
    }

    public CanvasProperties GetIntendedCanvasPropertiesForObjectToBeShown(Node node)
    {
        if (objectsToShow.TryGetValue(node, out var toShow) && toShow.CanvasPropertiesToForce is { } forced)
            return forced;
        // The nearest lifted node decides, starting with the modal itself: lifted at order 5, it
        // gives order 6.
        for (var above = modal; above != null; above = above.Parent)
            if (above.Lifted is { } lift)
                return new(lift.Layer, lift.Order + 1);
        return new(SortingLayer.Modals, 1);
    }
}
