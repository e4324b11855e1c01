/*
 * Runs the bonus board from choosing a clue to the server's verdict on the answer. A tap on a cell
 * arrives through MegaBoardSignals, is checked against the game's remaining tries, and leads
 * through a transition to the question. The answer or timeout comes back as a signal and is
 * submitted to ClubBonusGameStore, whose reply updates the game and returns the player to the
 * board. The selected clue is kept in a field throughout, because the reply does not say which
 * clue it concerns. Started must set details and game before it subscribes, as the handlers rely
 * on both.
 */
using System.Collections;

namespace Brindlex.Clubs;

/// <summary>The scene of a club's bonus board. Each try is one clue, which counts once the server has accepted it.</summary>
public sealed class MegaBoardController : MasterController
{
    /// <summary>
    /// One name for the reset timer, so that Destroyed can cancel what
    /// SetTimerToResetParticipationCount registered.
    /// </summary>
    const string TIMEOUT_REFERENCE = "MegaBrindlexParticipationResetTimeout";
    const float SecondsToReadRightAnswer = 1;

    readonly MegaBoardView view;
    readonly MegaBoardQuestionController questionController;
    readonly CategoryQuestionTransitioner categoryQuestionTransitioner;
    readonly MegaBoardModals modals;
    readonly ClubBonusGameLogger logger = new();
    /// <summary>
    /// Both stay null when Started finds no bonus game or no club; in that case no handler is
    /// subscribed either.
    /// </summary>
    ClubBonusGameDetails details = null!;
    MegaBrindlexGame game = null!;
    MegaBrindlexGame.SelectedClue selectedClue;

    public MegaBoardController() =>
        Children = [
            view = new MegaBoardView(),
            questionController = new MegaBoardQuestionController(),
            categoryQuestionTransitioner = new CategoryQuestionTransitioner(questionController.View.WagerSpot),
            modals = new MegaBoardModals(),
        ];

    /// <summary>The clue that is being played, or was last.</summary>
    public MegaBrindlexGame.SelectedClue SelectedClue => selectedClue;

    /// <summary>
    /// Looked up from details at each use, so it can be read only after Started has set them.
    /// </summary>
    LeaderboardStoreHelper Leaderboard =>
        ClubBonusGameLeaderboardModal.BoardOf(details.ClubBonusGameReference, details.Id);

    protected override void Started()
    {
        if (Vesker.CurrentBonusGameDetails is not { } loaded || ClubManager.ActiveClubDetails is not { } club)
        {
            view.Disable();
            Run(LeaveOnceArrived());
            return;
        }
        details = loaded;
        game = MegaBrindlexGameFactory.BuildGame(details, club.SecondsBetweenResets, club.NextResetTime);
        view.Initialize(() => modals.ShowLeaderboardModal(details.ClubBonusGameReference, details.Id), GoToLobby);
        view.SetRewardInfo(details);
        view.RefreshBoard(game.Board, finalClueAnswered: false);
        view.BackButton.SetAction(GoToLobby);
        RefreshTries();
        SetTimerToResetParticipationCount();
        BrindlexLogger.ClubBonusGameEntered(Leaderboard.GetPlayerEntry()?.Score ?? 0, details.ClubBonusGameReference);
        Audio.PlayMusic("board");

        // These events are static and outlive the scene, so each subscription needs its
        // counterpart in Destroyed; otherwise a dead controller would go on answering.
        MegaBoardSignals.ClueSelected += ClueSelectHandler;
        MegaBoardSignals.ClueAnswered += ClueAnswerHandler;
        MegaBoardSignals.ClueTimedOut += ClueTimeoutHandler;
        ClubBonusGameStore.ClubBonusGameActionSuccessEvent += HandleSuccessfulAnswer;
        ClubBonusGameStore.ClubBonusGameActionFailureEvent += HandleFailedAnswer;
    }

    protected override void Destroyed()
    {
        // After an early return from Started nothing was subscribed, and removing a handler that
        // is not there does nothing.
        TimeoutHelper.Instance.UnregisterTimeout(TIMEOUT_REFERENCE);
        MegaBoardSignals.ClueSelected -= ClueSelectHandler;
        MegaBoardSignals.ClueAnswered -= ClueAnswerHandler;
        MegaBoardSignals.ClueTimedOut -= ClueTimeoutHandler;
        ClubBonusGameStore.ClubBonusGameActionSuccessEvent -= HandleSuccessfulAnswer;
        ClubBonusGameStore.ClubBonusGameActionFailureEvent -= HandleFailedAnswer;
    }

