/*
 * Plays the loss of a streak and closes without the player's help. Initialize must come before
 * opening, as it stores the close action and puts the old streak in the header. OnOpen then runs
 * Defeat, which ends by invoking that action; the player cannot dismiss the modal.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>The flame goes out and the streak rolls down to nothing; then it closes by itself.</summary>
public sealed class WinStreakEndedModal : Modal
{
    readonly WinStreakHeader header;
    IModalCloseAction closeAction = null!;

    public WinStreakEndedModal() =>
        Content.Children = [
            new HostBox(290, HostMood.Sorry, TranslationStore.GetTranslation("win_streak.ended"))
            {
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 132),
                        Children = [header = new WinStreakHeader()],
                    },
                ],
            },
        ];

    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(int previousWinStreak, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        header.Initialize(previousWinStreak);
    }

    public override void OnOpen() => Run(Defeat());

    /// <summary>
    /// Waits .6 seconds, rolls for .6 and rests for .7, so it closes about 1.9 seconds after
    /// opening.
    /// </summary>
    IEnumerator Defeat()
    {
        yield return Wait.Seconds(.6);
        Audio.Play("winStreakBreak");
        header.Flame.Shake();
        yield return header.AnimateAmountChange(0, .6f);
        yield return Wait.Seconds(.7);
        closeAction.Invoke();
    }
}
