/*
 * Shows the least and the most of each currency that a win can bring. Initialize writes the two
 * ranges and keeps the close action, which OnOpen then ties to the overlay, so Initialize must run
 * before the modal opens.
 */
namespace Brindlex.Events;

/// <summary>The range of coins and of gems that a win can bring, in a bubble beside the room's prize card.</summary>
public sealed class WinStreakEventInfoModal : Modal
{
    readonly Amount softCurrency;
    readonly Amount hardCurrency;
    IModalCloseAction closeAction = null!;

    public WinStreakEventInfoModal()
    {
        // Enter acts as a press on the overlay, which OnOpen binds to closing.
        Overlay.AddComponent(new Shortcut(Key.Enter));
        var bubble = SpeechBubble.Explaining(
            TranslationStore.GetTranslation("winstreak_event_modal.info.title"),
            TranslationStore.GetTranslation("winstreak_event_modal.info.description"),
            At(304, 548, 316, 236),
            BubbleTail.Left,
            at: .3f
        );
        bubble.Children =
        [
            softCurrency = new Amount("coin", "")
            {
                Place = FromBottom(22, 70, 42, 42),
                Align = TextAlign.Left,
                Color = Kit.Ink,
            },
            hardCurrency = new Amount("gem", "")
            {
                Place = FromBottom(22, 20, 42, 42),
                Align = TextAlign.Left,
                Color = Kit.Ink,
            },
        ];
        Content.Add(bubble);
    }

    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <summary>
    /// The room passes its nextWinStreak here: a player with 2 wins sees the range for the third.
    /// </summary>
    public void Initialize(int currentWinStreak, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        softCurrency.Text = Range(Item.SOFT_CURRENCY);
        hardCurrency.Text = Range(Item.HARD_CURRENCY);

        // Minimum and maximum come from the same streak, formatted apart and joined as "min -
        // max".
        string Range(string currency) =>
            TextFormatter.Cash(WinStreakEventRewards.GetMinCurrency(currency, currentWinStreak))
            + " - "
            + TextFormatter.Cash(WinStreakEventRewards.GetMaxCurrency(currency, currentWinStreak));
    }

    public override void OnOpen() => Bind(Overlay, closeAction);
}
