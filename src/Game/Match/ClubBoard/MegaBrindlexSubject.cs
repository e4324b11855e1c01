namespace Brindlex.Match;

/// <summary>One column of a club's bonus board, its first row first.</summary>
public sealed class MegaBrindlexSubject(string reference, List<MegaBrindlexClue> clues)
{
    public string Reference => reference;
    public List<MegaBrindlexClue> Clues => clues;
    public int CluesCompleted => clues.Count(clue => clue.Answered);

    public MegaBrindlexClue GetClue(int position) => clues[position];

    public int GetClueNumber(MegaBrindlexClue clue) => clues.IndexOf(clue);
}
