/*
 * Carries one bonus game answer from the moment it is sent to the moment it is accepted, then logs
 * it and, if it finishes the game, the completion and the cash reward. Queueing comes first:
 * without it there is nothing to log.
 */
namespace Brindlex.Clubs;

/// <summary>Keeps one answer on the bonus board until the server has accepted it.</summary>
public sealed class ClubBonusGameLogger
{
    sealed record BonusGameActionCompleteRequest(
        int ClubLevel,
        ClubBonusGameDetails Game,
        int CluesComplete,
        MegaBrindlexGame.SelectedClue Clue,
        Logic.AnswerState AnswerState
    );

    BonusGameActionCompleteRequest? pending;

    public void QueueBonusGameActionComplete(
        int clubLevel,
        ClubBonusGameDetails game,
        int cluesComplete,
        MegaBrindlexGame.SelectedClue selectedClue,
        Logic.AnswerState answerState
    ) => pending = new(clubLevel, game, cluesComplete, selectedClue, answerState);

    public void BonusGameActionComplete()
    {
        if (pending == null)
            return;
        var (clubLevel, game, cluesComplete, clue, state) = pending;
        var correct = state == Logic.AnswerState.Correct;
        BrindlexLogger.ClubBonusGameActionComplete(
            clubLevel,
            game.Id,
            game.ClubBonusGameReference,
            clue.Subject,
            correct,
            state == Logic.AnswerState.TimeOut,
            clue.Question.CategoryReference,
            clue.Question.Reference,
            clue.WagerAmount
        );
        // cluesComplete does not yet count this answer, hence the + 1. With a requirement of 5, a
        // correct answer after 4 clues gives 5 and logs the completion; after 3 it gives 4 and
        // stops here.
        if (!correct || cluesComplete + 1 < game.CompletionRequirement)
            return;
        BrindlexLogger.ClubBonusGameCompleted(game.Id, clubLevel, game.ClubBonusGameReference);
        BrindlexLogger.ClubCashReceive(clubLevel, game.ClubCashReward, game.ClubBonusGameReference);
    }
}
