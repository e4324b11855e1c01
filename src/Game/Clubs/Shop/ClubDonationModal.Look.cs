/*
 * Builds the donation modal's fixed layout once, in the constructor: a sheet with the bank's
 * picture and balance, a row for the amounts, and a button to donate. It also assigns the readonly
 * fields that the rest of the class works on, which C# allows only during construction. The row of
 * options stays empty here, because the amounts depend on the club and OnOpen fills them in.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubDonationModal
{
    /// <summary>
    /// The donate button and the cooldown well take the same place, 524 wide with margins of 28 on
    /// the 580 sheet, so EnableDonationsOnEligible must show just one of them at a time. The clock
    /// drops its own skin because the well around it already has one.
    /// </summary>
    public ClubDonationModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            new Rays { Place = Centre(840, 840, y: 318) },
            sheet = new Sheet(ClubLook.Centred(250, 580, 808), head: 176)
            {
                Head = { Children = [new ClubWall(ClubLook.Members, 176, (320, 100, 280)) { Bleed = false }] },
                Children =
                [
                    pig = new Picture(ClubLook.Bank) { Place = At(124, -126, 332, 290) },
                    new Picture(ClubLook.Cash) { Place = At(34, 82, 84, 84), Rotation = 10 },
                    new Picture("coin") { Place = At(462, 104, 58, 58) },
                    new Picture("coin") { Place = At(496, 112, 50, 50) },
                    ZText.Title(GetTranslation("clubs.bank"), 46, Across(190, 54, 20), Kit.Gold),
                    bank = new ClubBankEntry { Place = At(150, 256, 292, 64) },
                    new ZText(GetTranslation("clubs.donation.line"), 20, Kit.Lilac) { Place = Across(340, 40, 20) },
                    options = new Row(spacing: 28) { Place = At(28, 406, 524, 252) },
                    donateButton = new ZButton(Kit.Primary, GetTranslation("clubs.donate"))
                    {
                        Place = At(28, 690, 524, 92),
                        ButtonSound = "buttonClick",
                    },
                    cooldownWell = new Box
                    {
                        Skin = Kit.Well with { Radius = 28 },
                        Place = At(28, 690, 524, 92),
                        Children =
                        [
                            cooldownClock = new CaptionClock(GetTranslation("clubs.donation.again"))
                            {
                                Style = Ui.Tag.Dark with { Skin = null },
                                Place = Centre(64, 64),
                            },
                        ],
                    },
                ],
            },
        ];
    }
}