    protected override void HandleBackButtonPressed()
    {
        // A press that closes a modal is used up by it. If a modal is open that the back button
        // cannot close, the press is swallowed, so the question about leaving never appears on top
        // of it.
        if (modals.CloseModalViaBackButton() || modals.NumberOfModalsOnStack > 0)
            return;
        modals.ShowConfirmationModal(
            new ModalData { Title = new("are_you_sure"), Description = new("clubs.confirm_leave_bonus_game") },
            confirmed =>
            {
                if (confirmed)
                    GoToLobby();
            }
        );
    }

    // The club was lost on the way here. A change of scene cannot begin before the last has ended.
    IEnumerator LeaveOnceArrived()
    {
        yield return Wait.Until(() => !LevelManager.Instance.IsTransitioning);
        GoToLobby();
    }

    void GoToLobby()
    {
        // Queued before the change of scene, so that the lobby finds it waiting and can open the
        // clubs panel.
        LobbyPopUps.Queue(ActionType.GoToPanel, LobbyPanelName.Clubs);
        TransitionToScene(SceneName.Lobby);
    }

    void RefreshTries() => view.ParticipationView.Initialize(game.ParticipationsLeft, game.ParticipationResetTime);

    /// <summary>
    /// Registers itself again each time it fires, so the tries come back period after period while
    /// the scene lives. The wait is at least one second: with 0.2 seconds left, or a reset time
    /// already past, it waits 1, which keeps the timer from firing again and again without pause.
    /// </summary>
    void SetTimerToResetParticipationCount() =>
        TimeoutHelper.Instance.RegisterTimeout(
            TIMEOUT_REFERENCE,
            Math.Max(1, (float)game.TimeUntilParticipationReset.TotalSeconds),
            () =>
            {
                game.ResetParticipations();
                RefreshTries();
                SetTimerToResetParticipationCount();
            }
        );

    void ClueSelectHandler(MegaBrindlexClue clue)
    {
        // A taken clue is ignored silently; the notice below is for an open clue that the game
        // will not let the player choose.
        if (clue.Answered)
            return;
        if (game.CanSelectClue(clue) == MegaBrindlexGame.ClueSelectResult.Success)
            TransitionToQuestionView(clue);
        else
            modals.ShowInformationModal(
                new ModalData
                {
                    Title = new("clubs.no_more_tries"),
                    Description = new("clubs.out_of_megaz_tries"),
                    ActionButtonText = new("back"),
                }
            );
    }

    void TransitionToQuestionView(MegaBrindlexClue clue)
    {
        // The transitioner is tested first, so a second tap during the animation never reaches
        // SelectClue and cannot replace the clue being played. A selection without a category is
        // dropped as well.
        if (categoryQuestionTransitioner.Active || game.SelectClue(clue) is not { Category: not null } selected)
            return;
        selectedClue = selected;
        categoryQuestionTransitioner.Initialize(
            new CategoryQuestionTransitionerData
            {
                Theme = new NullTheme(),
                QuestionTransform = view.GetClue(clue)!,
                Wager = GameWagerTransformerFactory.GetForMegaBrindlex().GetForAdditionalScore(clue.WagerAmount),
            }
        );
        // The board is switched off and the question switched on inside this callback, so the
        // transitioner decides when the swap happens and supplies both delays.
        categoryQuestionTransitioner.PlayCategoryToQuestion(
            (delay, answerDelay) =>
            {
                view.Disable();
                questionController.Enable(
                    selectedClue,
                    ClubGameEntry.NameOf(details.ClubBonusGameReference),
                    delay,
                    answerDelay
                );
            }
        );
    }

    /// <summary>
    /// A right answer is submitted at once, while a wrong one waits for SecondsToReadRightAnswer,
    /// as a timeout does.
    /// </summary>
    void ClueAnswerHandler(Answer answer)
    {
        if (answer.Correct)
            SubmitClueResponseAndShowProcessingModal(Logic.AnswerState.Correct);
        else
            SubmitMiss(Logic.AnswerState.Wrong);
    }

    void ClueTimeoutHandler() => SubmitMiss(Logic.AnswerState.TimeOut);

