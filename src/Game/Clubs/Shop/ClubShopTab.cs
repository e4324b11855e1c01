/*
 * Shows a list of club items as rows of cards in a scroll area, with special offers above them
 * when allowed. The constructor builds the frame, hidden until Show is called. Initialize then
 * rebuilds the rows and can be called again whenever the shop changes, as ClubShopView does. A
 * card's button only passes the item's reference to the given callback; buying happens elsewhere.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>One tab of the club's shop: the club's offers while any runs, then its items.</summary>
public sealed class ClubShopTab : Node, ITabContent
{
    const int Columns = 3;

    readonly string titleTranslationKey;
    readonly Column content;
    readonly SpecialStoreCollection clubShopCarousel;
    readonly Column purchasables;
    readonly ZText noPurchasesText;

    public ClubShopTab(string titleTranslationKey, string emptyKey)
    {
        this.titleTranslationKey = titleTranslationKey;
        Active = false;
        Place = Fill(top: 340);
        content = new Column
        {
            FitContent = true,
            Children =
            [
                clubShopCarousel = new SpecialStoreCollection { Active = false },
                purchasables = new Column(spacing: 14)
                {
                    FitContent = true,
                    Place = Across(0, 0),
                    Padding = new(0, 16, 0, 20),
                },
                noPurchasesText = new ZText(GetTranslation(emptyKey), 23, Kit.Lilac) { Place = Across(0, 320, 40) },
            ],
        };
        ScrollRect = Add(new ScrollArea(content) { Thumb = Kit.ScrollThumb });
    }

    Translateable ITabContent.Name => new(titleTranslationKey);
    string ITabContent.Type => "";
    public ScrollArea ScrollRect { get; }

    /// <param name="buyAction">Without it the tab shows no offers.</param>
    public void Initialize(
        List<ClubItem> clubItems,
        ClubDetails club,
        Action<string> showClubPurchaseModal,
        Action<OfferChoice>? buyAction
    )
    {
        purchasables.DestroyChildren();
        // False sorts before true, so unlocked items come first, and each group runs by rising
        // unlock level. Chunk then cuts the list into rows: 7 items give 3, 3 and 1.
        foreach (var shelf in clubItems.OrderBy(club.IsItemLocked).ThenBy(item => item.UnlockLevel).Chunk(Columns))
        {
            var row = purchasables.Add(new Row(spacing: 12) { Place = Centre(600, ClubPurchaseCard.Extent.Y) });
            foreach (var item in shelf)
                row.Add(new ClubPurchaseCard { Place = Centre(ClubPurchaseCard.Extent.X, ClubPurchaseCard.Extent.Y) })
                    .Set(item, club.GetItemRequestCount(item.Reference), () => showClubPurchaseModal(item.Reference));
        }
        // Looks at the items alone, so the text can appear even while offers are shown.
        noPurchasesText.Active = clubItems.Count == 0;
        // The carousel needs both a way to buy and a running offer.
        if (buyAction != null && ClubLtoHelper.IsClubLtoRunning)
            clubShopCarousel.Initialize(new ClubShopItems(), buyAction);
        // The rows and the visible parts have just changed, so the column's fitted height has to
        // be worked out again.
        content.LayOutNow();
    }

    public void Show() => Active = true;

    public void Hide() => Active = false;
}
