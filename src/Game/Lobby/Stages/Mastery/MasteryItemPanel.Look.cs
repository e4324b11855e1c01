/*
 * Builds the panel's nodes and assigns the readonly fields that the Initialize methods later fill,
 * so texts start empty and the buttons without actions.
 */
namespace Brindlex.Lobby;

public sealed partial class MasteryItemPanel
{
    public MasteryItemPanel()
    {
        Skin = Kit.Panel;
        Place = Centre(520, 440);
        // The star buttons lie over the stars. A width of 210 centred in 520 starts at 155, and
        // each of three stars gets 70, so button 1 spans 225 to 295 around its star's centre at
        // 260. LastTier + 1 must therefore match the default count of AnimatableStars. The items
        // and the locked note share one band and take turns in it.
        Children =
        [
            brindlexSet = new BrindlexSet { Place = TopCentre(16, 258, 172) },
            stars = new AnimatableStars { Place = TopCentre(196, 210, 56) },
            .. starButtons = Make(
                LastTier + 1,
                i => new ZButton { Name = $"Tier{i + 1}", Place = At(155 + 70 * i, 194, 70, 60) }
            ),
            leftButton = new IconButton(Glyph.Back)
            {
                Name = "previous",
                LeadsOut = false,
                Place = At(24, 198, 52, 52),
                Components = [new Shortcut(Key.Left)],
            },
            rightButton = new IconButton(Glyph.Next)
            {
                Place = FromRight(24, 198, 52, 52),
                Components = [new Shortcut(Key.Right)],
            },
            items = new Row(12) { Place = Across(268, 126, 12), Gravity = Gravity.Middle },
            lockedTier = new Box
            {
                Skin = Kit.Well,
                Place = Across(268, 126, 24),
                Active = false,
                Children =
                [
                    new Glyph(Glyph.Lock, Kit.Lilac) { Place = TopCentre(16, 48, 48) },
                    lockedTierText = new ZText("", 20, Kit.Lilac) { Place = AcrossBottom(14, 40, 16) },
                ],
            },
            currencyPotBonusText = new ZText("", 18, Kit.Gold) { Place = AcrossBottom(10, 28, 24), Active = false },
        ];
    }
}
