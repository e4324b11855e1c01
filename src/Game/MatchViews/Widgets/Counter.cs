/*
 * Keeps one state per clue and draws them as a row of lamps with a count beside them. Initialize
 * makes the places, UpdateQuestionCount fills them from the record, and both end in SetCount,
 * which redraws the row. The states outlast a redraw, so a later call changes only the places it
 * names.
 */
namespace Brindlex.MatchViews;

/// <summary>How the clues of a round went and which is next, centred in its place.</summary>
public sealed class Counter : Node
{
    readonly LampRow row;
    readonly List<LampState> states = [];
    string? toBeSeenSprite;

    public Counter() => row = Add(new LampRow());

    public IReadOnlyList<Lamp> Tokens => row.Lamps;
    public string Count { get; private set; } = "";

    /// <summary>Adds places, and never removes one.</summary>
    public void Initialize(int totalCount, bool shouldDisplay)
    {
        Active = shouldDisplay;
        while (states.Count < totalCount)
            states.Add(LampState.Next);
        SetCount(Count);
    }

    /// <param name="currentQuestion">From 0; -1 marks none.</param>
    public void UpdateQuestionCount(RoundQuestionAnswerRecord record, int currentQuestion)
    {
        // Numbers in the record count from 1, so number 3 fills index 2; numbers beyond the last
        // place are skipped.
        foreach (var (number, state) in record.QuestionNumberStates)
            if (number <= states.Count)
                states[number - 1] = LampFor(state);
        // Comes after the record, so the current clue's mark wins over its recorded state.
        if (currentQuestion >= 0 && currentQuestion < states.Count)
            states[currentQuestion] = LampState.Now;
        // Index 2 of 5 places gives 3 and 5; -1 is raised to 0 and gives 1 and 5.
        SetCount(TextFormatter.Fraction(Math.Max(currentQuestion, 0) + 1, states.Count));
    }

    public void SetCount(string? count)
    {
        row.Show(states, Count = count ?? "");
        // Set again after every redraw, so that the lamps the row now holds carry the sprite.
        foreach (var token in Tokens)
            token.Waiting = toBeSeenSprite;
    }

    /// <param name="questionNumber">From 0.</param>
    public Lamp? GetTokenForQuestion(int questionNumber) =>
        questionNumber >= 0 && questionNumber < Tokens.Count ? Tokens[questionNumber] : null;

    public void SetToBeSeenSprite(string sprite)
    {
        toBeSeenSprite = sprite;
        SetCount(Count);
    }

    static LampState LampFor(Logic.AnswerState state) =>
        state switch
        {
            Logic.AnswerState.Correct => LampState.Right,
            Logic.AnswerState.Wrong => LampState.Wrong,
            Logic.AnswerState.Pass => LampState.Pass,
            Logic.AnswerState.TimeOut => LampState.TimedOut,
            _ => LampState.Next,
        };
}
