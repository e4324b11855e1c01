/*
 * Lays out the room of mountains: backgrounds behind, the carousel of mountains above a dock, and
 * in the dock the social box beside the paging and adding controls. The constructor fills the
 * fields while it nests the nodes, and leaves both carousels empty and the buttons without
 * actions; Initialize and OnOpen supply those. The add button and the completed box take the same
 * place, so SetAddPointsState shows one or the other.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class JourneyCollectionEventModal
{
    /// <summary>
    /// The mountains reach 16 down behind the dock's upper edge, and the share button stands 12
    /// above it.
    /// </summary>
    const float DockHeight = 190;

    /// <summary>
    /// Kept in a field because its left edge depends on the social box; it has no place until
    /// ShowSocialBadge runs.
    /// </summary>
    readonly Node controls;

    public JourneyCollectionEventModal()
    {
        Body.Children =
        [
            backgroundCarousel = new GenericCarousel { Bleed = true, Interactive = false },
            new Box { Skin = Kit.Glow(0xFF8CC0, .55f), Place = BottomCentre(540, 520, 520) },
            bucketCarousel = new GenericCarousel { Place = Fill(bottom: DockHeight - 16) },
            dock = new Dock(DockHeight)
            {
                Children =
                [
                    socialContainer = new Box
                    {
                        Skin = Kit.Plate,
                        Place = At(20, 16, 128, 158),
                        Children =
                        [
                            collectionBadge = new CollectionEventBadge { Place = TopCentre(16, 72, 72) },
                            new ZText(GetTranslation("journey_collection.modal.social"), 18)
                            {
                                Place = AcrossBottom(10, 54, 8),
                            },
                        ],
                    },
                    controls = new Node
                    {
                        Children =
                        [
                            previousButton = new IconButton(Glyph.Back)
                            {
                                Name = "Previous",
                                LeadsOut = false,
                                Place = At(0, 14, 52, 52),
                            },
                            pageText = new ZText("", 20) { Place = Across(12, 52, 60) },
                            nextButton = new IconButton(Glyph.Next) { Name = "Next", Place = FromRight(0, 14, 52, 52) },
                            addButton = new ZButton(Kit.Primary, GetTranslation("journey_collection.modal.add"))
                            {
                                Place = Across(80, 94),
                                Components = [new Shortcut(Key.Enter)],
                            },
                            completedContainer = new Box
                            {
                                Skin = Kit.Well with { Radius = 28 },
                                Place = Across(80, 94),
                                Children =
                                [
                                    new Mark { Place = Centre(48, 48, x: -104) },
                                    ZText.Title(
                                        GetTranslation("journey_collection.modal.complete"),
                                        38,
                                        Centre(200, 60, x: 30),
                                        Kit.Gold
                                    ),
                                ],
                            },
                        ],
                    },
                ],
            },
            shareButton = new ShareButtonInstantiator { Place = BottomCentre(DockHeight + 12, 96, 88) },
        ];
        // Made after the tree, as it needs the finished button. EnableAdding starts and stops it.
        addShine = addButton.AddComponent(new GenericShineAnimator(addButton));
    }

    /// <summary>
    /// The social box ends at 20 + 128 = 148, so the controls start at 164, a gap of 16. Without
    /// the box they start at the dock's margin of 20.
    /// </summary>
    void ShowSocialBadge(bool shown)
    {
        socialContainer.Active = shown;
        controls.Place = Fill(left: shown ? 164 : 20, right: 20);
    }
}
