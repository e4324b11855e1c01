/*
 * Checks, selects, counts and marks in separate steps that the caller must join. CanSelectClue
 * only tests; SelectClue draws a question without repeating that test or using up a try;
 * IncrementParticipations and MarkAnswered then record the outcome. The board and the count change
 * in memory only.
 */
namespace Brindlex.Match;

/// <summary>A club's bonus board, and how many of its clues this member may still try today.</summary>
public sealed class MegaBrindlexGame(
    MegaBrindlexBoard board,
    int participationsUsed,
    DateTime participationResetTime,
    int secondsBetweenResets
)
{
    public enum ClueSelectResult
    {
        Success,
        ExceededMaxParticipations,
        ClueAlreadyComplete,
    }

    /// <summary>
    /// ClueNumber is the row counted from 0, one less than the clue's difficulty on a board from
    /// the factory. Correct starts as false, as nothing is answered at selection.
    /// </summary>
    public record struct SelectedClue(
        Question Question,
        Category? Category,
        string Subject,
        int WagerAmount,
        int ClueNumber,
        bool Correct
    );

    public static int MaxParticipations => SettingStore.GetInt("clubs_max_daily_bonus_game_participations");

    public MegaBrindlexBoard Board => board;
    public int CluesCompleted => board.CluesCompleted;
    public int ParticipationsUsed { get; private set; } = participationsUsed;
    /// <summary>
    /// Falls below 0 if the setting drops under what was already used, which is why the check asks
    /// for less than 1 and not for exactly 0.
    /// </summary>
    public int ParticipationsLeft => MaxParticipations - ParticipationsUsed;
    public DateTime ParticipationResetTime { get; private set; } = participationResetTime;
    /// <summary>
    /// Negative once the reset time has passed; the count stays until ResetParticipations is
    /// called.
    /// </summary>
    public TimeSpan TimeUntilParticipationReset => ParticipationResetTime - SystemTime.Now;

    public ClueSelectResult CanSelectClue(string subject, int clueNumber) =>
        CanSelectClue(board.GetClue(subject, clueNumber));

    public ClueSelectResult CanSelectClue(MegaBrindlexClue clue)
    {
        // The limit comes first: with no tries left, even an answered clue reports
        // ExceededMaxParticipations.
        if (ParticipationsLeft < 1)
            return ClueSelectResult.ExceededMaxParticipations;
        return clue.Answered ? ClueSelectResult.ClueAlreadyComplete : ClueSelectResult.Success;
    }

    public SelectedClue? SelectClue(string subject, int clueNumber) => SelectClue(board.GetClue(subject, clueNumber));

    /// <summary>Null when there is no question for the cell.</summary>
    public SelectedClue? SelectClue(MegaBrindlexClue clue) =>
        clue.GetQuestion() is { } question
            ? new SelectedClue(
                question,
                CategoryAndQuestionStore.GetCategory(question.CategoryReference),
                question.Subject,
                clue.WagerAmount,
                board.GetClueNumber(clue),
                Correct: false
            )
            : null;

    public void SetMaxParticipations() => ParticipationsUsed = MaxParticipations;

    public void IncrementParticipations() => ParticipationsUsed++;

    public void ResetParticipations()
    {
        ParticipationsUsed = 0;
        // Counts on from the previous reset time, not from now, so a late call does not shift the
        // schedule. Each call moves it by one period.
        ParticipationResetTime = ParticipationResetTime.AddSeconds(secondsBetweenResets);
    }

    public void MarkAnswered(string subject, int clueNumber, string? facebookId, int userId) =>
        board.MarkAnswered(subject, clueNumber, facebookId, userId);
}
