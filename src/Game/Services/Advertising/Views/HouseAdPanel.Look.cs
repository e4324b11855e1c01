/*
 * Builds the panel's node tree and fills the readonly fields that the rest of the class works
 * with. Texts and the picture that depend on the sponsor start out empty, and Show fills them in
 * for each advertisement.
 */
namespace Brindlex.Services;

public sealed partial class HouseAdPanel
{
    HouseAdPanel(ModalView modalView)
    {
        Overlay.Add(new Backdrop { Glow = (440, 420) });
        Content.Children =
        [
            new Tag(TranslationStore.GetTranslation("house_ad.label"), "television")
            {
                Place = At(20, 28, 200, 38),
                Align = TextAlign.Left,
            },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = FromRight(20, 20, 56, 56) },
            new Box
            {
                Skin = Kit.Frame,
                Place = Centre(580, 700, y: 60),
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = Fill(20, 20, 20, 250),
                        Clips = true,
                        ClipRadius = 32,
                        Children =
                        [
                            new Rays(Rays.Rose) { Place = Centre(760, 760) },
                            product = new Picture { Place = Centre(280, 280) },
                        ],
                    },
                    brand = ZText.Title("", 56, AcrossBottom(156, 72, 24), Kit.Gold),
                    slogan = new ZText("", 26) { Place = AcrossBottom(44, 104, 40) },
                ],
            },
            timeLeft = new Bar(Bar.Amber) { Place = Centre(480, 26, y: -360) },
            hint = new ZText("", 23, Kit.Lilac) { Place = Centre(560, 40, y: -410) },
            continueButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("continue"))
            {
                Place = Centre(400, 96, y: -390),
                Components = [new Shortcut(Key.Enter)],
            },
        ];
        this.modalView = modalView;
        // Show opens this wrapped form, and closing needs the same object, so it is made once and
        // kept.
        wrapped = modalView.Wrap(this);
    }
}
