using System.Text.Json.Serialization;

namespace Brindlex.Match;

/// <summary>A clue with its choices and, while it is on screen, its timer.</summary>
[SQLiteTableName("questions")]
public sealed class Question
{
    double startTime,
        endTime;
    double? frozenTimeLeft;

    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("clue"), JsonPropertyName("clue")]
    public string Clue { get; set; } = "";

    [SQLiteColumnName("lead_in"), JsonPropertyName("lead_in")]
    public string LeadIn
    {
        get;
        set => field = value ?? "";
    } = "";

    /// <summary>The reference of a collectible.</summary>
    [SQLiteColumnName("subject"), JsonPropertyName("subject")]
    public string Subject { get; set; } = "";

    /// <summary>Its place in its category; higher is harder.</summary>
    [SQLiteColumnName("difficulty"), JsonPropertyName("order")]
    public int Difficulty { get; set; }

    [SQLiteColumnName("category_reference"), JsonIgnore]
    public string CategoryReference { get; set; } = "";

    [SQLiteColumnName("seen"), JsonIgnore]
    public bool Seen { get; set; }

    [SQLiteColumnName("photo_clue"), JsonPropertyName("photo_clue")]
    public bool PhotoClue { get; set; }

    /// <summary>Where its picture is when it ships with the game, and not in a stage's bundle.</summary>
    [JsonIgnore]
    public string ShippedPicture => "clues/" + Reference;

    [JsonPropertyName("answers")]
    public List<Answer> Answers { get; set; } = [];

    [SQLiteColumnName("answers")]
    string AnswersJson
    {
        get => Json.Write(Answers);
        set => Answers = Json.Read<List<Answer>>(value) ?? [];
    }

    public Question() { }

    public Question(string clue, List<Answer> answers)
    {
        Clue = clue;
        Answers = answers;
    }

    public Question(string clue, string reference, string categoryReference)
    {
        Clue = clue;
        Reference = reference;
        CategoryReference = categoryReference;
    }

    [JsonIgnore]
    public Answer? CorrectAnswer => Answers.Find(answer => answer.Correct);

    [JsonIgnore]
    public bool HasVisibleWrongAnswer => VisibleWrongAnswers().Count > 0;

    [JsonIgnore]
    public bool TimerStarted { get; private set; }

    [JsonIgnore]
    public double TimeElapsed => Now - startTime;

    [JsonIgnore]
    public double TimeRemaining => endTime - Now;

    [JsonIgnore]
    public double TotalTimeAllowed => endTime - startTime;

    // Runs on while the window is away, and does not jump when a server time arrives.
    static double Now => World.RealTime;

    public void InitializeTimer(double seconds)
    {
        TimerStarted = true;
        frozenTimeLeft = null;
        startTime = Now;
        endTime = Now + seconds;
    }

    public void ExtendQuestionTime(double seconds)
    {
        if (frozenTimeLeft.HasValue)
            frozenTimeLeft += seconds;
        else
            endTime += seconds;
    }

    public void FreezeQuestionTimeIndefinitely()
    {
        frozenTimeLeft ??= TimeRemaining;
        endTime = double.PositiveInfinity;
    }

    public void UnFreezeQuestionTime()
    {
        if (frozenTimeLeft is { } left)
        {
            endTime = Now + left;
            frozenTimeLeft = null;
        }
    }

    /// <summary>Without an answer it hides a visible wrong one at random, of which there must be one.</summary>
    public void HideAnswer(Answer.HideReasons reason, Answer? answer = null)
    {
        answer ??= VisibleWrongAnswers().PickOne();
        answer.Hidden = true;
        answer.HideReason = reason;
    }

    public void Shuffle() => Answers.ShuffleInPlace();

    List<Answer> VisibleWrongAnswers() => Answers.FindAll(answer => !answer.Hidden && !answer.Correct);
}
