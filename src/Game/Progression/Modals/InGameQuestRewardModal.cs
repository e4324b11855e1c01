/*
 * Shows whether the match's mini challenge succeeded, pays a due reward through the reward item's
 * claim animation and closes by itself. Initialize comes first and sets the icon, texts, mood and
 * progress bar from the quest data. OnOpen then starts Play, a coroutine that times the steps.
 * Play and Dismissability share the settled flag, which holds back dismissal until a due reward
 * has begun its claim.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>How the match's mini challenge went, and its reward. It closes by itself, or at a tap once the reward is under way.</summary>
public sealed class InGameQuestRewardModal : Modal
{
    const float DelayBetweenAnimationSteps = 1;

    readonly HostBox box;
    readonly ZText subtitle;
    readonly InGameQuestIcon questIcon;
    readonly InGameQuestProgressBar progressBar;
    readonly GenericRewardItemPro rewardItem;
    InGameQuestData questData = null!;
    IModalCloseAction closeAction = null!;
    Action? onClose;
    bool settled;

    public InGameQuestRewardModal()
    {
        // Lets the Enter key trigger the overlay, which Play binds to the close action.
        Overlay.AddComponent(new Shortcut(Key.Enter));
        Content.Children =
        [
            box = new HostBox(404)
            {
                IgnoresTouches = true,
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 160),
                        Children =
                        [
                            questIcon = new InGameQuestIcon { Place = LeftMiddle(18, 96, 96) },
                            progressBar = new InGameQuestProgressBar { Place = LeftMiddle(128, 206, 34) },
                            rewardItem = new GenericRewardItemPro(38) { Place = FromRight(24, 16, 100, 100) },
                        ],
                    },
                    subtitle = new ZText("", 23, Kit.SoftInk) { Place = At(44, 294, 472, 80) },
                ],
            },
        ];
    }

    public override ModalDismissability Dismissability =>
        settled ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    public void Initialize(InGameQuestData questData, IModalCloseAction closeAction, Action onClose)
    {
        this.questData = questData;
        this.closeAction = closeAction;
        this.onClose = onClose;
        // Blocks dismissal again when the same modal is initialized for another result.
        settled = false;
        var completed = questData.Tracker.Completed;
        questIcon.Initialize(questData.Tracker.Quest);
        if (questData.InGameQuestGrantableOutput is { } reward)
            rewardItem.Initialize(null, reward);
        // After a failure the reward stays in view but dimmed, as what was missed.
        rewardItem.Alpha = completed ? 1 : .45f;
        progressBar.Initialize(questData);
        box.Mood = completed ? HostMood.Happy : HostMood.Sorry;
        (box.Title.Text, subtitle.Text) = completed
            ? (
                TranslationStore.GetTranslation("mini_challenge.final_result.success_title"),
                TranslationStore.GetTranslation("mini_challenge.final_result.success_subtitle")
            )
            : (
                TranslationStore.GetTranslation("mini_challenge.final_result.failure_title"),
                TranslationStore.GetTranslation("mini_challenge.final_result.failure_subtitle")
            );
    }

    public override void OnOpen() => Run(Play());

    public override void OnClose() => ActionExtensions.InvokeOnce(ref onClose);

    IEnumerator Play()
    {
        Bind(Overlay, closeAction);
        // A reward is due only if the challenge was completed and there is something to grant.
        // Otherwise the modal counts as settled from the start and can be dismissed during the
        // first wait.
        var paying = questData.Tracker.Completed && questData.InGameQuestGrantableOutput != null;
        settled = !paying;
        progressBar.AnimateProgress();
        yield return Wait.Seconds(DelayBetweenAnimationSteps);
        // The callback clears a local that the loop below checks each frame, so the coroutine goes
        // on once the claim animation reports its end.
        if (paying)
            rewardItem.AnimateClaim(() => paying = false);
        // Set when the claim has started, not when it has ended, so the player may leave during
        // the animation.
        settled = true;
        // Falls through at once when nothing is due, so such a modal closes after two waits of 1
        // second; a payment adds the time of its animation.
        while (paying)
            yield return null;
        yield return Wait.Seconds(DelayBetweenAnimationSteps);
        closeAction.Invoke();
    }
}
