/*
 * Fills a board in steps. PopulateThemedCategories places a stage's own categories and returns
 * their number, PopulateGlobalCategories needs that number to fill the places left, and
 * EnsureFinalBrindlexHasMostDifficultQuestion then works on the filled board.
 * PopulateFirstTimeCategories instead lays out a preset list. Sizes are read from the settings on
 * each use.
 */
namespace Brindlex.Match;

/// <summary>Deals categories to the rounds, so that difficulty rises and the final round has the hardest clue.</summary>
public static class Categories
{
    public static int NormalRoundsPerGame => SettingStore.GetInt("rounds_per_game");
    public static int CategoriesPerNormalRound => SettingStore.GetInt("categories_per_round");
    public static int CategoriesForFinalRound => SettingStore.GetInt("questions_per_final_round");
    /// <summary>
    /// With 6 categories in each of 2 normal rounds and 1 in the final, 13.
    /// </summary>
    public static int TotalCategoriesRequired =>
        CategoriesForFinalRound + CategoriesPerNormalRound * NormalRoundsPerGame;

    public static int CategoriesFor(Logic.RoundType round) =>
        round == Logic.RoundType.FinalBrindlex ? CategoriesForFinalRound : CategoriesPerNormalRound;

    /// <summary>Gives up the subject before it gives a short list.</summary>
    public static List<Category> GetCategories(
        int count,
        string? packReference,
        IReadOnlyList<Category>? existing,
        ContentDifficultyFilter difficulty,
        bool ignoreBeginner,
        string? subjectFilter
    )
    {
        var found =
            !ignoreBeginner && CategoryAndQuestionStore.PlayerIsBeginner
                ? CategoryAndQuestionStore.GetCategoriesWithAllTheirQuestionsRemaining(
                    count,
                    packReference,
                    existing,
                    difficulty,
                    subjectFilter
                )
                : [];
        // Each fallback replaces the whole list and does not top it up. The first drops the
        // beginner's rule, the second the subject; even the last may come back short, so callers
        // must not count on the full number.
        if (found.Count < count)
            found = CategoryAndQuestionStore.GetCategories(count, packReference, existing, difficulty, subjectFilter);
        if (found.Count < count)
            found = CategoryAndQuestionStore.GetCategories(count, packReference, existing, difficulty);
        return found;
    }

    /// <summary>All of them or none. A count of −1 asks for the usual number.</summary>
    public static List<Category> GetStageSpecificCategoriesIfPossible(
        Stage stage,
        IReadOnlyList<Category>? existing,
        int count,
        string? subjectReference
    )
    {
        if (count == -1)
            count = SettingStore.GetInt("stage_specific_categories_per_game");
        var pack = stage.PackReference;
        // Ends early, before any fetch, when nothing is asked for or the pack cannot fill the
        // count.
        if (
            count <= 0
            || !PackStore.HasPack(pack)
            || CategoryAndQuestionStore.UseableCategoriesLeft(pack, atMost: count) < count
        )
            return [];
        var found = GetCategories(
            count,
            pack,
            existing,
            ContentDifficultyFilter.None,
            ignoreBeginner: true,
            subjectReference
        );
        // The check above does not know of the existing categories, so leaving those out can still
        // make the list short.
        return found.Count == count ? found : [];
    }

    /// <summary>Gives the number of categories that it placed.</summary>
    public static int PopulateThemedCategories(
        Stage stage,
        CategoriesByRound organized,
        List<Category>? toExclude,
        IBetTier? betTier,
        string? subjectFilter
    )
    {
        var themed = GetStageSpecificCategoriesIfPossible(
            stage,
            toExclude,
            DrawThemedCount(stage, betTier),
            subjectFilter
        );
        // Counted now, because the list shrinks as categories are placed.
        var placed = themed.Count;
        // Sorted easiest first, so the last one is the hardest and goes to the final round.
        ShuffleAndSortByDifficulty(themed);
        if (themed.Count > 0 && stage.FinalBrindlexThemed)
            organized.AddFinalBrindlexCategory(themed.PopAt(themed.Count - 1));

        // One or two left: each goes to a random round. A round is taken out of the list once
        // drawn, so two never land in the same one.
        if (themed.Count < 3)
        {
            var rounds = Logic.GameRounds.Filter(round =>
                round != Logic.RoundType.FinalBrindlex || !organized.FinalBrindlexRoundFull()
            );
            foreach (var category in themed)
                organized.AddCategory(rounds.PopAt(Tollver.Rand.Next(rounds.Count)), category);
            return placed;
        }
        // Three or more left: the hardest fills the final round if that has room, and the others
        // alternate in rising difficulty. From 1, 2, 3, 4, 5 the final gets 5, Brindlex gets 1 and
        // 3, DoubleBrindlex gets 2 and 4.
        if (!organized.FinalBrindlexRoundFull())
            organized.AddFinalBrindlexCategory(themed.PopAt(themed.Count - 1));
        for (var i = 0; i < themed.Count; i++)
            organized.AddCategory(i.IsEven() ? Logic.RoundType.Brindlex : Logic.RoundType.DoubleBrindlex, themed[i]);
        return placed;
    }

