/*
 * Lays out the power-up offer: a title, two cards side by side, a wide card under them, and a skip
 * and a play button at the foot. The constructor assigns the view's readonly fields while it
 * builds the tree, so Initialize and UpdateButtons can rely on them. Prices, actions and the state
 * of the buttons come later, from those two methods.
 */
namespace Brindlex.MatchViews;

public sealed partial class PregamePowerUpView
{
    /// <summary>
    /// Both keys are Enter, so UpdateButtons must keep them opposite: with both enabled, one press
    /// would be claimed by skip and play alike.
    /// </summary>
    readonly Shortcut skipKey = new(Key.Enter),
        playKey = new(Key.Enter) { AfterPause = true };

    public PregamePowerUpView() =>
        Children = [
            backdrop = new Backdrop { Glow = (420, 460) },
            ZText.Title(TranslationStore.GetTranslation("pre_game_power_up.title"), 52, Spread(20, 112, 600, 60, .25f)),
            dailyDoubleFinderContainer = new PreGamePowerUpContainer("magnifier")
            {
                Place = Spread(20, 192, 292, 300, .5f),
            },
            eventPointsMultiplierContainer = new() { Place = Spread(328, 192, 292, 300, .5f) },
            premiumShufflerContainer = new() { Place = Spread(20, 512, 600, 470, .7f) },
            skipButton = new ZButton(Kit.Secondary, TranslationStore.GetTranslation("pre_game_power_up.skip"))
            {
                Place = FromBottom(20, 32, 292, 96),
                UIEventName = "pre_game_power_ups_skip",
                Components = [skipKey],
            },
            playButton = new GoldZButton(TranslationStore.GetTranslation("powerup_slots.play"))
            {
                Place = FromBottom(328, 32, 292, 96),
                UIEventName = "pre_game_power_ups_play",
                Components = [playKey],
                Children =
                [
                    playButtonFreeFlag = new Badge(TranslationStore.GetTranslation("free"), Badge.Mint)
                    {
                        Place = FromRight(8, -16, 70, 34),
                    },
                ],
            },
        ];
}
