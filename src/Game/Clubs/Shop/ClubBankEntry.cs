/*
 * Shows the club's cash beside its bank's capacity. While the box is active it follows
 * ClubManager.BankChanged, and Refresh copies the real figures. TweenBank instead counts up from
 * the figure on show, ahead of any refresh, and both paths use ShowFull for the colours.
 */
namespace Brindlex.Clubs;

/// <summary>The club's cash and how much its bank holds. It turns amber when the bank is full.</summary>
public sealed class ClubBankEntry : Box
{
    const float CountSeconds = 1;

    static readonly Skin purse = new()
    {
        Fill = Kit.Night.Fade(.72f),
        Radius = Corners.Pill,
        Inner = Kit.Shadow(2, 0, .6f),
    };

    readonly Box atCapacityBackground;
    readonly Chip currentAmount,
        maxCapacity;
    long displayedCash;
    Tween? counting;

    public ClubBankEntry()
    {
        Skin = purse;
        Children =
        [
            atCapacityBackground = new Box { Skin = Kit.AmberPill },
            new Picture(ClubLook.Cash) { Place = LeftMiddle(-14, 80, 80) },
            new Row(spacing: 8)
            {
                Place = Fill(left: 74),
                Children = [currentAmount = new Chip(Amount.Bare, 48, ""), maxCapacity = new Chip(Amount.Bare, 33, "")],
            },
        ];
    }

    /// <summary>
    /// With no active club an empty bank stands in, so callers need no null check.
    /// </summary>
    static ClubBank Bank => ClubManager.ActiveClubDetails?.Bank ?? new();

    public void EnableUpdates()
    {
        // Removing the handler first keeps it single when EnableUpdates is called twice; otherwise
        // each change would refresh twice.
        DisableUpdates();
        Refresh();
        ClubManager.BankChanged += Refresh;
    }

    public void DisableUpdates() => ClubManager.BankChanged -= Refresh;

    public void TweenBank(long amount, Action onComplete)
    {
        var from = displayedCash;
        // Moved to the final sum at once, so a further call starts from there: 100 plus 50 sets
        // 150 while the text is still counting.
        displayedCash += amount;
        counting = this.Animate(
                0,
                1,
                CountSeconds,
                part => currentAmount.Text = TextFormatter.Commas(from + (long)(amount * part))
            )
            .Then(onComplete);
        if (displayedCash < Bank.Capacity)
            return;
        ShowFull(true);
        // ShowFull has just made the background active, so it is made transparent before fading in
        // alongside the count.
        atCapacityBackground.Alpha = 0;
        atCapacityBackground.FadeTo(1, CountSeconds);
    }

    protected override void Activated() => EnableUpdates();

    protected override void Deactivated()
    {
        // Stops the count from writing to the text after the box is deactivated.
        counting?.Cancel();
        DisableUpdates();
    }

    void Refresh()
    {
        displayedCash = Bank.Cash;
        currentAmount.Text = TextFormatter.Cash(displayedCash);
        maxCapacity.Text = "/ " + TextFormatter.Cash(Bank.Capacity, maxDecimalPlaces: 3);
        ShowFull(Bank.IsFull);
    }

    void ShowFull(bool full)
    {
        atCapacityBackground.Active = full;
        currentAmount.Color = full ? Kit.Ink : Kit.Cream;
        maxCapacity.Color = full ? Kit.Ink : Kit.Lilac;
    }
}
