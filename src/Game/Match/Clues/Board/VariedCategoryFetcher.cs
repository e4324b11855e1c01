namespace Brindlex.Match;

/// <summary>The stage's own pack, filled up with global content as hard as the player's record on the stage suggests.</summary>
public sealed class VariedCategoryFetcher(Stage stage) : IGameCategoryFetcher
{
    public CategoriesByRound Populate(CategoriesByRound? oldCategories, IBetTier? betTier, string? subjectToFilter)
    {
        var board = new CategoriesByRound();
        var excluded = oldCategories?.FlattenCategories();
        var difficulty = StageStatsStore.Get(stage.Reference)?.CuratedContentDifficulty ?? ContentDifficultyFilter.None;
        var themed = Categories.PopulateThemedCategories(stage, board, excluded, betTier, subjectToFilter);
        Categories.PopulateGlobalCategories(board, themed, excluded, difficulty, subjectToFilter);
        if (!stage.FinalBrindlexThemed)
            Categories.EnsureFinalBrindlexHasMostDifficultQuestion(board);
        return board;
    }
}
