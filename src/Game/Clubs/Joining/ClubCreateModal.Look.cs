/*
 * Lays out the form in which a club is founded: name, badge, join type and the button with the
 * price. The badge grid stays empty here and is filled by Initialize, as are the price and the
 * length limit of the name.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubCreateModal
{
    public ClubCreateModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // The grid fits its place exactly: four badges of 122 with three gaps of 12 make 524, and
        // two rows with one gap make 256. More than eight badges need more height.
        Content.Children =
        [
            sheet = new ClubSheet(184, 884, GetTranslation("clubs.create"))
            {
                Children =
                [
                    ClubLook.Heading("clubs.name", 32, 194),
                    clubNameField = new TextField(GetTranslation("clubs.name_hint")) { Place = At(28, 234, 524, 64) },
                    ClubLook.Heading("clubs.badge", 32, 318),
                    badges = new Grid(122, 122, spacing: 12, columns: 4) { Place = At(28, 360, 524, 256) },
                    ClubLook.Heading("clubs.join_type.title", 32, 634),
                    joinTypeControls = new ClubJoinTypeControls { Place = At(28, 674, 524, 64) },
                    createClubButton = new ZButton(Kit.Primary, GetTranslation("clubs.create_button"))
                    {
                        Place = At(28, 764, 524, 92),
                        ButtonSound = "buttonClick",
                    },
                ],
            },
        ];
    }
}
