/*
 * Shows one order at the till and lets the player pay for it with studio credit or leave.
 * Initialize hands over the order and both ways out, so it has to run before OnOpen binds the
 * cancel button. Pay sends the order, and its callback records the outcome. Refresh then works out
 * texts, mood and buttons afresh from the order's quote, outcome and paying, so a change to any of
 * these shows once Refresh has run.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Where what is priced in dollars is paid, with studio credit. It stays until the goods' own screen takes over.</summary>
public sealed partial class TillModal : Modal
{
    readonly HostFigure host;
    readonly Picture till;
    readonly TillReceipt receipt;
    readonly ZText creditTitle,
        creditAmount;
    readonly Bar creditBar;
    readonly Box priceMark;
    readonly ZButton cancelButton,
        payButton;
    TillOrder order = null!;
    IModalCloseAction cancelAction = null!,
        doneAction = null!;
    /// <summary>
    /// Null until a first answer, and again during a retry, so that the last failure leaves the
    /// screen while the new attempt runs.
    /// </summary>
    TillOutcome? outcome;
    bool paying;

    public override ModalDismissability Dismissability =>
        paying || outcome == TillOutcome.Paid ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    static int StartingCredit => SettingStore.GetInt("till.starting_credit");
    static int DailyCredit => SettingStore.GetInt("till.daily_credit");
    static int MostCredit => SettingStore.GetInt("till.most_credit");

    /// <summary>
    /// The order must have been given its price already, since both the receipt and Refresh read
    /// Quote without a null check.
    /// </summary>
    public void Initialize(TillOrder tillOrder, IModalCloseAction cancel, IModalCloseAction done)
    {
        order = tillOrder;
        cancelAction = cancel;
        doneAction = done;
        receipt.ShowGoods(order.Data, order.Quote!.FreeTrial);
        Refresh();
    }

    public override void OnOpen()
    {
        Bind(cancelButton, cancelAction);
        Bind(payButton, Pay);
        receipt.SlideFrom((0, receipt.Height), .4f).After(.2f);
    }

    // Also when goods that were already paid for close it.
    public override void OnClose() => order.Leave();

    void Pay()
    {
        paying = true;
        outcome = null;
        Refresh();
        order.Pay(result =>
        {
            // The answer can come after the modal is gone, and there is then nothing left to draw
            // on.
            if (!this.Exists())
                return;
            paying = false;
            outcome = result;
            Refresh();
            if (result == TillOutcome.Paid)
                PlayPaidAnimation();
            else
                Audio.Play("purchaseFailure");
        });
    }

    void PlayPaidAnimation()
    {
        Audio.Play("moneyPot");
        till.ShiftTo((0, 22), .14f, Ease.OutQuad).PingPong(2);
        // An order that was paid before brings no goods now, and so no screen to follow this one.
        if (ActiveInScene)
            Schedule(PurchaseFlow.SecondsBeforePaidGoodsShow + .2, doneAction.Invoke);
    }

    void Refresh()
    {
        var quote = order.Quote!;
        var paid = outcome == TillOutcome.Paid;
        var isShort = quote.Missing > 0 && !paid;
        // Payment leaves the quote as it was, so the price is taken off here: 1000 of credit less
        // 300 shows 700. It stops at zero should the quoted credit be below the price.
        var credit = paid ? Math.Max(0, quote.Credit - quote.Price) : quote.Credit;
        host.Mood = isShort || outcome is TillOutcome.Refused or TillOutcome.NoAnswer ? HostMood.Sorry : HostMood.Happy;
        receipt.ShowSum(quote, outcome);
        creditTitle.Text = isShort ? WhenEnough(quote) : GetTranslation("till.credit");
        creditAmount.Text = $"{TextFormatter.Iap(credit)} / {TextFormatter.Iap(MostCredit)}";
        creditBar.MoveValueTo((float)credit / MostCredit);
        priceMark.Active = isShort;
        priceMark.Place = Anchored((Math.Min(1, (float)quote.Price / MostCredit), .5f), 5, 32);
        cancelButton.Usable = !paying && !paid;
        cancelButton.Style = isShort ? Kit.Answer : Kit.Secondary;
        payButton.Usable = !paying && !paid && !isShort;
        payButton.Text =
            paid ? GetTranslation("till.paid")
            : paying ? GetTranslation("till.paying")
            : GetTranslation("till.pay", TextFormatter.Iap(quote.Price));
    }

    static string WhenEnough(TillQuote quote)
    {
        // Rounds up to whole days: with 100 a day, 250 missing gives (250 + 99) / 100 = 3, and
        // exactly 100 gives 1, which reads as tomorrow. DailyCredit must be above zero.
        var days = (quote.Missing + DailyCredit - 1) / DailyCredit;
        return days == 1 ? GetTranslation("till.enough_tomorrow") : GetTranslation("till.enough_in_days", days);
    }
}
