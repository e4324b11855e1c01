/*
 * Gives three rounds a call of their own for swapping a category, so that callers need not name
 * the round. ReplaceCategory does the work and takes the former category before the next.
 */
using static Brindlex.Match.Logic;

namespace Brindlex.Match;

public static class CategoriesByRoundExtensions
{
    extension(CategoriesByRound categories)
    {
        public void ReplaceBrindlexCategory(Category former, Category next) =>
            categories.ReplaceCategory(RoundType.Brindlex, former, next);

        public void ReplaceDoubleBrindlexCategory(Category former, Category next) =>
            categories.ReplaceCategory(RoundType.DoubleBrindlex, former, next);

        public void ReplaceFinalBrindlexCategory(Category former, Category next) =>
            categories.ReplaceCategory(RoundType.FinalBrindlex, former, next);
    }
}
