/*
 * Shows the ended streak beside the gem price of keeping it, and plays the rescue once it is paid
 * for. Initialize comes first; DecorateForWinStreakEvent may follow, as it needs the stored streak
 * and replaces the plain layout that Initialize sets. OnOpen binds the buttons and rolls the count
 * down to 0. The submit button only calls onSubmit, and AnimateCharge, called from outside, locks
 * the modal and rolls the count back up.
 */
namespace Brindlex.Progression;

/// <summary>Offers to keep, for gems, the streak that a lost match has ended.</summary>
public sealed class SaveWinStreakModal : Modal
{
    const float RollDelay = .6f,
        RollTime = .6f,
        TimeToEnjoy = .6f;

    readonly WinStreakHeader header;
    readonly ZButton closeButton,
        submitButton;
    readonly DiscountHolder discount;
    readonly NoticeBox box;
    readonly Node winUpTo;
    readonly Amount winUpToAmount;
    Action? onSubmit,
        onClose;
    IModalCloseAction closeAction = null!;
    int winStreak;
    bool paid;

    public SaveWinStreakModal() =>
        Content.Children = [
            box = new NoticeBox(HostMood.Sorry, "win_streak.saver.title", "win_streak.saver.description")
            {
                Pictures =
                [
                    header = new WinStreakHeader(),
                    winUpTo = new Node
                    {
                        Place = Fill(left: 220, right: 24),
                        Children =
                        [
                            new ZText(TranslationStore.GetTranslation("win_streak.saver.next_win"), 18, Kit.Lilac)
                            {
                                Place = Across(22, 28),
                            },
                            winUpToAmount = new Amount("gem", "") { Place = TopCentre(54, 54, 54) },
                        ],
                    },
                ],
                Children =
                [
                    closeButton = NoticeBox.SideButton("win_streak.saver.decline", NoticeBox.ButtonAt(40, 190)),
                    submitButton = new ZButton(Kit.Premium, TranslationStore.GetTranslation("win_streak.saver.keep"))
                    {
                        Place = NoticeBox.ButtonAt(246, 274),
                        UIEventName = "save_win_streak",
                    },
                    discount = new DiscountHolder { Place = FromBottomRight(28, 92, 36, 36) },
                ],
            },
        ];

    /// <summary>
    /// Once paid, the modal stays until the charge has played out; a dismissal would log a decline
    /// through OnDismiss.
    /// </summary>
    public override ModalDismissability Dismissability =>
        paid ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(int winStreak, ICost cost, Action onSubmit, Action onClose, IModalCloseAction closeAction)
    {
        this.winStreak = winStreak;
        this.onSubmit = onSubmit;
        this.onClose = onClose;
        this.closeAction = closeAction;
        // Makes the modal dismissable again if it is reused after a payment.
        paid = false;
        // With a base of 100 and a final cost of 80, the button shows 100 as the former price and
        // 80 as the price. With equal costs the former price is blank and the discount holder gets
        // 1.
        var discounted = cost.FinalCost < cost.BaseCost;
        submitButton.FormerCost = discounted ? TextFormatter.Cash(cost.BaseCost) : "";
        submitButton.Cost = ("gem", TextFormatter.Cash(cost.FinalCost));
        discount.Initialize(
            discounted
                ? JourneyMultipliersHelper.GetJourneyMultiplierValue(
                    JourneyMultiplier.BonusTypes.WinStreakSaverDiscount,
                    Vesker.CurrentStage
                )
                : 1
        );
        winUpTo.Active = false;
        header.Place = Fill();
    }

    public void DecorateForWinStreakEvent()
    {
        winUpTo.Active = true;
        // Looks one win ahead: a streak of 4 shows the most gems to be had at 5.
        winUpToAmount.Text = TextFormatter.Cash(
            WinStreakEventRewards.GetMaxCurrency(Item.HARD_CURRENCY, winStreak + 1)
        );
        header.Place = Fill(right: 220);
    }

    public override void OnOpen()
    {
        BrindlexLogger.WinStreakSaverAppear();
        TopBarPro.ShowBar();
        Bind(closeButton, closeAction);
        Bind(submitButton, () => onSubmit?.Invoke());
        header.Initialize(winStreak);
        // The old streak stands for RollDelay before it falls, and the button gleams only when the
        // count has reached 0.
        Schedule(RollDelay, () => header.AnimateAmountChange(0, RollTime).Then(() => submitButton.Gleam()));
    }

    public void AnimateCharge(int amount, Action onComplete)
    {
        paid = true;
        // The player may pay while the roll down is still waiting or running. Routines are
        // stopped, and Initialize(0) cancels the header's own tween, so the count climbs cleanly
        // from 0 to winStreak.
        StopRoutines();
        header.Initialize(0);
        box.Host.React(HostMood.Happy);
        Audio.Play("purchaseSuccess");
        TopBarPro.AddAndCommitHardCurrency(-amount, new() { ShowQuantityChange = true, RevertTopBarStateAfter = true });
        // onComplete runs after the roll and a further TimeToEnjoy, 1.2 seconds in all.
        header.AnimateAmountChange(winStreak, RollTime).Then(() => Schedule(TimeToEnjoy, onComplete));
    }

    public override void OnDismiss()
    {
        BrindlexLogger.WinStreakSaverDecline();
        Audio.Play("winStreakBreak");
    }

    public override void OnClose() => ActionExtensions.InvokeOnce(ref onClose);
}
