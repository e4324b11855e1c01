/*
 * Lays out the modal once, in its constructor, and fills the readonly fields that Initialize and
 * OnOpen work on later. From top to bottom the frame holds the stage picture with the ribbon and
 * stars, the payout row and the bottom button. The ribbon starts at 352 while the picture runs
 * from 8 to 370, so they overlap by 18.
 */
namespace Brindlex.MatchViews;

public sealed partial class PlayAgainModal
{
    /// <summary>
    /// The assignment to HiddenBy also yields the frame as the second child, so one object serves
    /// both uses. The play and store buttons have the same place and both react to Enter; they rely
    /// on Initialize to leave one of them active. playKey can be used here because field
    /// initializers run before the constructor's body.
    /// </summary>
    public PlayAgainModal() =>
        Content.Children = [
            godRays = new Rays(),
            godRays.HiddenBy = new Box
            {
                Skin = Kit.Frame,
                Place = Centre(560, 712),
                Touchable = true,
                Children =
                [
                    brindlexSet = new BrindlexSet(radius: 32) { Place = Across(8, 362, 8) },
                    playAgainRibbon = new Box
                    {
                        Place = Across(352, 76, 16),
                        Children =
                        [
                            messageWithStageName = new ZText("", 30, Kit.White, Face.Display)
                            {
                                Place = Fill(20, 4, 20, 4),
                            },
                        ],
                    },
                    stars = new AnimatableStars { Place = TopCentre(440, 190, 56) },
                    new Row(spacing: 18)
                    {
                        Skin = Kit.Well,
                        Place = Across(508, 68, 20),
                        Children =
                        [
                            new ZText(TranslationStore.GetTranslation("play_again.win_up_to"), 20, Kit.Lilac)
                            {
                                // The caption's 230, the gap of 18 and the payout's 170 make 418,
                                // within the row's 520; a longer translation has to fit these 230.
                                Place = Centre(230, 40),
                                Align = TextAlign.Right,
                            },
                            payoutLabel = new PayoutLabel
                            {
                                Place = Centre(170, 48),
                                DigitsToShow = 3,
                                IgnoresTouches = true,
                            },
                        ],
                    },
                    playAgainButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("results.play"))
                    {
                        Place = AcrossBottom(26, 96, 20),
                        UIEventName = "play_again",
                        Components = [playKey],
                    },
                    goToStoreButton = new ZButton(Kit.Premium, TranslationStore.GetTranslation("play_again.get_coins"))
                    {
                        Place = AcrossBottom(26, 96, 20),
                        UIEventName = "go_to_store",
                        Components = [new Shortcut(Key.Enter)],
                    },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
}
