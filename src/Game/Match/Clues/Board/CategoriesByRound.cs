/*
 * Keeps one list for each round in Logic.GameRounds, created empty so that adding and counting
 * need no check for a missing one. The lists are shared, not copied, on their way in and out, so a
 * change to one shows wherever it is held.
 */
namespace Brindlex.Match;

/// <summary>The categories of every round of a match.</summary>
public sealed class CategoriesByRound
{
    readonly Dictionary<Logic.RoundType, List<Category>> categories = Logic.GameRounds.ToDictionary(
        type => type,
        _ => new List<Category>()
    );

    /// <summary>The list itself, not a copy.</summary>
    public List<Category> GetCategories(Logic.RoundType type) => categories[type];

    /// <summary>
    /// Takes over the caller's list, whereas the AddRange methods below leave theirs separate.
    /// </summary>
    public void SetCategories(Logic.RoundType type, List<Category> list) => categories[type] = list;

    public void AddCategory(Logic.RoundType type, Category category) => categories[type].Add(category);

    public int Count(Logic.RoundType type) => categories[type].Count;

    public List<Category> GetBrindlexCategories() => categories[Logic.RoundType.Brindlex];

    public List<Category> GetDoubleBrindlexCategories() => categories[Logic.RoundType.DoubleBrindlex];

    /// <summary>
    /// Throws while the final round is empty, so check its count first.
    /// </summary>
    public Category GetFinalBrindlexCategory() => categories[Logic.RoundType.FinalBrindlex][0];

    public void AddBrindlexCategories(List<Category> list) => GetBrindlexCategories().AddRange(list);

    public void AddDoubleBrindlexCategories(List<Category> list) => GetDoubleBrindlexCategories().AddRange(list);

    public void AddFinalBrindlexCategories(List<Category> list) =>
        categories[Logic.RoundType.FinalBrindlex].AddRange(list);

    public void AddFinalBrindlexCategory(Category category) => AddCategory(Logic.RoundType.FinalBrindlex, category);

    /// <summary>
    /// At or above the limit, so a round that was overfilled also counts as full.
    /// </summary>
    public bool FinalBrindlexRoundFull() => Count(Logic.RoundType.FinalBrindlex) >= Categories.CategoriesForFinalRound;

    public List<Category> FlattenCategories() => categories.Values.Flatten();

    /// <summary>Does nothing when the round does not hold the old one.</summary>
    public void ReplaceCategory(Logic.RoundType type, Category oldCategory, Category newCategory)
    {
        // Only the first match is replaced, and the new category keeps its index, so the order of
        // the round does not change.
        var index = categories[type].IndexOf(oldCategory);
        if (index >= 0)
            categories[type][index] = newCategory;
    }
}
