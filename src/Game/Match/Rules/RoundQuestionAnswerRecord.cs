namespace Brindlex.Match;

/// <summary>How the human did on each clue of one round.</summary>
public sealed class RoundQuestionAnswerRecord
{
    /// <summary>By clue number, from 1, in the order of play.</summary>
    public SortedDictionary<int, Logic.AnswerState> QuestionNumberStates { get; } = [];

    public RoundQuestionAnswerRecord(int numberOfQuestions)
    {
        for (var number = 1; number <= numberOfQuestions; number++)
            QuestionNumberStates[number] = Logic.AnswerState.ToBeSeen;
    }

    public Logic.AnswerState Latest =>
        QuestionNumberStates.Values.Filter(state => state != Logic.AnswerState.ToBeSeen).LastOrDefault();

    public override string ToString() =>
        string.Concat(QuestionNumberStates.Map(entry => $"index {entry.Key}: {entry.Value}\n"));
}
