/*
 * Rebuilds the board of a recorded match from its category and clue references. The first Populate
 * call fills the rounds slot by slot and puts global categories where a recorded one is missing or
 * too short; later calls on the same instance go to GlobalCategoryFetcher. The recorded list has
 * to run round after round, with the final round last.
 */
namespace Brindlex.Match;

/// <summary>The board that a friend played; a shuffle brings global content.</summary>
public sealed class ChallengeModeCategoryFetcher(ChallengeDatum challengeDatum) : IGameCategoryFetcher
{
    bool challengeCategoriesNeedToBeFetched = true;

    public CategoriesByRound Populate(CategoriesByRound? oldCategories, IBetTier? betTier, string? subjectToFilter)
    {
        if (!challengeCategoriesNeedToBeFetched)
            return new GlobalCategoryFetcher().Populate(oldCategories, betTier, subjectToFilter);
        challengeCategoriesNeedToBeFetched = false;

        var content = challengeDatum.Content.Map(entry =>
            (Category: entry.CategoryReference, Questions: entry.QuestionReferences)
        );
        var stored = CategoryAndQuestionStore.FetchSpecificCategoriesAndQuestions(content);
        var board = new CategoriesByRound();
        foreach (var round in Logic.GameRounds)
        {
            // If a normal round had six categories and a game two normal rounds, the final round
            // would start at index 12.
            var first =
                Categories.CategoriesPerNormalRound
                * (round == Logic.RoundType.FinalBrindlex ? Categories.NormalRoundsPerGame : (int)round);
            // A column that has lost a clue since the recording would leave a cell with nothing behind it.
            var needed = round == Logic.RoundType.FinalBrindlex ? 1 : GameplaySettings.QuestionsPerCategory;
            var playable = stored.FindAll(category => category.Questions.Count >= needed);
            var slots = new List<Category?>();
            for (var i = first; i < first + Categories.CategoriesFor(round); i++)
                slots.Add(
                    i < content.Count ? playable.Find(category => category.Reference == content[i].Category) : null
                );
            // Excluding the board so far keeps a substitute from an earlier round from coming
            // back. If too few are found, the leftover empty slots are skipped and the round is
            // short.
            var substitutes = new Queue<Category>(
                CategoryAndQuestionStore.GetCategories(
                    slots.Count(slot => slot == null),
                    null,
                    [.. stored, .. board.FlattenCategories()]
                )
            );
            foreach (var slot in slots)
                if (slot != null || substitutes.Count > 0)
                    board.AddCategory(round, slot ?? substitutes.Dequeue());
        }
        return board;
    }
}
