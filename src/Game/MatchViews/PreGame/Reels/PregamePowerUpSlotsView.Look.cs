/*
 * Builds the slot machine around its reels and holds what moves for show: the chasing bulbs and
 * the host. The constructor makes the fixed parts; the reels come from MakeReels, when Initialize
 * knows how many there are. ArrangeFoot shares the row under the machine between the quest and the
 * ad button, and has to run again when respinCount changes.
 */
namespace Brindlex.MatchViews;

public sealed partial class PregamePowerUpSlotsView
{
    /// <summary>
    /// Spread over 583 units, the bulbs stand about 36 apart. The first begins at 18 and the last
    /// ends at 614, which leaves 18 on the right of a machine 632 wide.
    /// </summary>
    const int Bulbs = 17;
    const float ReelGap = 14;

    static readonly Skin machine = Kit.Frame with { Fill = new(0x8A3A86, 0x4A1E66), Lip = new(10, 0x24103A) };
    static readonly Skin bulb = new()
    {
        Fill = 0xFFD97A,
        Radius = Corners.Oval,
        Glow = new(0, 0, 12, Kit.Amber.Fade(.6f), Spread: 4),
    };

    readonly Rays rays;
    readonly MiniHardCurrencyBar gems;
    readonly Box[] bulbs;
    int chase;

    /// <summary>
    /// The order of the children matters to the code too: rays must be assigned before its HiddenBy
    /// is set to the node of the machine, which by the same expression becomes the next child.
    /// </summary>
    public PregamePowerUpSlotsView() =>
        Children = [
            backdrop = new Backdrop { Glow = (300, 360), GlowColor = 0xFF6FB0 },
            rays = new Rays { Place = Spread(-320, -340, 1280, 1280, .5f), Alpha = .75f },
            GivesWayToTopBar.Holding(
                ZText.Title(TranslationStore.GetTranslation("powerup_slots.title"), 52, Spread(20, 34, 600, 60, .2f)),
                gems = new MiniHardCurrencyBar { Place = Spread(34, 102, 132, 52, .2f) }
            ),
            infoButton = new IconButton(Glyph.Info)
            {
                Place = Spread(564, 100, 56, 56, .2f),
                UIEventName = "powerup_slots_info",
                Usable = false,
            },
            rays.HiddenBy = new Node
            {
                Place = Spread(4, 332, 632, 540, .5f),
                Children =
                [
                    host = new HostFigure { Place = TopCentre(-220, 240, 260) },
                    new Box { Skin = machine },
                    .. bulbs = Make(
                        Bulbs,
                        i => new Box { Skin = bulb, Place = At(18 + i * 583f / (Bulbs - 1), 24, 13, 13) }
                    ),
                    new HostPaws { Place = TopCentre(-16, 196, 61) },
                    reels = new Node { Place = Fill(20, 60, 20, 24) },
                    discountHolder = new DiscountHolder { Place = At(16, -22, 96, 40), Active = false },
                ],
            },
            inGameQuestView = new InGameQuestView(),
            rewardedAdButton = new RewardedAdButton(TranslationStore.GetTranslation("powerup_slots.free_spin"))
            {
                Active = false,
            },
            playButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("powerup_slots.play"))
            {
                Place = FromBottom(20, 32, 600, 104),
                UIEventName = "powerup_slots_play",
                Active = false,
                Components = [new Shortcut(Key.Enter)],
            },
        ];

    /// <summary>
    /// May run before Initialize: with no reels yet, all count as revealed and the bulbs simply
    /// stay lit.
    /// </summary>
    protected override void Activated() => Repeat(.12, ChaseBulbs);

    PowerUpSlot[] MakeReels(int count)
    {
        // One gap is added to the width because the last reel has none after it. Three reels in a
        // width of 592 give a step of 606 / 3 = 202 and reels 188 wide, the last from 404 to 592.
        var step = (reels.Width + ReelGap) / count;
        return Make(count, i => new PowerUpSlot(i) { Place = At(i * step, 0, step - ReelGap, reels.Height) });
    }

    void ArrangeFoot(bool hasQuest)
    {
        inGameQuestView.Active = hasQuest;
        // While an ad can be offered, the quest ends at 420 and the button takes 432 to 620.
        // Otherwise the quest has the full 600.
        inGameQuestView.Place = Spread(20, 892, offersAd && respinCount < 1 ? 400 : 600, 84, .8f);
        // Without a quest the button is wider and stands in the middle: 206 on either side of 228
        // makes 640.
        rewardedAdButton.Place = Spread(hasQuest ? 432 : 206, 898, hasQuest ? 188 : 228, 72, .8f);
    }

    // The lights run while a reel does.
    void ChaseBulbs()
    {
        var running = !GetAllPowerUpsRevealed();
        chase++;
        // One bulb in three is bright, and the pattern moves one place to the left with each call:
        // at chase 1 bulbs 2, 5 and 8 are among the lit, at chase 2 it is 1, 4 and 7. With no reel
        // running, all are bright.
        for (var i = 0; i < bulbs.Length; i++)
            bulbs[i].Alpha = running && (i + chase) % 3 != 0 ? .3f : 1;
    }

    /// <summary>
    /// StartSlotSpin calls it with true, and EvaluatePowerUps with false once all reels stand
    /// still. The first round from SpinAll leaves the host where it is.
    /// </summary>
    void Duck(bool down)
    {
        host.React(down ? HostMood.Neutral : HostMood.Happy);
        host.ShiftTo((0, down ? -84 : 0), .25f, Ease.OutCubic);
    }
}
