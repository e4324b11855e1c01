/*
 * Builds one disc of a gift box and sends its contents to the top bar when claimed. The
 * constructor looks the reference up among the collectibles first; anything else is shown as a
 * decoration or a plain icon. Collectible stays null for those, and GiftBoxItems uses that to tell
 * which discs fly to the top bar and which go into the collection.
 */
namespace Brindlex.Progression;

/// <summary>One thing out of a gift box: a disc, with its amount on the lower edge.</summary>
public sealed class GiftBoxItem : Box, IClaimedItem
{
    static readonly Skin disc = Kit.Token with { Shadow = default, Glow = new(0, 0, 30, ((Color)0xFFDC78).Fade(.6f)) };
    static readonly ChipStyle pill = new(
        new()
        {
            Fill = Kit.Plum8,
            Radius = Corners.Pill,
            Stroke = new(3, Kit.Plum4),
        },
        Face.Display,
        Kit.Cream
    )
    {
        Text = .64f,
        Margin = .5f,
    };

    readonly int quantity;

    public GiftBoxItem(string itemReference, int quantity)
    {
        ItemReference = itemReference;
        this.quantity = quantity;
        Skin = disc;
        var isCollectible = CollectibleStore.Get(itemReference) != null;
        if (isCollectible)
        {
            // The usual skin is removed because the disc itself is the background.
            Collectible = Add(new FinalResultsCollectible { Skin = null, Place = new((0, -.12f), (1, .94f), 0, 0) });
            // The pill tells the amount.
            Collectible.Initialize(itemReference, 1);
        }
        else
        {
            Add(Show(itemReference)).Place = new(.13f, .87f, 0, 0);
        }
        // Collectibles are counted, everything else is written as cash.
        var amount = isCollectible ? TextFormatter.AbbreviatedCount(quantity, false) : TextFormatter.Cash(quantity);
        Add(new Chip(pill, 50, amount) { Place = BottomCentre(-38, 96, 50) });
    }

    public string ItemReference { get; }

    /// <summary>What flies into the collection, if it is a collectible.</summary>
    public FinalResultsCollectible? Collectible { get; }

    /// <summary>
    /// Both sets of options carry the same values, so change them together.
    /// </summary>
    public void SendUpToTopBar(bool revertTopBarStateAfter, Action onComplete) =>
        TopBarPro.SendUpAndAdd(
            ItemReference,
            quantity,
            this,
            new() { RevertTopBarStateAfter = revertTopBarStateAfter, OnComplete = onComplete },
            new() { RevertTopBarStateAfter = revertTopBarStateAfter, OnComplete = onComplete }
        );

    /// <summary>
    /// The last arm also takes a reference that ItemStore does not know, since var matches null.
    /// Where there is no icon, the picture is "gift".
    /// </summary>
    static Node Show(string itemReference) =>
        ItemStore.Get(itemReference) switch
        {
            { IsDecoration: true } decoration => new DecorationIcon { Item = decoration },
            var item => new Picture(item.Icon() ?? "gift"),
        };
}
