namespace Brindlex.Match;

/// <summary>The hand-picked board of one of a player's first matches.</summary>
public sealed class FirstTimeCategoryFetcher(List<string> presetCategories, IGameCategoryFetcher? shuffleFetcher)
    : IGameCategoryFetcher
{
    public CategoriesByRound Populate(CategoriesByRound? oldCategories, IBetTier? betTier, string? subjectToFilter)
    {
        if (oldCategories != null && shuffleFetcher != null)
            return shuffleFetcher.Populate(oldCategories, betTier, subjectToFilter);
        var board = new CategoriesByRound();
        Categories.PopulateFirstTimeCategories(board, presetCategories);
        // The list may name categories that this device lacks, and a short board cannot be played.
        var found = board.FlattenCategories();
        Categories.PopulateGlobalCategories(board, found.Count, found, ContentDifficultyFilter.None, null);
        return board;
    }
}
