/*
 * Builds the small store and fits it to the height of the screen. The constructor stacks the top
 * section, the special items and the packs in one column inside the kiosk. Arrange measures that
 * column, sizes the kiosk and gives the space left above to ShowHost. It has to run again whenever
 * the contents or the size change, which OnOpen, Refresh and Resized see to.
 */
namespace Brindlex.Shop;

public sealed partial class ImpulsePurchaseModal
{
    const float KioskTop = 100,
        ListTop = 36,
        Lip = 10,
        LeastHost = .6f;

    readonly Node host = Kiosk.Host(BottomCentre(0, 640, Kiosk.HostHeight));
    readonly HostPaws paws = Kiosk.Paws();

    /// <summary>With the feature "store_design_changes" the packs are lower, so that all fits without scrolling.</summary>
    public ImpulsePurchaseModal()
    {
        // Read once for each modal; it also takes away the ad-free bar and the scrolling.
        var compact = Feature.Enabled(Feature.StoreDesignChanges);
        Animator = animator = new ImpulsePurchaseModalAnimator(Overlay, Content);
        topSection = new ShopTopSection(532) { ShowsAdFreeBar = !compact };
        Content.Children = [host, kiosk = new Kiosk()];
        kiosk
            .Add(
                scrollView = new ScrollArea(
                    list = new Column(-14)
                    {
                        Place = Across(0, 0),
                        FitContent = true,
                        Padding = new(0, 12, 0, 0),
                        Children =
                        [
                            new Column
                            {
                                Place = Across(0, 0),
                                FitContent = true,
                                Padding = new(20, 0, 0, 0),
                                CrossGravity = Gravity.Start,
                                Children = [topSection],
                            },
                            specialStoreCollection = new SpecialStoreCollection(),
                            storeCollection = new StoreCollection(compact ? 250 : 272) { Padding = new(0, 34, 0, 0) },
                        ],
                    }
                )
                {
                    Place = Fill(-8, ListTop, -8, Lip),
                    CanScroll = !compact,
                }
            )
            .ToBack();
        kiosk.Add(paws);
        closeButton = kiosk.Add(new IconButton(Glyph.Cross) { Name = "close", Place = At(556, 62, 56, 56) });
    }

    protected override void Resized()
    {
        if (ActiveInScene)
            Arrange();
    }

    void Arrange()
    {
        // The height is read just below, so the column must be laid out first or an old measure
        // would be used.
        list.LayOutNow();
        var room = Content.Height - KioskTop - 6;
        // The list needs 50 more than its own height. With a Content.Height of 1000 the room is
        // 894: a list of 700 gives a kiosk of 750, while one of 900 would need 950 and is held at
        // 894.
        var height = Math.Min(room, ListTop + list.Height + Lip + 4);
        kiosk.Place = BottomCentre(6, 624, height);
        scrollView.Scrolled = 0;
        ShowHost(above: Content.Height - height);
    }

    /// <summary>He leans on a low kiosk, as large as the room up to the top bar allows.</summary>
    void ShowHost(float above)
    {
        // Never above full size. Were the divisor 200, a space of 250 would give 0.75 and show
        // him, and one of 210 would give 0.55, under LeastHost, and hide him.
        var size = Math.Min(1, (above - KioskTop) / (Kiosk.HostHeight - Kiosk.HostTop));
        host.Active = paws.Active = size >= LeastHost;
        host.Scale = paws.Scale = size;
        // Content.Height less the space above is the kiosk's height again, so he rises and sinks
        // with it.
        host.Place = BottomCentre(Content.Height - above, 640, Kiosk.HostHeight);
    }
}
