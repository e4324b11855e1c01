namespace Brindlex.Events;

static class CategoryPotClock
{
    /// <summary>For a clock that lies in a well already.</summary>
    public static readonly ChipStyle Style = Ui.Tag.Dark with { Skin = null, Text = .55f };

    /// <summary>Without a pot to wait for, the clock is hidden.</summary>
    public static void CountDownToNextPot(this ClockWithInfoText clock, CategoryPurchaseHelper? pot, Action onClaimable)
    {
        clock.Active = pot != null;
        if (pot == null)
        {
            clock.StopTicking();
            return;
        }
        clock.Initialize(() => pot.TimeLeftToNextPot, () => pot.IsClaimable, onClaimable);
        clock.SetInfoText("categories_purchase.next_in");
        clock.StartTicking();
    }
}
