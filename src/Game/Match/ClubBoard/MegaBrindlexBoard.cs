/*
 * Finds clues by subject reference and by row, counted from 0, in the columns it was given.
 * GetClue, and with it GetQuestion and MarkAnswered, needs a subject of this board and an existing
 * row: an unknown subject gives index −1, on which the list access throws.
 */
namespace Brindlex.Match;

public sealed class MegaBrindlexBoard(List<MegaBrindlexSubject> subjects)
{
    public List<MegaBrindlexSubject> Subjects => subjects;
    public int NumSubjects => subjects.Count;
    public int CluesCompleted => subjects.Map(subject => subject.CluesCompleted).Sum();

    public MegaBrindlexSubject GetSubjectAtIndex(int index) => subjects[index];

    public MegaBrindlexSubject? GetSubject(string reference) =>
        subjects.Find(subject => subject.Reference == reference);

    public int GetSubjectIndex(string reference) => subjects.FindIndex(subject => subject.Reference == reference);

    /// <summary>
    /// Clues are compared by identity, so one from another board gives −1 even with the same
    /// subject and difficulty.
    /// </summary>
    public int GetClueNumber(MegaBrindlexClue clue) =>
        subjects.Find(subject => subject.Clues.Contains(clue))?.GetClueNumber(clue) ?? -1;

    public MegaBrindlexClue GetClue(string subject, int clueNumber) =>
        subjects[GetSubjectIndex(subject)].GetClue(clueNumber);

    public Question? GetQuestion(string subject, int clueNumber) => GetClue(subject, clueNumber).GetQuestion();

    public void MarkAnswered(string subject, int clueNumber, string? facebookId, int userId) =>
        GetClue(subject, clueNumber).SetResponder(facebookId, userId);
}
