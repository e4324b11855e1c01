/*
 * Draws one shop item as a card with picture, header, name, price button and request count. The
 * constructor lays out empty parts, and Set fills them for an item, choosing between a locked and
 * an open look. The picture is left to ClubPurchaseDecorator, whose Measure also supplies the
 * header of an open card. ClubShopTab makes a new card for each item and calls Set once, which
 * matters because Set does not undo every change it makes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>An item in the club's shop, with the number of members who have asked for it on its corner.</summary>
public sealed class ClubPurchaseCard : Box
{
    /// <summary>
    /// ClubShopTab sizes its rows by this: three cards of 192 and two gaps of 12 make its row width
    /// of 600.
    /// </summary>
    public static readonly Vec2 Extent = (192, 282);

    static readonly Skin open = ClubLook.Card with { Fill = new(0x6A398F, 0x4A2569), Radius = 28 };
    /// <summary>
    /// Copied from the open skin, which must stay declared above it, since static fields are
    /// initialized in textual order.
    /// </summary>
    static readonly Skin locked = open with { Fill = new(0x4A2A60, 0x38204C) };
    static readonly ChipStyle measure = Ui.Tag.Dark with { Font = Face.Display, Color = Kit.Amber, Text = .7f };
    static readonly ChipStyle asked = Ui.Tag.Dark with
    {
        Skin = new() { Fill = Kit.Cream, Radius = Corners.Pill },
        Font = Face.Display,
        Color = Kit.Ink,
        Text = .62f,
        IconMargin = .16f,
        Margin = .33f,
    };

    readonly Box spotlight;
    readonly ClubPurchaseDecorator decorator;
    readonly Chip header,
        requestCount;
    readonly ZText purchaseName;
    readonly ZButton buyButton;

    public ClubPurchaseCard() =>
        Children = [
            spotlight = new Box { Skin = ClubLook.Spotlight, Place = At(0, -12, 192, 192) },
            decorator = new ClubPurchaseDecorator { Place = TopCentre(14, 124, 124) },
            header = new Chip(measure, 38, "") { Place = TopCentre(134, 38, 38) },
            purchaseName = new ZText("", 20) { Place = Across(174, 30, 6), Wrap = false },
            buyButton = new ZButton(Kit.Premium, "", ClubLook.Cash)
            {
                Place = At(12, 208, 168, 64),
                Label = { Font = Face.Display },
                TextSize = 30,
                IconSize = 40,
            },
            requestCount = new Chip(asked, 42, "", "raised-hand")
            {
                Place = At(-4, -8, 42, 42),
                Align = TextAlign.Left,
            },
        ];

    public void Set(ClubItem clubItem, int requests, Action purchaseAction)
    {
        // Comparing with false makes a missing club count as locked, so nothing can be bought
        // without one.
        var isLocked = ClubManager.ActiveClubDetails?.IsItemLocked(clubItem) != false;
        Skin = isLocked ? locked : open;
        spotlight.Active = !isLocked;
        requestCount.Active = requests > 0;
        requestCount.Text = $"{requests}";
        buyButton.Name = clubItem.Reference;
        buyButton.Text = TextFormatter.Commas(clubItem.Cost);
        buyButton.Usable = !isLocked;
        buyButton.SetAction(purchaseAction);
        decorator.Decorate(clubItem, isLocked);
        if (isLocked)
            LockPurchasable(clubItem);
        else
            DecorateHeader(clubItem);
    }

    /// <summary>
    /// The name and the measure give way to a locked title and the level at which the item opens.
    /// </summary>
    void LockPurchasable(ClubItem item)
    {
        purchaseName.Text = GetTranslation("clubs.items.locked_header");
        purchaseName.Color = Kit.Lilac;
        header.Style = Ui.Tag.Dark;
        header.Icon = Glyph.Lock;
        header.Text = GetTranslation("lvl_formatted", item.UnlockLevel);
    }

    /// <summary>
    /// An icon goes by its own name, other items by their type.
    /// </summary>
    void DecorateHeader(ClubItem item)
    {
        purchaseName.Text = GetTranslation(item.IsIcon ? item.NameTranslationKey : item.TypeTranslationKey);
        header.Text = ClubPurchaseDecorator.Measure(item) ?? "";
        header.Active = header.Text != "";
        // Without a header the picture grows from 124 to 146 and ends at 164 instead of 138,
        // filling the gap above the name at 174.
        if (!header.Active)
            decorator.Place = TopCentre(18, 146, 146);
    }
}
