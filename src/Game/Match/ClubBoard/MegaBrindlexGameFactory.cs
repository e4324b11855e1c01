/*
 * BuildBoard draws the columns from the game id, gives each one clue per difficulty, and then
 * marks the cells that the details list as taken. A position is column + row × Width: at width 6,
 * position 13 is column 1, row 2. The same id gives the same board only with the same settings and
 * the same subject keys in the same order.
 */
namespace Brindlex.Match;

/// <summary>Rebuilds a club's board from its id. The server knows only positions, numbered row by row.</summary>
public static class MegaBrindlexGameFactory
{
    public static int Width => SettingStore.GetInt("clubs.mega_brindlex.board_width");
    public static int Height => SettingStore.GetInt("clubs.mega_brindlex.board_height");

    public static string GetSubjectForPosition(MegaBrindlexBoard board, int position) =>
        board.GetSubjectAtIndex(position % Width).Reference;

    public static int GetClueNumberForPosition(int position) => position / Width;

    public static int CalculateWagerAmount(int difficulty) => difficulty * SettingStore.GetInt("wager_increment");

    /// <summary>
    /// The inverse of the two position lookups above; the subject must be on the board.
    /// </summary>
    public static int GetStoredPosition(MegaBrindlexBoard board, string subject, int clueNumber) =>
        board.GetSubjectIndex(subject) + clueNumber * Width;

    public static MegaBrindlexGame BuildGame(
        ClubBonusGameDetails details,
        int secondsBetweenReset,
        DateTime nextResetTime
    ) => new(BuildBoard(details), details.Participation?.ParticipationsToday ?? 0, nextResetTime, secondsBetweenReset);

    public static MegaBrindlexBoard BuildBoard(ClubBonusGameDetails details)
    {
        var board = new MegaBrindlexBoard(GetSelectedSubjects(details.Id).Map(CreateNewClueSet));
        foreach (var taken in details.Clues ?? [])
        {
            // A position from a larger board of other settings has no cell here.
            var row = GetClueNumberForPosition(taken.Position);
            // Negative positions need their own test: at width 6, −1 / 6 is 0 and −1 % 6 is −1,
            // which would pass the other two. The last test covers a board with fewer subjects
            // than Width.
            if (taken.Position < 0 || row >= Height || taken.Position % Width >= board.NumSubjects)
                continue;
            board.MarkAnswered(GetSubjectForPosition(board, taken.Position), row, taken.FacebookId, taken.UserId);
        }
        return board;
    }

    static List<string> GetSelectedSubjects(int gameId)
    {
        // A new list, because the swaps below reorder it in place.
        List<string> subjects = [.. CollectibleStore.AllKeys()];
        var generator = new BoardGenerator(gameId);
        for (var i = 0; i < subjects.Count; i++)
        {
            // Drawn from the whole list at every step. The number of draws and their range are
            // part of the layout, so changing either gives other boards for the same ids.
            var j = generator.Next(subjects.Count);
            (subjects[i], subjects[j]) = (subjects[j], subjects[i]);
        }
        // With fewer subjects than Width, the board is narrower.
        return subjects[..Math.Min(Width, subjects.Count)];
    }

    static MegaBrindlexSubject CreateNewClueSet(string subject)
    {
        List<MegaBrindlexClue> clues = [];
        // Rows follow difficulty: difficulty 1 lands at index 0, which GetClueNumberForPosition
        // relies on.
        for (var difficulty = 1; difficulty <= Height; difficulty++)
            clues.Add(new(subject, difficulty, CalculateWagerAmount(difficulty)));
        return new MegaBrindlexSubject(subject, clues);
    }
}
