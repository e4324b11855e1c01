/*
 * Lets a member pick an amount of coins, sends it to the club's bank and plays out the answer.
 * Initialize has to come before OnOpen, which binds the close action and builds one entry per
 * offered amount. The entries report to Choose, whose stored option and amount Donate then uses. A
 * success charges the top bar and runs AnimateBankIncrease, while a failure skips both. Either way
 * EnableDonationsOnEligible decides at the end between the button and the countdown.
 */
using System.Collections;

namespace Brindlex.Clubs;

/// <summary>Coins for the club's bank, once a day. The server takes them, by a command.</summary>
public sealed partial class ClubDonationModal : Modal
{
    /// <summary>
    /// Indexed by an option's position, so a club level may offer at most three amounts.
    /// </summary>
    static readonly int[] CoinsInHeap = [1, 2, 5];

    readonly Sheet sheet;
    readonly Node pig,
        cooldownWell;
    readonly ClubBankEntry bank;
    readonly Row options;
    readonly ZButton donateButton;
    readonly CaptionClock cooldownClock;
    ClubDonationModalLibrary modalLibrary = null!;
    IModalCloseAction closeAction = null!;
    Action? stopListening;
    int selectedOption,
        donateAmount;

    ClubPurseLift Purse => field ??= new(this);
    /// <summary>
    /// Read anew from the row at each use, in the order OnOpen added them, so selectedOption is a
    /// valid index into it.
    /// </summary>
    List<ClubDonationEntry> Entries => [.. options.Children.OfType<ClubDonationEntry>()];

    public void Initialize(ICommonModalOwner modalOwner, IModalCloseAction closeAction)
    {
        modalLibrary = new(modalOwner);
        this.closeAction = closeAction;
        cooldownClock.Initialize(
            () => ClubManager.DonationCooldownRemaining,
            () => ClubManager.DonationCooldownRemaining <= TimeSpan.Zero,
            EnableDonationsOnEligible
        );
    }

    public override void OnOpen()
    {
        // Bound before the club check, so the modal can be closed even when there is no active
        // club.
        Bind(sheet.Close, closeAction);
        options.DestroyChildren();
        if (ClubManager.ActiveClubDetails is not { } club)
            return;

        var cap = ClubShopStore.SoftCurrencyRequiredForClubCash(club.Bank.RemainingCapacity);
        var group = new ToggleGroup();
        foreach (var (index, offered) in ClubLevelStore.Get(club.Level).BankDonationAmounts.Index())
        {
            // No option exceeds what the bank can still hold: with room for 500 coins, offers of
            // 100, 400 and 1000 become 100, 400 and 500.
            var amount = Math.Min(offered, cap);
            options
                .Add(new ClubDonationEntry(CoinsInHeap[index]))
                .Initialize(amount, () => Choose(index, amount), group);
        }
        Bind(donateButton, Donate);
        EnableDonationsOnEligible();
        Purse.Show(Item.SOFT_CURRENCY);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Ends a running AnimateBankIncrease, which would otherwise reach for entries that OnClose
        // destroys.
        StopRoutines();
        Purse.PutBack();
    }

    public override void OnClose()
    {
        options.DestroyChildren();
        cooldownClock.StopTicking();
    }

    protected override void Destroyed() => ActionExtensions.InvokeOnce(ref stopListening);

    void Choose(int index, int amount)
    {
        selectedOption = index;
        donateAmount = amount;
    }

    /// <summary>
    /// Run on opening, by the clock, and after either outcome, so it sets every control again from
    /// the current cooldown.
    /// </summary>
    void EnableDonationsOnEligible()
    {
        var waiting = ClubManager.InDonationCooldown;
        if (waiting)
            DisableDonationButtons();
        else
            EnableDonationButtons();
        donateButton.Active = !waiting;
        cooldownWell.Active = waiting;
        if (waiting)
            cooldownClock.StartTicking();
        else
            cooldownClock.StopTicking();
    }

    void EnableDonationButtons()
    {
        Entries.ForEach(entry => entry.EnableToggle());
        // The selection outlives a closing, so the new list may be shorter than the old index;
        // then nothing is selected here.
        Entries.ElementAtOrDefault(selectedOption)?.Select();
        donateButton.Usable = true;
    }

    void DisableDonationButtons()
    {
        Entries.ForEach(entry => entry.DisableToggle());
        donateButton.Usable = false;
    }

    void Donate()
    {
        if (!Vesker.User.CanAffordSoftCurrency(donateAmount))
        {
            modalLibrary.ShowCurrencyWarnModal();
            return;
        }
        DisableDonationButtons();
        modalLibrary.ShowClubProcessingModal();
        // Holds the shown balance still, so that TweenBank can count it up once the coins have
        // arrived.
        bank.DisableUpdates();
        // Listening starts before the command goes out, so that even an immediate answer is heard.
        stopListening = ClubManager.ClubDonationOperator.AddSingleUseListenerPair(OnDonationSuccess, OnDonationFailure);
        ClubManager.BankDonate(donateAmount);
    }

    void OnDonationSuccess()
    {
        modalLibrary.HideClubProcessingModal();
        var paid = false;
        TopBarPro.AddAndCommitSoftCurrency(
            -donateAmount,
            new()
            {
                ShowQuantityChange = true,
                RevertTopBarStateAfter = true,
                OnComplete = () => paid = true,
            }
        );
        Run(AnimateBankIncrease(() => paid));
    }

    /// <summary>
    /// Three waits keep the order: the payment in the top bar, the coins reaching the pig, then the
    /// count in the bank. Live updates return only after the last.
    /// </summary>
    IEnumerator AnimateBankIncrease(Func<bool> isPaid)
    {
        yield return Wait.Until(isPaid);
        var arrived = false;
        Entries[selectedOption].Animator.SendUp(pig, onHitTarget: () => arrived = true);
        yield return Wait.Until(() => arrived);

        Audio.Play("moneyPot");
        pig.ScaleTo(.94f, .1f).PingPong(1);
        var counted = false;
        // The bank counts in club cash, so the coins are converted, the opposite way to the cap in
        // OnOpen.
        bank.TweenBank(ClubShopStore.EquivalentClubCashForSoftCurrency(donateAmount), () => counted = true);
        yield return Wait.Until(() => counted);

        bank.EnableUpdates();
        EnableDonationsOnEligible();
    }

    void OnDonationFailure(ClubBankDonateResult result)
    {
        bank.EnableUpdates();
        EnableDonationsOnEligible();
        modalLibrary.OnDonationFailure(result);
    }
}
