/*
 * Puts one explanation page for each power-up into a carousel with arrows. Initialize fills the
 * pages, links carousel and arrows in both directions and stores the close action, which OnOpen
 * then gives to both buttons.
 */
namespace Brindlex.MatchViews;

/// <summary>Explains power-ups, a page for each kind.</summary>
public sealed class PowerUpInfoModalCarousel : Modal
{
    readonly GenericCarousel pages;
    readonly Arrows arrows;
    readonly ZButton ok,
        cross;
    IModalCloseAction closeAction = null!;

    public PowerUpInfoModalCarousel() =>
        Content.Children = [
            new HostBox(PowerUpInfoPage.BoxHeight)
            {
                Children =
                [
                    pages = new GenericCarousel { Place = PowerUpInfoPage.InBox, TransitionTime = .35f },
                    arrows = new Arrows { Place = Across(224, 56, -24) },
                    ok = NoticeBox.MainButton("ok"),
                    cross = IconButton.Close(),
                ],
            },
        ];

    public void Initialize(List<PowerUpType> powerUpTypes, IModalCloseAction close)
    {
        closeAction = close;
        // Repeated types share a page: Bomb, Bomb, ExtraTime gives two. The carousel reports its
        // panel to the arrows.
        pages.Initialize([.. powerUpTypes.Distinct().Select(type => new PowerUpInfoPage(type))], arrows.SetPanelIndex);
        // Comes after the pages, because the arrows need their number without the repeats.
        arrows.Initialize(pages.NumberOfItems, () => pages.MoveToNextPanel(1), () => pages.MoveToNextPanel(-1));
        // The modal may have been left on another page, so it returns to the first one without a
        // slide.
        pages.SelectCarouselItem(0, animate: false);
    }

    public override void OnOpen()
    {
        Bind(ok, closeAction);
        Bind(cross, closeAction);
    }
}
