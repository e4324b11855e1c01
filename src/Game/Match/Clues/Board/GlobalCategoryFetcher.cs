/*
 * Builds a complete board from global packs, passing the categories of a replaced board as
 * exclusions; bet tier and subject are ignored.
 */
namespace Brindlex.Match;

/// <summary>Global content of any difficulty and subject.</summary>
public sealed class GlobalCategoryFetcher : IGameCategoryFetcher
{
    public CategoriesByRound Populate(CategoriesByRound? oldCategories, IBetTier? betTier, string? subjectToFilter)
    {
        var board = new CategoriesByRound();
        Categories.PopulateGlobalCategories(
            board,
            0,
            oldCategories?.FlattenCategories(),
            ContentDifficultyFilter.None,
            null
        );
        // This works on the filled board, so it has to come last.
        Categories.EnsureFinalBrindlexHasMostDifficultQuestion(board);
        return board;
    }
}
