/*
 * Builds the auto-join prompt in its constructor and switches it between three looks: waiting,
 * club found and no club. The waiting panel and the club panel share one rectangle, so one must be
 * hidden while the other shows. ResetViews sets the waiting look before the modal is used, and the
 * handlers of the join result then call ShowFoundClub or HideAutoJoinView. The search and create
 * buttons stay in all three looks, as the player may choose them whatever the result.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubAutoJoinPromptModal
{
    /// <summary>
    /// The title and the line above the lower buttons get no text here. ResetViews gives them their
    /// first one, so Initialize has to run before the modal is seen.
    /// </summary>
    public ClubAutoJoinPromptModal()
    {
        UIEventName = ClubModals.PromptEventName;
        Overlay.Skin = Kit.DeepDim;
        // The pictures are centred on their seats by hand. The middle seat has its centre at 176 +
        // 160 / 2 = 256, half of the 512 wide panel, and the portrait at 212 + 88 / 2 = 256. Move
        // a seat and its picture must move by the same amount.
        Content.Children =
        [
            box = new HostBox(700)
            {
                Children =
                [
                    autoJoinSection = new Node
                    {
                        Children =
                        [
                            findingClubSection = new Box
                            {
                                Skin = Kit.Treat,
                                Place = At(24, 116, 512, 306),
                                Children =
                                [
                                    new WaitRing { Place = TopCentre(70, 100, 100) },
                                    new ZText(GetTranslation("clubs.auto_join.finding")) { Place = Across(196, 40) },
                                ],
                            },
                            clubEntrySection = new Node
                            {
                                Place = At(24, 116, 512, 306),
                                Children =
                                [
                                    ClubLook.Stage(Fill(), 256, 100),
                                    new Picture(ClubLook.Seat) { Place = At(52, 60, 116, 116) },
                                    new Picture(ClubLook.Seat) { Place = At(344, 60, 116, 116) },
                                    new Picture(ClubLook.Seat) { Place = At(176, 16, 160, 160) },
                                    ownPortrait = new Portrait
                                    {
                                        Place = At(212, 36, 88, 88),
                                        Ring = AvatarRing.Leader,
                                    },
                                    new Picture("popcorn") { Place = At(82, 84, 56, 56) },
                                    new Picture("coffee") { Place = At(376, 90, 52, 52) },
                                    clubEntry = new ClubEntryView { Place = At(12, 182, 488, 112) },
                                ],
                            },
                            takeSeatButton = NoticeBox.MainButton("clubs.auto_join.take_seat", At(40, 444, 480, 88)),
                        ],
                    },
                    alternative = new ZText("", 20, Kit.SoftInk) { Place = AcrossBottom(116, 32, 40) },
                    searchButton = new ZButton(Kit.Secondary, GetTranslation("clubs.search_button"), "magnifier")
                    {
                        Place = FromBottom(40, 30, 232, 72),
                    },
                    createButton = new ZButton(Kit.Secondary, GetTranslation("clubs.create_button"), Glyph.Plus)
                    {
                        Place = FromBottom(288, 30, 232, 72),
                    },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }

    /// <summary>
    /// Sets back what the other two looks change, so that a modal used again after a failed join
    /// doesn't keep the short box or the hidden section.
    /// </summary>
    void ResetViews()
    {
        box.Place = ClubLook.Centred(324, 560, 700);
        box.Mood = HostMood.Thinking;
        box.Title.Text = GetTranslation("clubs.auto_join.title");
        alternative.Text = GetTranslation("clubs.auto_join.or_choose");
        autoJoinSection.Active = true;
        findingClubSection.Active = true;
        clubEntrySection.Active = false;
        // The join has no answer yet, so nothing that depends on it may be pressed.
        EnableControls(false);
    }

    /// <summary>
    /// Expects clubEntry to be filled already, since this makes it visible.
    /// </summary>
    void ShowFoundClub()
    {
        box.Mood = HostMood.Happy;
        box.Title.Text = GetTranslation("clubs.auto_join.found_title");
        ownPortrait.SetPicture(Vesker.User.Avatar);
        findingClubSection.Active = false;
        clubEntrySection.FadeIn();
    }

    void HideAutoJoinView()
    {
        // The box shrinks from 700 to 280 because the whole auto-join section goes. The remaining
        // line and the two buttons are placed from the bottom edge and so keep their distance to
        // it.
        box.Place = ClubLook.Centred(500, 560, 280);
        box.Mood = HostMood.Happy;
        alternative.Text = GetTranslation("clubs.auto_join.none");
        autoJoinSection.Active = false;
    }
}
