namespace Brindlex.RefData;

public abstract class CuratedContentStore : ReferenceStore<CuratedContent>
{
    /// <summary>The categories of the player's next match; none when it is not curated.</summary>
    public static List<string> Get(string subject, int numGamesCompleted) =>
        Find(board => board.Subject == subject && board.GameNumber == numGamesCompleted + 1)?.CategoriesInOrder ?? [];
}
