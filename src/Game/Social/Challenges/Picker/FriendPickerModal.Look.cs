/*
 * Builds the friend picker's node tree and decides where its two lists stand. The constructor
 * creates every node once and stores the ones that change later in readonly fields, which the
 * logic in the other part of the class then fills, binds and switches. Texts are looked up during
 * construction, while anything that depends on the player or the stage waits for Initialize.
 * ShowSections is the one place that shows, hides and moves the lists, and the logic calls it on
 * each clearing and each fill.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class FriendPickerModal
{
    /// <summary>
    /// The top of the friend list when the recommended section stands above it. Without that
    /// section the list moves up by RecommendedHeight.
    /// </summary>
    const float FriendsTop = 516;
    const float RecommendedHeight = 226;

    /// <summary>
    /// The assignments inside the initializers are what sets the readonly fields, so a node that
    /// the logic needs must be caught here. Both ribbons take the same place, and Initialize leaves
    /// the default one on only when the event has none.
    /// </summary>
    public FriendPickerModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Fill(12, 40, 12, 20), head: 250)
            {
                Head = { Children = [set = new StageArt { Radius = 0, Keep = .62f }] },
                Children =
                [
                    defaultRibbon = new Box { Skin = Kit.RosePlate, Place = TopCentre(214, 384, 64) },
                    eventRibbon = new ArtView { Place = TopCentre(214, 384, 64) },
                    ZText.Title(GetTranslation("friend_picker_modal.title"), 38, TopCentre(214, 310, 64)),
                    collectionBadge = new CollectionEventBadge { Place = At(466, 206, 72, 72) },
                    recommendedSection = new Box
                    {
                        Skin = Kit.Well with { Radius = 32 },
                        Place = Across(294, 212, 16),
                        Children =
                        [
                            Heading("friend_picker_modal.recommended", 8),
                            recommendedCells = new Grid(176, 140, 12, columns: 3) { Place = Fill(top: 54) },
                        ],
                    },
                    friendsSection = new Node
                    {
                        Children =
                        [
                            Heading("friend_picker_modal.all_friends", 0, left: 36),
                            friendsArea = new ScrollArea(
                                friendCells = new Grid(132, 128, 12, columns: 4)
                                {
                                    FitContent = true,
                                    Padding = new(0, 16, 16, 10),
                                }
                            )
                            {
                                Place = Fill(top: 32, right: 4),
                                Thumb = Kit.ScrollThumb,
                            },
                        ],
                    },
                    loadFriendsStatus = new ListStatus { Place = Fill(top: 290, bottom: 220) },
                    inviteSegment = new InviteFriendsSegment { Place = AcrossBottom(126, 88, 16) },
                    challengeFriendsButton = new ZButton(Kit.Primary, GetTranslation("friend_picker_modal.challenge"))
                    {
                        Place = AcrossBottom(20, 96, 16),
                        Cost = ("heart", "1"),
                        Components = [new Shortcut(Key.Enter) { AfterPause = true }],
                    },
                ],
            },
        ];
    }

    static ZText Heading(string textKey, float top, float left = 20) =>
        new(GetTranslation(textKey), 26, Kit.Gold, Face.Display)
        {
            Place = At(left, top, 300, 40),
            Align = TextAlign.Left,
        };

    /// <summary>
    /// Clear passes false twice, so that only the loading status is seen, and ShowFriends brings
    /// the sections back.
    /// </summary>
    void ShowSections(bool recommended, bool friends)
    {
        recommendedSection.Active = recommended;
        friendsSection.Active = friends;
        // With recommendations the list starts at 516. Without them it starts at 516 - 226 = 290,
        // the same top as the loading status, so no gap is left.
        friendsSection.Place = Fill(top: recommended ? FriendsTop : FriendsTop - RecommendedHeight, bottom: 222);
        friendsArea.Scrolled = 0;
    }
}
