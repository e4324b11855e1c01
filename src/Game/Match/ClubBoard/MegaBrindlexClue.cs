namespace Brindlex.Match;

/// <summary>One cell of a club's bonus board. The member who answers it rightly takes it for everyone.</summary>
public sealed class MegaBrindlexClue(
    string subject,
    int difficulty,
    int wagerAmount,
    string? facebookId = null,
    int userId = 0
)
{
    /// <summary>1 is the first row.</summary>
    public int Difficulty => difficulty;
    public int WagerAmount => wagerAmount;
    public string? FacebookId { get; private set; } = facebookId;
    public int UserId { get; private set; } = userId;
    public bool Answered => FacebookId != null || UserId > 0;

    public void SetResponder(string? facebookId, int userId)
    {
        FacebookId = facebookId;
        UserId = userId;
    }

    /// <summary>One that the player has not seen if possible; null when the subject has none of this difficulty.</summary>
    public Question? GetQuestion()
    {
        var question =
            CategoryAndQuestionStore.GetQuestion(subject, difficulty, true)
            ?? CategoryAndQuestionStore.GetQuestion(subject, difficulty, false);
        if (question == null)
            Log.Exception(
                "MegaBrindlexClueQuestionException",
                $"Could not find a clue with subject {subject} at difficulty {difficulty}, seen or unseen."
            );
        question?.Shuffle();
        return question;
    }
}
