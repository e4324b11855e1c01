namespace Brindlex.Match;

/// <summary>A mode's source of categories.</summary>
public interface IGameCategoryFetcher
{
    /// <summary>Fills all rounds. For a shuffle it is given the categories that are being replaced.</summary>
    CategoriesByRound Populate(CategoriesByRound? oldCategories, IBetTier? betTier, string? subjectToFilter);
}
