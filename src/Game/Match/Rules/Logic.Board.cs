/*
 * Holds the board of the current round, opens clues from it and sets the chance of a daily double.
 * SelectCategoryAndQuestion fills in the clue, its value and its stake, asks the round whether
 * this is the daily double, then tells the subscribers. The answer methods work on that selection
 * until ClearSelectedCategoryAndQuestion frees the board. The final clue is picked by difficulty
 * instead of by cell. Played cells and the found daily double belong to the current Round object,
 * so they start afresh with each round.
 */
namespace Brindlex.Match;

/// <summary>The board, the choice of a clue and the daily double.</summary>
public sealed partial class Logic
{
    /// <summary>
    /// Null means that the chance follows from the clues left. Initialize fixes it when the round
    /// plays fewer clues than the board holds: with 10 of 30 played, the computed chance would end
    /// at 1 in 21 and never reach certainty.
    /// </summary>
    double? dailyDoubleProbabilityOverride;
    bool dailyDoubleFoundForAllRounds;

    /// <summary>For tests: the first clue of each regular round is the daily double.</summary>
    public static bool MaxProbabilityDailyDouble { get; set; }

    public CategoriesByRound Categories { get; private set; } = new();
    public List<Category> CurrentRoundCategories { get; private set; } = [];
    /// <summary>
    /// Kept across the rounds of a match, as the least difficulty wanted for the final clue.
    /// </summary>
    public int MostDifficultQuestionSelected { get; private set; }
    public bool FreeDailyDoubleFinderAvailable { get; set; }

    public Category? SelectedCategory { get; private set; }

    /// <summary>The open clue. No other can be selected until it is cleared.</summary>
    public Question? SelectedQuestion { get; private set; }

    public int CurrentQuestionValue { get; private set; }
    public int CurrentCategoryIndex { get; private set; }
    public int CurrentQuestionIndex { get; private set; } = -1;
    public int CurrentWagerIndex => CurrentQuestionIndex;

    public int QuestionsOnBoard => CurrentRoundCategories.Map(category => category.Questions.Count).Sum();

    /// <summary>
    /// The minimum is needed because GetRange throws past the end of a short list. The prefix
    /// Match. reaches the type, as plain Categories is the property here.
    /// </summary>
    public List<Category> CurrentlySelectableCategories =>
        CurrentRoundCategories.GetRange(
            0,
            Math.Min(Match.Categories.CategoriesPerNormalRound, CurrentRoundCategories.Count)
        );

    public bool InDailyDoubleMode => currentRound.InDailyDoubleMode;
    public bool CurrentRoundDailyDoubleDepleted => currentRound.DailyDoubleUsed;
    public bool CurrentRoundDailyDoubleFinderDepleted =>
        currentRound.DailyDoubleUsed || currentRound.DDFinderDailyDoubleOnBoard;
    public Round.AnswerPosition? CurrentRoundDailyDoubleFoundPosition => currentRound.FoundDailyDouble;

    /// <summary>Without a fixed chance, a board that is played out has exactly one daily double, anywhere in the order of play.</summary>
    public double DailyDoubleProbability
    {
        get
        {
            if (MaxProbabilityDailyDouble)
                return 1;
            if (dailyDoubleProbabilityOverride is { } fixedChance)
                return fixedChance;
            // With 30 clues the first has a chance of 1/30 and the second 29/30 × 1/29, again
            // 1/30; the last, if none came before, has 1. With none left the result is 0 instead
            // of a division by zero.
            var left = QuestionsOnBoard - currentRound.QuestionsAnswered;
            return left <= 0 ? 0 : 1f / left;
        }
        set => dailyDoubleProbabilityOverride = value;
    }

    /// <summary>
    /// Handed to each new Round as a delegate, so the chance is worked out when the round asks and
    /// not when it opens.
    /// </summary>
    public double GetDailyDoubleProbability() => DailyDoubleProbability;

    public void ClearDailyDoubleOverride() => dailyDoubleProbabilityOverride = null;

