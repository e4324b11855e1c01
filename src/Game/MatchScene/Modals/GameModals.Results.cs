/*
 * Opens the play again and win streak offers that follow a match, and plays the payment on the
 * latter. Each modal is created on first use and reused, which lets AnimateSaveWinStreak reach the
 * same instance that ShowSaveWinStreakModal opened.
 */
namespace Brindlex.MatchScene;

public sealed partial class GameModals
{
    PlayAgainModal PlayAgain => field ??= new();
    SaveWinStreakModal SaveWinStreak => field ??= new();

    /// <summary>
    /// Both actions are wrapped in close, so that choosing one also closes the modal; the last
    /// argument closes it with no further action.
    /// </summary>
    public void ShowPlayAgainModal(
        User user,
        Stage stage,
        GameplaySettings gameplaySettings,
        GameCost cost,
        Action playAgainAction,
        Action storeAction
    ) =>
        Show(
            PlayAgain,
            close =>
                PlayAgain.Initialize(
                    user,
                    stage,
                    cost,
                    gameplaySettings,
                    close(playAgainAction),
                    close(storeAction),
                    close()
                )
        );

    public void ShowSaveWinStreakModal(
        int winStreak,
        ICost saverCost,
        Action onSubmit,
        Action onClose,
        bool forWinStreakEvent = false
    ) =>
        Show(
            SaveWinStreak,
            close =>
            {
                // onSubmit is not wrapped in close, because AnimateSaveWinStreak needs the offer
                // still open to play the charge on it.
                SaveWinStreak.Initialize(winStreak, saverCost, onSubmit, onClose, close());
                if (forWinStreakEvent)
                    SaveWinStreak.DecorateForWinStreakEvent();
            }
        );

    /// <summary>Plays the payment on the open offer, whose own closing then continues the results.</summary>
    public void AnimateSaveWinStreak(ICost cost) =>
        SaveWinStreak.AnimateCharge(cost.FinalCost, () => Close(modalView.Wrap(SaveWinStreak)));
}
