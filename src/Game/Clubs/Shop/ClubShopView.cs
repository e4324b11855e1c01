/*
 * Shows the club's bank above three tabs of items and keeps them up to date while the view is
 * active. Initialize registers the tabs, and Activated fills them and listens for shop changes and
 * purchases until Deactivated. Each Refresh sorts the club's items into the tabs again. A chosen
 * card comes back through ShowPurchase, which opens the modal for that item.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>What the club's cash can buy: benefits, upgrades, and what members have asked for.</summary>
public sealed class ClubShopView : ClubHomeSubView
{
    readonly ClubBankEntry bank;
    readonly Tabs tabs;
    readonly ClubShopTab benefits,
        upgrades,
        memberPicked;

    public ClubShopView()
        : base(ClubSubPanelName.Shop, "bags") =>
        Children = [
            new ClubWall(ClubLook.Shop, 260, (490, 210, 200)),
            new Panorama("clubs/awning") { Place = Across(0, 108) },
            CloseButton,
            Title("clubs.shop.title"),
            InfoButton,
            new Picture(ClubLook.Bank) { Place = At(420, 86, 190, 166) },
            new Picture(ClubLook.Cash) { Place = At(362, 190, 60, 60) },
            ClubLook.Left(GetTranslation("clubs.bank"), 20, At(32, 118, 200, 28)),
            bank = new ClubBankEntry { Place = At(40, 158, 300, 64) },
            benefits = new ClubShopTab("clubs.shop.benefits", "clubs.shop.nothing_left"),
            upgrades = new ClubShopTab("clubs.shop.upgrades", "clubs.shop.nothing_left"),
            memberPicked = new ClubShopTab("clubs.shop.requested", "clubs.shop.nothing_requested"),
            tabs = new Tabs { Place = At(20, 274, 600, 60) },
        ];

    public override void Initialize(ClubModals modals, Action onClose)
    {
        base.Initialize(modals, onClose);
        // Emptied first, so a repeated Initialize does not list the tabs twice.
        tabs.Reset();
        tabs.Add(benefits);
        tabs.Add(upgrades);
        tabs.Add(memberPicked);
        tabs.SelectFirstTab();
    }

    protected override void Activated()
    {
        // Catches up with changes made while the view was inactive and not listening.
        Refresh();
        ClubManager.ShopChanged += Refresh;
        ClubManager.ClubShopPurchaseSuccess += Refresh;
    }

    /// <summary>
    /// Must mirror Activated: the events are static, so a handler left behind would keep the view
    /// alive and run twice after the next activation.
    /// </summary>
    protected override void Deactivated()
    {
        ClubManager.ShopChanged -= Refresh;
        ClubManager.ClubShopPurchaseSuccess -= Refresh;
    }

    void Refresh()
    {
        // Without an active club the tabs keep what they last showed.
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        var items = club.AvailableItems();
        upgrades.Initialize([.. items.Where(item => item.IsUpgrade)], club, ShowPurchase, Modals.BuyOffer);
        benefits.Initialize([.. items.Where(item => item.IsBenefit)], club, ShowPurchase, Modals.BuyOffer);
        // Picks by request count, not by kind, so a requested upgrade appears both here and under
        // upgrades. The null leaves offers out of this tab.
        memberPicked.Initialize(
            [.. items.Where(item => club.GetItemRequestCount(item.Reference) > 0)],
            club,
            ShowPurchase,
            null
        );
    }

    void ShowPurchase(string itemReference) => Modals.ShowClubPurchaseModal(itemReference, [bank]);
}