    public QuestionSelectionState SelectCategoryAndQuestion(int categoryIndex, int wagerIndex)
    {
        if (SelectedQuestion != null)
            return QuestionSelectionState.Rejected;
        hasTimedOut = false;
        IndexOfLastAnswerSelected = -1;
        CurrentCategoryIndex = categoryIndex;
        CurrentQuestionIndex = wagerIndex;
        var category = SelectedCategory = CurrentRoundCategories[categoryIndex];
        var question = SelectedQuestion = category.Questions[wagerIndex];
        MostDifficultQuestionSelected = Math.Max(MostDifficultQuestionSelected, question.Difficulty);
        SetQuestionValue(wagerIndex);
        // Must come before daily double mode is switched on: in that mode the argument is an
        // amount, so index 3 would become a wager of 3 and the subscribers would hear that the
        // wager is placed.
        SetWagerAmount(wagerIndex);
        if (currentRound.IsEligibleForDailyDouble(categoryIndex, wagerIndex))
        {
            currentRound.DailyDoubleUsed = true;
            currentRound.InDailyDoubleMode = true;
        }
        currentRound.AddAnsweredPosition(categoryIndex, wagerIndex);
        CategoryAndQuestionStore.SetQuestionSeen(question);
        Notify(subscriber => subscriber.ChooseClue(this, category));
        return InDailyDoubleMode ? QuestionSelectionState.DailyDouble : QuestionSelectionState.Normal;
    }

    public void SelectFinalBrindlexQuestion()
    {
        var category = Categories.GetFinalBrindlexCategory();
        SelectFinalQuestion(category, category.HighestDifficultyQuestion());
    }

    /// <summary>
    /// The final round has no value table, and reading QuestionValues there throws.
    /// </summary>
    public void SetQuestionValue(int questionIndex) =>
        CurrentQuestionValue = InFinalBrindlex ? 0 : QuestionValues[questionIndex];

    public void ClearSelectedCategoryAndQuestion()
    {
        SelectedCategory = null;
        SelectedQuestion = null;
        CurrentQuestionIndex = -1;
    }

    /// <summary>Fixes this round's daily double on a free cell; null when it is already found or played.</summary>
    public Round.AnswerPosition? SetFoundDailyDouble() =>
        currentRound.SetFoundDailyDouble(CurrentRoundCategories.Count, QuestionValues.Length);

    /// <summary>
    /// The flag is set even if this round yields null, so TransitionToNextRound still fixes a daily
    /// double in a later regular round.
    /// </summary>
    public void SetFoundDailyDoubleInAllRounds()
    {
        SetFoundDailyDouble();
        dailyDoubleFoundForAllRounds = true;
    }

    /// <summary>
    /// The final round has no board: the categories of the round before stay in place, and
    /// QuestionsOnBoard goes on counting them.
    /// </summary>
    public void RandomizeCategoriesForRound(bool shuffleOrder)
    {
        if (InFinalBrindlex)
            return;
        CurrentRoundCategories = Categories.GetCategories(CurrentRoundType);
        if (shuffleOrder)
            CurrentRoundCategories.ShuffleInPlace();
    }

    public void SetCategoriesForAllRoundsBySubject(string? subjectReference)
    {
        Categories = CategoryFetcher.Populate(Categories, BetTier, subjectReference);
        RandomizeCategoriesForRound(shuffleOrder: true);
    }

    public void SetCategoriesForCurrentRound(List<Category> newCategories, bool shuffleOrder)
    {
        Categories.SetCategories(CurrentRoundType, newCategories);
        RandomizeCategoriesForRound(shuffleOrder);
        // The list must hold a category with at least one clue, because the last clue is read as
        // the fallback even when it is not needed.
        if (InFinalBrindlex)
            SelectFinalQuestion(newCategories[0], newCategories[0].Questions[^1]);
    }

    /// <summary>
    /// Takes the first clue in list order that is at least as hard as the hardest one chosen so
    /// far: after a 4, a list of 2, 3, 5, 6 gives the 5. Unlike a choice on the board, it replaces
    /// an open clue and does not announce ChooseClue.
    /// </summary>
    void SelectFinalQuestion(Category category, Question whenAllAreEasier)
    {
        SelectedCategory = category;
        SelectedQuestion =
            category.Questions.Find(question => question.Difficulty >= MostDifficultQuestionSelected)
            ?? whenAllAreEasier;
        CategoryAndQuestionStore.SetQuestionSeen(SelectedQuestion);
    }
}
