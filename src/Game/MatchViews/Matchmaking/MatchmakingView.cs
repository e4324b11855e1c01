/*
 * Takes the screen from searching to the start of the game. Opponent seats are added empty and
 * returned to the caller to be filled, while AddPlayer fills the fixed seat of the local player.
 * SetActionsAndTransitioner must precede Finished, which refuses to act without a transitioner.
 * Finished then starts FadeOut, which runs the stored actions behind the curtain and destroys the
 * view, unless Halt stops it.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>The first screen of a match: seats that fill, and the hand-over behind the curtain.</summary>
public sealed partial class MatchmakingView : Node
{
    const float FadeoutTransitionDur = 1.2f;

    readonly Backdrop themedBg;
    readonly Row matchmakingPlayerParent;
    readonly MatchmakingPlayer currentPlayer;
    readonly Node versus;
    readonly Chip winStreakLabel;
    readonly InGameQuestView inGameQuestView;
    readonly HostFigure host;
    readonly SpeechBubble text;
    readonly ZButton cancelButton;
    Action? continueAction,
        hideAction;
    /// <summary>
    /// Null until SetActionsAndTransitioner; Finished takes it as the sign that the actions are
    /// there as well.
    /// </summary>
    Transitioner? transitioner;
    Routine? handOver;

    public Node InGameQuestObject => inGameQuestView;

    public void InitializeTheme(IGameTheme theme) => theme.ApplyLook(themedBg);

    public void InitializeWinStreakHeader(int winStreak)
    {
        winStreakLabel.Active = true;
        winStreakLabel.Text = TranslationStore.GetTranslation("matchmaking.win_streak", winStreak);
    }

    public void InitializeInGameQuest(InGameQuestData? questData)
    {
        inGameQuestView.Active = questData != null;
        if (questData != null)
            inGameQuestView.Initialize(questData);
    }

    public MatchmakingPlayer AddUnfoundPlayer()
    {
        var seat = matchmakingPlayerParent.Add(new MatchmakingPlayer(176));
        FitSeats();
        return seat;
    }

    /// <summary>
    /// Adds no seat: currentPlayer exists from construction on and changes here from searching to
    /// found.
    /// </summary>
    public void AddPlayer(string name, string? clubName, string? clubIcon, string? avatar) =>
        currentPlayer.Initialize(
            name,
            clubName,
            clubIcon,
            avatar,
            isOpponent: false,
            PlayerDecorationHelper.GetActiveDecorations()
        );

    /// <summary>An opponent was found; so many seats are still empty.</summary>
    public void ShowMissing(int seats)
    {
        Audio.Play("playerPopIn");
        // The sound plays for any count, but the bubble changes for the last empty seat alone.
        if (seats == 1)
            Say(TranslationStore.GetTranslation("matchmaking.one_more"));
    }

    public void SetActionsAndTransitioner(
        Action backButtonAction,
        Action continueAction,
        Action hideAction,
        Transitioner transitioner,
        bool cancellable
    )
    {
        this.continueAction = continueAction;
        this.hideAction = hideAction;
        this.transitioner = transitioner;
        cancelButton.SetAction(backButtonAction);
        if (cancellable)
            cancelButton.RiseIn();
    }

    /// <summary>False, and nothing happens, before the actions are set.</summary>
    public bool Finished()
    {
        if (transitioner == null)
            return false;
        cancelButton.Active = false;
        Say(TranslationStore.GetTranslation("game.found_opponents"));
        host.React(HostMood.Happy);
        versus.Slam();
        // A repeated call says the line and slams again but keeps the first routine, so the
        // hand-over isn't started twice.
        handOver ??= Run(FadeOut(transitioner));
        return true;
    }

    /// <summary>Calls the hand-over off.</summary>
    public void Halt() => handOver?.Stop();

    void Say(string line)
    {
        text.Text = line;
        text.Open();
    }

    IEnumerator FadeOut(Transitioner curtain)
    {
        yield return Wait.Seconds(FadeoutTransitionDur);
        yield return Wait.Seconds(curtain.Begin(1));
        // Both actions run after the wait for the curtain, so the change of screens stays covered.
        // Destroy comes last because this routine was started by the view itself, and the
        // curtain's second move isn't waited for.
        hideAction?.Invoke();
        continueAction?.Invoke();
        curtain.Begin(0);
        Destroy();
    }
}
