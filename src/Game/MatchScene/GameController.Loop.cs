/*
 * Carries a match through its clues: a pick on the board becomes a question, and the answer leads
 * back to the board, to the final wager or to the results. SelectCategoryAndQuestion starts a
 * clue, with a stop at the wagering view for a daily double. An answer, a timeout, a pass and a
 * retry meet in TransitionAfterAnsweringQuestion, which clears the selection and schedules
 * TransitionToNextView. In picking and wagering the model is changed first, because the
 * transitions read the wager and the question number from it.
 */
namespace Brindlex.MatchScene;

// From the board to a clue and back. The loop keeps no state of its own: where it stands is the model's to say.
public sealed partial class GameController
{
    public static float ViewTransitionTime { get; set; } = .5f;

    /// <summary>
    /// At the default .5 this is .75 seconds, so the question view is reset a quarter of a second
    /// after the move to the next view begins.
    /// </summary>
    static float QuestionViewCleanupDelay => ViewTransitionTime * 1.5f;

    /// <summary>
    /// Set when a power-up could not be used, and read and cleared once the board is back, so the
    /// shop does not cover a running clue.
    /// </summary>
    bool showImpulsePurchaseBecauseOfPowerUp;

    GameWager CurrentWager => wagerTransformer.GetForAdditionalScore(model.CurrentWager);

    Logic.QuestionSelectionState SelectCategoryAndQuestion(int categoryIndex, int questionIndex)
    {
        var selection = model.SelectCategoryAndQuestion(categoryIndex, questionIndex);
        if (selection == Logic.QuestionSelectionState.Rejected)
            return selection;
        TakeAIPlayerTurns();
        var dailyDouble = selection == Logic.QuestionSelectionState.DailyDouble;
        InitializeCategoryQuestionTransitioner(dailyDouble);
        if (dailyDouble)
            TransitionToDailyDoubleView();
        else
            categoryQuestionTransitioner.PlayCategoryToQuestion(ShowQuestion);
        return selection;
    }

    void TakeAIPlayerTurns()
    {
        foreach (var (opponent, move) in model.TakeAIPlayerTurns())
            opponent.LastTurnInfo = new(
                move.ScoreChangeBeforeMultipliers,
                move.WasDailyDouble,
                move.UsedPointDoubler,
                move.Passed
            );
    }

    void InitializeCategoryQuestionTransitioner(bool dailyDouble)
    {
        categoryQuestionTransitioner.Active = true;
        categoryQuestionTransitioner.Initialize(
            new CategoryQuestionTransitionerData
            {
                Theme = theme,
                Players = categoryController.Players,
                QuestionTransform = categoryController.SelectedQuestionTransform,
                Wager = CurrentWager,
                QuestionCounterAnimator = categoryController.QuestionCounterAnimator,
                DailyDouble = dailyDouble,
                QuestionNumber = model.CurrentQuestionNumber,
                FoundCollectionPointText = theme.FoundCollectionPointText(),
                CollectibleSprite = theme.CollectibleForQuestion(),
            }
        );
    }

    void TransitionToDailyDoubleView()
    {
        Audio.Play("dailyDouble");
        categoryQuestionTransitioner.PlayCategoryToDailyDouble(delay =>
        {
            categoryController.Disable(delay);
            wageringController.Enable("daily_double", delay);
        });
    }

    /// <summary>
    /// Ends both ways into a question, from the board and from a wager, so it disables the category
    /// and the wagering controller whichever was showing.
    /// </summary>
    void ShowQuestion(float delay, float photoClueDelay)
    {
        categoryController.Disable(0);
        wageringController.Disable();
        questionController.Enable(delay, photoClueDelay);
    }

    void PlaceWager(int amount)
    {
        // Has to come before CurrentWager is read, which takes the amount from the model.
        model.SetWagerAmount(amount);
        categoryQuestionTransitioner.UpdateQuestionCellAmount(CurrentWager);
        wageringQuestionTransitioner.Initialize(CurrentWager, theme);
        wageringQuestionTransitioner.PlayWageringToQuestion(ShowQuestion);
        // For a daily double the opponents moved when the clue was picked; the final clue is not
        // picked on the board, so their turn comes here.
        if (model.InFinalBrindlex)
            model.TakeAIPlayerTurns();
    }

    AnswerQuestionResult AnswerQuestion(Answer answer)
    {
        TopBarPro.UpdateContents();
        var result = model.AnswerQuestion(answer);
        TransitionAfterAnsweringQuestion(result);
        return result;
    }

    void AnswerTimeout() => TransitionAfterAnsweringQuestion(model.AnswerQuestionTimeout());

    void Pass() => TransitionAfterAnsweringQuestion(model.PassQuestion());

    void Retry(Answer answerGiven) => TransitionAfterAnsweringQuestion(model.RetryQuestion(answerGiven));