    public static void PopulateGlobalCategories(
        CategoriesByRound organized,
        int numThemedCategoriesAdded,
        List<Category>? toExclude,
        ContentDifficultyFilter difficulty,
        string? subjectFilter
    )
    {
        var found = GetCategories(
            TotalCategoriesRequired - numThemedCategoriesAdded,
            null,
            // A stage's pack is global too, and what it has put on this board must not come again.
            [.. toExclude ?? [], .. organized.FlattenCategories()],
            difficulty,
            ignoreBeginner: false,
            subjectFilter
        );
        // Easiest first and taken from the front, so earlier rounds get the easier ones. Themed
        // categories already count towards a round's size, and a short list leaves the last places
        // empty.
        ShuffleAndSortByDifficulty(found);
        foreach (var round in Logic.GameRounds)
            while (found.Count > 0 && organized.Count(round) < CategoriesFor(round))
                organized.AddCategory(round, found.PopAt(0));
    }

    /// <summary>
    /// The list is read by position: one normal round, then the other, and its last entry for the
    /// final. With 6 per round that is entries 0–5, 6–11 and the last. Fewer than two full rounds
    /// of references makes GetRange throw.
    /// </summary>
    public static void PopulateFirstTimeCategories(CategoriesByRound organized, List<string> presetCategories)
    {
        var perRound = CategoriesPerNormalRound;
        organized.AddBrindlexCategories(Shuffled(presetCategories.GetRange(0, perRound)));
        organized.AddDoubleBrindlexCategories(Shuffled(presetCategories.GetRange(perRound, perRound)));
        organized.AddFinalBrindlexCategories(Shuffled([presetCategories[^1]]));

        static List<Category> Shuffled(List<string> references)
        {
            var categories = CategoryAndQuestionStore.FetchSpecificCategories(references);
            categories.ShuffleInPlace();
            return categories;
        }
    }

    public static void EnsureFinalBrindlexHasMostDifficultQuestion(CategoriesByRound categories)
    {
        // The final category is read at index 0, which would throw on an empty round.
        if (categories.Count(Logic.RoundType.FinalBrindlex) == 0)
            return;
        var final = categories.GetFinalBrindlexCategory();
        var hardest = final;
        // Strictly greater, so on a tie the final round keeps its own category.
        foreach (var category in categories.FlattenCategories())
            if (category.MaxQuestionDifficulty > hardest.MaxQuestionDifficulty)
                hardest = category;
        if (hardest == final)
            return;
        // Swaps the two: the hardest goes to the final, and the former final category takes its
        // place. Both normal rounds are tried, since the search did not note where the hardest was
        // found; a round without it stays as it is.
        categories.ReplaceCategory(Logic.RoundType.FinalBrindlex, final, hardest);
        categories.ReplaceCategory(Logic.RoundType.Brindlex, hardest, final);
        categories.ReplaceCategory(Logic.RoundType.DoubleBrindlex, hardest, final);
    }

    static int DrawThemedCount(Stage stage, IBetTier? betTier)
    {
        if (!PackStore.HasPack(stage.PackReference))
            return 0;
        var usable = CategoryAndQuestionStore.UseableCategoriesLeft(stage.PackReference);
        // Too few left for the stage's minimum: the pack is reset so that its content can come
        // again, and the number must then be read anew.
        if (usable < stage.GetMinThemedCategories(betTier) && stage.RecycleThemedContent)
        {
            CategoryAndQuestionStore.ResetCategoriesAndQuestionsForPack(stage.PackReference);
            usable = CategoryAndQuestionStore.UseableCategoriesLeft(stage.PackReference);
        }
        // The pack takes over the whole board, as far as it has usable categories.
        if (stage.OverridingPack)
            return Math.Min(usable, TotalCategoriesRequired);

        var finalThemed = stage.FinalBrindlexThemed ? 1 : 0;
        var max = stage.GetMaxThemedCategories(betTier);
        // A restricted event stage cannot show more than the event's available categories.
        if (stage.ContentRestricted && stage.IsActiveEventStage)
            max = Math.Min(
                max,
                new CategoryPurchaseHelper(stage.ActiveEvent!.Reference, avoidInitialClaim: false).CategoriesAvailable
            );
        // The final's category comes on top of the range: a minimum of 2 and a maximum of 4 become
        // 3 to 5.
        max += finalThemed;
        // The minimum is held at the maximum, because the cap above may have pushed that below it
        // and Next needs an ordered range. Its upper bound is exclusive, hence the + 1.
        var min = Math.Min(stage.GetMinThemedCategories(betTier) + finalThemed, max);
        return Math.Min(usable, Tollver.Rand.Next(min, max + 1));
    }

    static void ShuffleAndSortByDifficulty(List<Category> categories)
    {
        // Shuffled first so that categories of equal difficulty do not keep the order they were
        // fetched in.
        categories.ShuffleInPlace();
        categories.Sort((a, b) => a.MaxQuestionDifficulty.CompareTo(b.MaxQuestionDifficulty));
    }
}