    // The waiting box covers the right answer, and the server's reply takes the clue away at once.
    void SubmitMiss(Logic.AnswerState state) =>
        Schedule(SecondsToReadRightAnswer, () => SubmitClueResponseAndShowProcessingModal(state));

    void SubmitClueResponseAndShowProcessingModal(Logic.AnswerState state)
    {
        // Set before sending, because HandleSuccessfulAnswer reads it to tell a right answer from
        // a miss.
        selectedClue.Correct = state == Logic.AnswerState.Correct;
        ClubBonusGameStore.BonusGameAction(
            details.Id,
            MegaBrindlexGameFactory.GetStoredPosition(game.Board, selectedClue.Subject, selectedClue.ClueNumber),
            state
        );
        modals.ShowProcessingModal("clubs.mega_brindlex.submitting_response");
        // Queued before the reply, so CluesCompleted does not yet include this clue.
        // HandleSuccessfulAnswer completes the entry.
        logger.QueueBonusGameActionComplete(ClubManager.ClubLevel, details, game.CluesCompleted, selectedClue, state);
    }

    /// <summary>
    /// Success means that the server accepted the try, not that the answer was right. A miss also
    /// uses up a try but leaves the clue open.
    /// </summary>
    void HandleSuccessfulAnswer()
    {
        modals.CloseProcessingModal();
        if (selectedClue.Correct)
            game.MarkAnswered(selectedClue.Subject, selectedClue.ClueNumber, Vesker.User.FacebookId, Vesker.User.Id);
        game.IncrementParticipations();
        RefreshTries();
        Leaderboard.Expire();
        // Only Correct was kept from the submitted state, so a timeout is shown here as Wrong.
        TransitionToClueBoard(selectedClue.Correct ? Logic.AnswerState.Correct : Logic.AnswerState.Wrong);
        logger.BonusGameActionComplete();
    }

    void HandleFailedAnswer(ClubBonusGameActionError error)
    {
        // The server counts more tries than the game does here, so the local count is raised to
        // the limit and the next choice is refused locally.
        if (error == ClubBonusGameActionError.MaxParticipationsReached)
            game.SetMaxParticipations();
        // Who took the clue is not known. The anonymous id keeps the cell from loading a picture,
        // and user id 0 keeps it from being drawn as the player's own.
        if (error == ClubBonusGameActionError.ClueTaken)
            game.MarkAnswered(selectedClue.Subject, selectedClue.ClueNumber, MegaBoardClueView.ANONYMOUS, 0);
        RefreshTries();
        view.RefreshBoard(game.Board, finalClueAnswered: false);

        var isOver = error is ClubBonusGameActionError.GameDoesNotExist or ClubBonusGameActionError.GameAlreadyComplete;
        // The error's name forms part of the text key, so a new or renamed error needs a text to
        // match. GoToLobby is passed only when the game has ended or is gone; after other errors
        // play can go on.
        modals.ShowClubNotice(
            new ModalData
            {
                Title = new("clubs.mega_brindlex.error.title"),
                Description = new("clubs.mega_brindlex.error." + error.ToString().Underscore()),
                Emotion = VeskerEmotion.OhWell,
            },
            isOver ? GoToLobby : null
        );
        // Pass is neither right nor wrong, and it keeps Arrive from reporting a completed board.
        TransitionToClueBoard(Logic.AnswerState.Pass);
    }

    void TransitionToClueBoard(Logic.AnswerState answerState)
    {
        categoryQuestionTransitioner.PlayQuestionToCategory(ShowBoard, Arrive, answerState);

        void ShowBoard()
        {
            questionController.Disable();
            view.Enable();
        }

        // Completion needs both a right answer just now and enough clues. With a requirement of
        // 25, the right answer that brings the count to 25 completes the board, while a miss at 25
        // does not.
        void Arrive()
        {
            var completed =
                answerState == Logic.AnswerState.Correct && game.CluesCompleted >= details.CompletionRequirement;
            view.RefreshBoard(game.Board, completed);
            // Reached only after a right answer by this player, so a missing leaderboard entry
            // counts as 1 here, not 0 as on entering.
            if (completed)
                BrindlexLogger.ClubBonusGameCompletedUI(
                    Leaderboard.GetPlayerEntry()?.Score ?? 1,
                    details.ClubBonusGameReference
                );
        }
    }
}