    bool UsePowerUp(GamePowerUp powerUp, int slotIndex)
    {
        // Context, cost and the free flag are read before the model uses the power-up, so the log
        // describes the purchase as it stood before.
        var context = model.PowerUpUsageContext;
        var cost = powerUp.Cost(context);
        var freeImpulse = powerUp.IsFreeImpulsePurchase(context);
        if (!model.UsePowerUp(powerUp))
        {
            // With 2 questions remaining the flag is set, with 1 it is cleared; the shop opens
            // only on a return to the board.
            showImpulsePurchaseBecauseOfPowerUp = model.QuestionsRemainingInRound > 1;
            return false;
        }
        CrashManager.RecordHardCurrencySpent(cost);
        if (AchievementHelper.EligibleForPowerupsFirstUse())
            Complete(AchievementType.PowerupsFirstUse);
        if (cost > 0 || freeImpulse)
            logger.PowerupPurchased(
                powerUp.PowerUp,
                cost,
                model.PowerUps.IndexOf(powerUp),
                model.InDailyDoubleMode,
                $"{model.CurrentRoundType}"
            );
        PowerUpKind
            .Of(powerUp.PowerUp.Type)
            .ShowEffect(
                new()
                {
                    Model = model,
                    Clue = questionController,
                    ToWager = wagerTransformer.GetForAdditionalScore,
                    ShowOnBoard = categoryQuestionTransitioner.UpdateQuestionCellAmount,
                }
            );
        return true;
    }

    void TransitionAfterAnsweringQuestion(AnswerQuestionResult result)
    {
        if (model.WaitingForNewAnswer)
        {
            questionController.Refresh(false);
            return;
        }
        // Copied now, because the stamp is placed after the selection has been cleared.
        var categoryIndex = model.CurrentCategoryIndex;
        var questionIndex = model.CurrentQuestionIndex;
        Schedule(QuestionViewCleanupDelay, questionController.ResetQuestionView);
        model.ClearSelectedCategoryAndQuestion();
        Schedule(
            ViewTransitionTime,
            () =>
                TransitionToNextView(
                    newRound: false,
                    () =>
                    {
                        // Runs only when the same round goes on; if results or the final follow,
                        // TransitionToNextView drops this action.
                        categoryController.RefreshAmounts();
                        categoryController.GetCategoryQuestion(categoryIndex, questionIndex).TryToShowStamp(result);
                        categoryController.TriggerApplicableAchievements(stage);
                        if (!showImpulsePurchaseBecauseOfPowerUp)
                            return;
                        showImpulsePurchaseBecauseOfPowerUp = false;
                        ShowStore(StorePurchaseContext.PowerupPurchase);
                    }
                )
        );
    }

    void TransitionToNextView(bool newRound, Action? after)
    {
        // Tested first, so a finished final goes to the results even while the model still reports
        // InFinalBrindlex.
        if (model.CurrentRoundIsOver)
            TransitionToResultsView();
        else if (model.InFinalBrindlex)
            TransitionToFinalBrindlex();
        else
            TransitionToCategoryView(newRound, after);
    }

    void TransitionToCategoryView(bool newRound, Action? after)
    {
        // A new round has no question to animate away, so the board and the action come at once;
        // this also serves the first round, from ShowGame.
        if (newRound)
        {
            interimResultsController.Disable();
            ShowBoard();
            after?.Invoke();
        }
        else
        {
            categoryQuestionTransitioner.PlayQuestionToCategory(
                () =>
                {
                    questionController.Disable();
                    ShowBoard();
                },
                () =>
                {
                    categoryController.SetSelectedQuestionsAsInactive();
                    categoryController.ProgressInGameQuestIfApplicable();
                    categoryController.MakeInteractable();
                    after?.Invoke();
                },
                model.LastAnswerState
            );
        }
        logger.StartClueChoose(model);

        void ShowBoard()
        {
            UpdatePlayerRanksAndApplyWinnings();
            categoryController.Enable(stage, newRound);
            Audio.PlayMusic("board");
        }
    }

    void UpdatePlayerRanksAndApplyWinnings()
    {
        // Opponents move when the clue is picked, but their queued results are applied here, when
        // the board or the results appear.
        foreach (var player in players)
            if (player.AI)
                player.ApplyQueuedResults();
        // The tutorial's rescue is still in the human's queue, and must not show in the ranks before the host gives it.
        var ranking = model.BailedOutPlayer
            ? players.SortedBy(player => -player.Winnings)
            : model.GetSortedPlayersByWinnings();
        // The rank is the place in the list plus one, so tied players still get different ranks.
        // In the sort by negated winnings, 200 and 600 become -200 and -600, which puts 600 first
        // with rank 1.
        foreach (var player in players)
            player.SetRank(ranking.IndexOf(player) + 1);
    }

    void NextRound()
    {
        // The order matters: the model is asked to move on only when the round is over, so a
        // second call in the new round does nothing.
        if (!model.CurrentRoundIsOver || !model.TransitionToNextRound())
            return;
        TransitionToNextView(newRound: true, after: null);
        ConsumeThemedCategoriesAndLog();
    }

    void TransitionToFinalBrindlex()
    {
        categoryController.Disable(0);
        categoryController.DestroyView();
        questionController.Disable();
        interimResultsController.Disable();
        model.SelectFinalBrindlexQuestion();
        wageringController.Enable("final_brindlex", 0);
        questionController.ResetQuestionView();
        Audio.Play("finalBrindlex");
        Audio.PlayMusic("finalRound");
    }
}
