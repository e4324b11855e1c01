/*
 * Asks for a review and passes the answer to ReviewPromptManager and the log. Initialize stores
 * the trigger and actions, then OnOpen counts the showing and binds the buttons. Yes is recorded
 * at the press, while "later" is recorded on dismissal if no answer has been given.
 */
using Trigger = Brindlex.App.ReviewPromptManager.ShowPromptTrigger;

namespace Brindlex.App;

/// <summary>Asks for a review in the store, and records the answer.</summary>
public sealed class ReviewPromptModal : Modal
{
    readonly ZButton yesButton,
        laterButton;
    IModalCloseAction yesAction = null!,
        laterAction = null!;
    Action? onClose;
    Trigger trigger;
    bool reviewed;
    string sourceSink = "";

    public ReviewPromptModal() =>
        Content.Children = [
            new NoticeBox(HostMood.Happy, "review_prompt_modal.title", "review_prompt_modal.body")
            {
                // The third star, index 2, sits in the middle, and the five stand at -168, -84, 0,
                // 84 and 168.
                Pictures = Make(5, i => new Picture("star") { Place = Centre(76, 76, x: (i - 2) * 84) }),
                Children =
                [
                    laterButton = NoticeBox.SideButton("later", NoticeBox.ButtonAt(40, 180)),
                    yesButton = new GoldZButton(TranslationStore.GetTranslation("review_prompt_modal.yes"))
                    {
                        Place = NoticeBox.ButtonAt(236, 284),
                    },
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    string LogValueForTrigger => $"t_{(int)trigger}";

    public void Initialize(Trigger trigger, Action? onClose, IModalCloseAction yesAction, IModalCloseAction laterAction)
    {
        this.trigger = trigger;
        this.onClose = onClose;
        this.yesAction = yesAction;
        this.laterAction = laterAction;
    }

    public override void OnOpen()
    {
        // Cleared at each opening, or an earlier answer would keep this one from being recorded.
        reviewed = false;
        // Raises the stored count, so each opening has its own label: the third, from the lobby,
        // is "review_lobby_3".
        sourceSink =
            (trigger == Trigger.LobbyButton ? "review_lobby_" : "review_popup_")
            + ReviewPromptManager.UpdateNumberOfTimesShown();
        Bind(laterButton, laterAction);
        Bind(Overlay, laterAction);
        Bind(
            yesButton,
            () =>
            {
                // Must come before the close action, or an OnDismiss set off by it would store
                // "later" over the yes.
                Record(yes: true);
                yesAction.Invoke();
            }
        );
        BrindlexLogger.ReviewPromptAppear(LogValueForTrigger, sourceSink);
    }

    public override void OnClose() => onClose?.Invoke();

    public override void OnDismiss()
    {
        if (!reviewed)
            Record(yes: false);
    }

    /// <summary>
    /// Both answers store the current time, which starts the wait before the next prompt. Neither
    /// is stored as a "no".
    /// </summary>
    void Record(bool yes)
    {
        reviewed = true;
        ReviewPromptManager.PromptResponse(yes, false, SystemTime.Now);
        BrindlexLogger.ReviewPromptChoice(yes ? "yes" : "later", LogValueForTrigger, sourceSink);
    }
}
