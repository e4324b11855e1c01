/*
 * Builds the node tree of the room and assigns the fields that the rest of the class works with.
 * The street stays empty here; CreateTiles fills it, with positions from PlaceOfTile.
 * ShowStoreButton must run as well, because generatedRewardsButton is given no place in the
 * constructor.
 */
namespace Brindlex.Events;

public sealed partial class RewardGeneratorCollectionRoomModal
{
    /// <summary>
    /// The panorama and the street stand at this height. The plum box beneath them reaches one unit
    /// higher, so that they overlap and leave no gap.
    /// </summary>
    const float StreetFoot = 180;

    static readonly Skin sky = new() { Fill = (Color)0x22104E };
    static readonly Skin cloud = new()
    {
        Fill = (Color)0xFFE3EE,
        Outline = "M20 42A18 18 0 0 1 18 6A24 24 0 0 1 56 8A28 28 0 0 1 96 8A24 24 0 0 1 134 6A18 18 0 0 1 132 42Z",
        Grid = (152, 44),
    };

    public RewardGeneratorCollectionRoomModal()
    {
        Body.Children =
        [
            new Box
            {
                Skin = sky,
                Bleed = true,
                Touchable = true,
            },
            new Box(Kit.Plum8) { Place = AcrossBottom(0, StreetFoot + 1, -1280) },
            background = new Panorama { Place = AcrossBottom(StreetFoot, 860) },
            street = new Node { Place = AcrossBottom(StreetFoot, 860) },
            new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(16, 222, 128) },
            new Box { Skin = cloud, Place = At(4, 338, 152, 44) },
            description = new SpeechBubble("", BubbleTail.Left, textSize: 20) { Place = At(168, 250, 452, 96) },
            dock = new Dock(184)
            {
                Children =
                [
                    storeButton = new ZButton(Kit.Secondary)
                    {
                        Name = "GiftBoxes",
                        Place = At(20, 60, 140, 104),
                        Content =
                        [
                            new Picture("bags") { Place = TopCentre(10, 50, 50) },
                            new ZText(
                                TranslationStore.GetTranslation("reward_generator_collection_room_modal.store"),
                                18
                            )
                            {
                                Place = Across(62, 28, 6),
                            },
                        ],
                    },
                    generatedRewardsButton = new ViewGeneratedRewardsButton(),
                ],
            },
        ];
        // LevelUpAll turns this on to keep taps from the room during the animations. It starts
        // inactive because Dismissability reads the same flag.
        clickBlocker = Add(
            new Node
            {
                Bleed = true,
                Touchable = true,
                Active = false,
            }
        );
    }

    /// <summary>
    /// Three tiles to a row, counted from zero: index 4 is column 1, row 1, so x is 14 + 206 = 220
    /// and y is 288 + 296 = 584. Two rows fit the street's height of 860; a third would start at
    /// 880.
    /// </summary>
    static Place PlaceOfTile(int index) => At(14 + index % 3 * 206, 288 + index / 3 * 296, 200, 260);

    void ShowStoreButton(bool shown)
    {
        storeButton.Active = shown;
        // The store button ends at 20 + 140 = 160, so 176 leaves a gap of 16. Without it, the left
        // margin matches the right.
        generatedRewardsButton.Place = Fill(left: shown ? 176 : 20, right: 20);
    }
}
