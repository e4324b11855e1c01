/*
 * Shows one amount of currency with a heap of its icon, in one of two looks. ShowNext fills the
 * card with the most gems the next win can bring; FlipTo turns it over to what was won. Both end
 * in Show, the one place where skin, caption, amount and heap change together.
 */
namespace Brindlex.Events;

/// <summary>The card of the win-streak room, 252 x 192: the most that the next win can bring, or what the last one brought.</summary>
public sealed class WinStreakEventPrize : Box
{
    const float HalfFlipSeconds = .18f;

    static readonly Skin offered = new()
    {
        Fill = new(0xB8175A, 0x5C1450),
        Radius = 28,
        Stroke = Kit.Ring(Kit.Amber, 3),
        Glow = new(0, 0, 16, Kit.Amber.Fade(.6f)),
    };
    /// <summary>
    /// Copies the offered skin and changes only its ring and glow, so a new fill or radius there
    /// carries over.
    /// </summary>
    static readonly Skin won = offered with
    {
        Stroke = Kit.Ring(Kit.Cream, 4),
        Glow = new(0, 0, 26, Kit.Amber.Fade(.75f), Spread: 6),
    };

    readonly ZText caption;
    readonly Amount amount;

    public WinStreakEventPrize() =>
        Children = [
            new Node
            {
                Clips = true,
                ClipRadius = 28,
                Children =
                [
                    new Rays(Rays.Amber) { Place = TopCentre(-116, 360, 360) },
                    new Box { Skin = Kit.Glow(0xFFF0C0, .6f), Place = TopCentre(-62, 252, 252) },
                    new Box(Kit.Plum8) { Place = AcrossBottom(0, 84) },
                ],
            },
            Icon = new Heap { Place = Heap.Standing(126, 102, 58) },
            caption = new ZText("", 18) { Place = Across(114, 24, 8), Wrap = false },
            amount = new Amount(null, "") { Place = TopCentre(138, 48, 48) },
            InfoButton = IconButton.Info(FromRight(8, 8, 42, 42)),
        ];

    public Heap Icon { get; }
    public ZButton InfoButton { get; }

    public void ShowNext(int wins, long mostHardCurrency) =>
        Show(
            offered,
            TranslationStore.GetTranslation("winstreak_event_modal.up_to", WinStreakTier.Wins(wins)),
            Item.HARD_CURRENCY,
            mostHardCurrency
        );

    /// <summary>
    /// Turns the card in two halves of .18 seconds, .36 in all. The first ends at 90 degrees, where
    /// the card is edge-on.
    /// </summary>
    public void FlipTo(int wins, Reward? reward, Action onComplete) =>
        this.TurnTo((0, 90), HalfFlipSeconds, Ease.InQuad)
            .Then(() =>
            {
                // The content changes at that moment, unseen. A null reward is shown as a quantity
                // of 0 with no currency.
                Show(
                    won,
                    TranslationStore.GetTranslation("winstreak_event_modal.you_won", wins),
                    reward?.RewardReference,
                    reward?.Quantity ?? 0
                );
                // The callback waits for the second half, so the claim button becomes usable only
                // when the card faces the player again.
                this.TurnTo(0, HalfFlipSeconds, Ease.OutQuad).Then(onComplete);
            });

    void Show(Skin skin, string line, string? currency, long quantity)
    {
        Skin = skin;
        caption.Text = line;
        amount.Icon = ItemIcons.Currency(currency);
        amount.Text = TextFormatter.Cash(quantity);
        // Takes the icon just set on the amount, so the heap and the number show the same
        // currency.
        Icon.Show(amount.Icon, 3);
    }
}
