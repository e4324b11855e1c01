/*
 * Tracks the progress of one round and turns the outcome of each clue into a change of score. The
 * caller sets WagerAmount and InDailyDoubleMode first, then settles the clue through
 * AnswerQuestion, AnswerQuestionTimeout or PassQuestion, which count it. Answered cells are noted
 * separately through AddAnsweredPosition and only affect where the finder may place the daily
 * double. Nothing here resets the stake or the mode between clues; that is left to the caller.
 */
namespace Brindlex.Match;

/// <summary>One round in progress: its clue counter, its daily double and the stake of the open clue.</summary>
public sealed class Round(Logic.RoundType roundType, int numberOfQuestions, Func<double> dailyDoubleProbability)
{
    /// <summary>A cell of the board.</summary>
    public readonly record struct AnswerPosition(int CategoryIndex, int QuestionIndex)
    {
        public override string ToString() => $"({CategoryIndex}, {QuestionIndex})";
    }

    readonly List<AnswerPosition> answeredPositions = [];

    public Logic.RoundType RoundType => roundType;
    public int QuestionsAnswered { get; private set; }
    public bool DailyDoubleUsed { get; set; }
    public bool InDailyDoubleMode { get; set; }
    public int WagerAmount { get; set; }

    /// <summary>Where the finder fixed the daily double.</summary>
    public AnswerPosition? FoundDailyDouble { get; private set; }

    public int TotalQuestions => numberOfQuestions;
    public int QuestionsRemaining => numberOfQuestions - QuestionsAnswered;
    /// <summary>
    /// Holds only at the exact count, so a clue must be counted just once.
    /// </summary>
    public bool RoundIsOver => QuestionsAnswered == numberOfQuestions;
    public bool DDFinderDailyDoubleOnBoard => FoundDailyDouble.HasValue;

    bool IsFinal => roundType == Logic.RoundType.FinalBrindlex;
    bool IsWagered => InDailyDoubleMode || IsFinal;

    public bool IsEligibleForDailyDouble(int categoryIndex, int questionIndex)
    {
        if (IsFinal || DailyDoubleUsed)
            return false;
        // Rolled even when a found daily double decides the result, so the random sequence
        // advances by one draw either way.
        var byChance = Tollver.Rand.NextDouble() < dailyDoubleProbability();
        return DDFinderDailyDoubleOnBoard ? IsQuestionFoundDailyDouble(categoryIndex, questionIndex) : byChance;
    }

    /// <summary>
    /// Compares by value. While nothing has been found the left side is null, which equals no
    /// position, so the result is false.
    /// </summary>
    public bool IsQuestionFoundDailyDouble(int categoryIndex, int questionIndex) =>
        FoundDailyDouble == new AnswerPosition(categoryIndex, questionIndex);

    public void AddAnsweredPosition(int categoryIndex, int questionIndex) =>
        answeredPositions.Add(new(categoryIndex, questionIndex));

    public AnswerPosition? SetFoundDailyDouble(int numCategories, int numQuestions)
    {
        // Placed at most once, and not after the daily double has been played. A refused call is
        // logged and gives null, leaving an earlier find in place.
        if (!DDFinderDailyDoubleOnBoard && !DailyDoubleUsed)
            return FoundDailyDouble = GetRandomAvailableQuestion(numCategories, numQuestions);
        Log.Exception(
            "SetFoundDailyDoubleException",
            DDFinderDailyDoubleOnBoard ? "Daily Double already found" : "DailyDoubleFinder already used"
        );
        return null;
    }

    public AnswerPosition GetRandomAvailableQuestion(int numCategories, int numQuestions)
    {
        // Lists the whole grid, then drops the answered cells, so the pick falls on the rest: 6
        // categories of 5 clues with 4 answered leave 26.
        var free = new List<AnswerPosition>();
        for (var category = 0; category < numCategories; category++)
        for (var question = 0; question < numQuestions; question++)
            free.Add(new(category, question));
        free.RemoveAll(answeredPositions.Contains);
        return free.PickOne();
    }

    /// <summary>Gives the change of score. With <paramref name="wait"/>, a wrong answer costs nothing and does not end the clue.</summary>
    public int AnswerQuestion(Answer answer, bool wait, bool noPenalty, bool doubler)
    {
        // The clue stays open, so it is not counted yet; the next attempt does that.
        if (wait && !answer.Correct)
            return 0;
        QuestionsAnswered++;
        var stake = doubler ? 2 * WagerAmount : WagerAmount;
        var change = answer.Correct ? stake : -stake;
        // With a stake of 400 and the doubler, a right answer gives 800 and a wrong one -800, or 0
        // with noPenalty. Gains are not affected by noPenalty.
        return noPenalty ? Math.Max(change, 0) : change;
    }

    /// <summary>Gives the change of score: a wager is lost, whatever power-ups are in play.</summary>
    public int AnswerQuestionTimeout()
    {
        QuestionsAnswered++;
        return IsWagered ? -WagerAmount : 0;
    }

    public void PassQuestion()
    {
        // Checked before the count moves, so a refused pass leaves the round unchanged.
        if (IsWagered)
            throw new InvalidGameActionException("Cannot pass during daily double or final brindlex.");
        QuestionsAnswered++;
    }
}
