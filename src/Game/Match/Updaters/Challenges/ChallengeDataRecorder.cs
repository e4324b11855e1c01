/*
 * Collects a move for each finished clue, together with the board, and bundles them as a
 * ChallengeDatum. CaptureCategories has to supply the board before EndClueWager, which replaces
 * its last entry. The answer callbacks append moves in the order of play, and EndGame fills in the
 * score and the final-round flag before sending.
 */
namespace Brindlex.Match;

/// <summary>Records the board and the score change of every clue, and sends them to friends as a challenge.</summary>
public sealed class ChallengeDataRecorder(List<string>? recipients) : DefaultModelSubscriber
{
    readonly List<ChallengeDatumMove> moves = [];
    ChallengeDatumCategory[] content = [];
    int finalScore;
    bool hasFinalBrindlex;

    public string StageReference { get; init; } = "";

    /// <summary>
    /// Built anew at each read from copies of the lists, so later moves do not alter a datum
    /// already handed out.
    /// </summary>
    public ChallengeDatum ChallengeDatum =>
        new()
        {
            Content = [.. content],
            Moves = [.. moves],
            FinalScore = finalScore,
            StageReference = StageReference,
            HasFinalBrindlex = hasFinalBrindlex,
        };

    /// <summary>
    /// Flattens the rounds in the order of Logic.GameRounds. EndClueWager relies on the final
    /// category coming last.
    /// </summary>
    public void CaptureCategories(CategoriesByRound categoriesByRound) =>
        content = [
            .. Logic
                .GameRounds.Map(categoriesByRound.GetCategories)
                .Flatten()
                .Map(category => Entry(category, category.Questions)),
        ];

    public override void AnswerComplete(Logic model, AnswerQuestionResult result)
    {
        // A wrong answer with DoubleChance in play is left out, since the clue is to be answered
        // again.
        var answersAgain = result.WrongAnswerChosen && Used(result, PowerUpType.DoubleChance);
        if (!answersAgain)
            Record(result, result.WasDailyDouble);
    }

    public override void AnswerTimeout(Logic model, AnswerQuestionResult result) =>
        Record(result, result.WasDailyDouble);

    /// <summary>
    /// Round refuses to pass a daily double, so the flag can be fixed here.
    /// </summary>
    public override void AnswerPass(Logic model, AnswerQuestionResult result) => Record(result, dailyDouble: false);

    /// <summary>Narrows the final category to the clue that was asked.</summary>
    public override void EndClueWager(Logic model)
    {
        // If no board was captured, or its last category is not the selected one, the content
        // stays as it is.
        if (
            model is { InFinalBrindlex: true, SelectedCategory: { } category, SelectedQuestion: { } question }
            && content is [.., var last]
            && last.CategoryReference == category.Reference
        )
            content[^1] = Entry(category, [question]);
    }

    public override void EndGame(Logic model)
    {
        // Both fields must be set before sending, because ChallengeDatum reads them when it is
        // built.
        finalScore = model.CurrentPlayer.TotalWinnings;
        hasFinalBrindlex = model.Settings.HasFinalBrindlex;
        if (recipients is { Count: > 0 })
            ChallengeStore.SendChallenges(recipients, ChallengeDatum);
    }

    static ChallengeDatumCategory Entry(Category category, IEnumerable<Question> questions) =>
        new(category.Reference, [.. questions.Map(question => question.Reference)]);

    void Record(AnswerQuestionResult result, bool dailyDouble) =>
        moves.Add(new(result.PotentialScoreChange, dailyDouble, Used(result, PowerUpType.QuestionPriceDoubler)));

    static bool Used(AnswerQuestionResult result, PowerUpType powerUp) => result.PowerUpsUsed.Contains(powerUp);
}
