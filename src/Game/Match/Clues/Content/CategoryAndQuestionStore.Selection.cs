/*
 * Draws categories with their clues from the database. The public GetCategories overloads differ
 * in how many unseen clues a category must have; both lead to the private one, which loosens the
 * conditions step by step until enough are found. FetchCategories builds the query,
 * WithAllQuestions attaches the clues, and DrawQuestions picks some and passes them to PutOnBoard.
 * Drawing reads the seen marks without setting them, so the caller marks clues once they are used.
 */
namespace Brindlex.Match;

/// <summary>What goes on a board: at random, unseen first. An empty pack reference stands for all global packs.</summary>
public static partial class CategoryAndQuestionStore
{
    /// <summary>A condition on categories; @0 is the pack's reference.</summary>
    const string InPack =
        "(@0 <> '' AND pack_reference = @0 OR @0 = '' AND pack_reference IN (SELECT reference FROM packs WHERE global_content = 1))";

    /// <summary>
    /// Refers to the categories row of the surrounding query, so it works just inside a query that
    /// selects from that table without an alias.
    /// </summary>
    const string QuestionsOfCategory = "FROM questions WHERE category_reference = categories.reference";
    const string UnseenQuestions = $"(SELECT COUNT(*) {QuestionsOfCategory} AND seen = 0)";

    /// <summary>The clues drawn for a category, and the unseen ones that it needs to be drawn at all.</summary>
    public static int MinimumQuestionsForCategoryUse => SettingStore.GetInt("minimum_questions_for_category_use");

    /// <summary>
    /// A player exactly at the maximum level is still a beginner.
    /// </summary>
    public static bool PlayerIsBeginner => UserDataStore.Level <= SettingStore.GetInt("beginner_player_max_level");

    /// <param name="atMost">Counting stops there: a whole count reads every clue, while the frame waits.</param>
    public static int UseableCategoriesLeft(string? packReference = null, int atMost = int.MaxValue) =>
        Database.CountQuery(
            $"SELECT COUNT(*) FROM (SELECT DISTINCT name FROM categories WHERE {InPack} AND {UnseenQuestions} >= @1 LIMIT @2);",
            packReference ?? "",
            MinimumQuestionsForCategoryUse,
            atMost
        );

    /// <summary>
    /// Stricter than the count above: one seen clue, or one of another subject, rules a category
    /// out. It covers global packs and counts rows, not distinct names.
    /// </summary>
    public static int UseableCategoriesLeftForSubject(string subject, int atMost = int.MaxValue) =>
        Database.CountQuery(
            $"SELECT COUNT(*) FROM (SELECT 1 FROM categories WHERE {InPack} "
                + $"AND NOT EXISTS (SELECT 1 {QuestionsOfCategory} AND (seen = 1 OR subject <> @1)) LIMIT @2);",
            "",
            subject,
            atMost
        );

    /// <summary>
    /// Adds up the unseen clues of all global categories with this name, so two rows with 3 and 2
    /// count as 5. COALESCE turns the NULL that SUM gives for no rows into 0.
    /// </summary>
    public static bool IsCategoryUsable(Category category) =>
        MinimumQuestionsForCategoryUse
        <= Database.CountQuery(
            $"SELECT COALESCE(SUM({UnseenQuestions}), 0) FROM categories WHERE {InPack} AND name = @1;",
            "",
            category.Name
        );

    /// <summary>When too few are left it forgets what was seen; even then the list may be short.</summary>
    public static List<Category> GetCategories(
        int count,
        string? packReference = null,
        IReadOnlyList<Category>? excludedCategories = null,
        ContentDifficultyFilter difficulty = ContentDifficultyFilter.None,
        string? subjectFilter = null
    ) =>
        GetCategories(
            count,
            packReference,
            excludedCategories ?? [],
            difficulty,
            subjectFilter,
            MinimumQuestionsForCategoryUse
        );

    /// <summary>
    /// The higher setting decides which categories qualify; DrawQuestions still cuts each one to
    /// the usual number for a board.
    /// </summary>
    public static List<Category> GetCategoriesWithAllTheirQuestionsRemaining(
        int count,
        string? packReference = null,
        IReadOnlyList<Category>? excludedCategories = null,
        ContentDifficultyFilter difficulty = ContentDifficultyFilter.None,
        string? subjectFilter = null
    ) =>
        GetCategories(
            count,
            packReference,
            excludedCategories ?? [],
            difficulty,
            subjectFilter,
            SettingStore.GetInt("max_questions_for_category")
        );

    public static Category? FetchSpecificCategory(string reference) =>
        FetchSpecificCategories([reference]).FirstOrDefault();

    /// <summary>
    /// Seen marks do not keep a category out here; they just put its seen clues last in the draw.
    /// </summary>
    public static List<Category> FetchSpecificCategories(IEnumerable<string> references) =>
        DrawQuestions(FetchSpecificCategoriesWithAllQuestions(references));

    /// <summary>
    /// Leaves the clues uncut, unsorted and unshuffled, since neither DrawQuestions nor PutOnBoard
    /// runs.
    /// </summary>
    public static List<Category> FetchSpecificCategoriesWithAllQuestions(IEnumerable<string> references) =>
        WithAllQuestions(Database.WhereIn<Category>("reference", references));

    /// <summary>The board of a recorded match. A category whose clues are gone is replaced by a fresh one.</summary>
    public static List<Category> FetchSpecificCategoriesAndQuestions(List<(string Category, string[] Questions)> pairs)
    {
        var found = new List<Category>();
        // The loop runs over the stored rows, so a reference that this device lacks adds nothing,
        // and the result can be shorter than the pairs.
        foreach (var category in Database.WhereIn<Category>("reference", pairs.Map(pair => pair.Category)))
        {
            var questions = Database.WhereIn<Question>(
                "reference",
                pairs.Find(pair => pair.Category == category.Reference).Questions
            );
            if (questions.IsEmpty())
            {
                // The replacement keeps its own reference, so a caller that looks for the recorded
                // one will not find it.
                found.AddRange(GetCategoriesWithAllTheirQuestionsRemaining(1));
                continue;
            }
            PutOnBoard(category, questions);
            found.Add(category);
        }
        return found;
    }

    /// <summary>Never a photo clue.</summary>
    public static Question? GetQuestion(string subject, int difficulty, bool forceUnseen) =>
        Database
            .Query<Question>(
                "SELECT * FROM questions WHERE subject = @0 AND difficulty = @1 AND photo_clue = 0 AND (seen = 0 OR NOT @2) ORDER BY DRAW() LIMIT 1;",
                subject,
                difficulty,
                forceUnseen
            )
            .FirstOrDefault();

    static List<Category> GetCategories(
        int count,
        string? pack,
        IReadOnlyList<Category> excluded,
        ContentDifficultyFilter difficulty,
        string? subject,
        int threshold
    )
    {
        if (count <= 0)
            return [];
        // This check knows nothing of exclusions, difficulty, subject or a higher threshold, so
        // the draw below can still come up short.
        ResetCategoriesAndQuestionsIfNecessary(count, pack);
        var found = FetchCategories(pack, threshold, count, excluded, difficulty, subject);
        // Fills the gap from any difficulty. If 6 hard ones are wanted and 4 found, 2 more are
        // asked for, with the 4 excluded so that no name comes twice.
        if (difficulty != ContentDifficultyFilter.None && found.Count < count)
            found.AddRange(
                FetchCategories(
                    pack,
                    threshold,
                    count - found.Count,
                    [.. excluded, .. found],
                    ContentDifficultyFilter.None,
                    subject
                )
            );
        // One small pack that lacks the subject asked for is no reason to forget all that the player has seen.
        if (found.Count >= count || !string.IsNullOrEmpty(pack))
            return found;
        // The partial result is dropped and the whole number drawn afresh, because forgetting the
        // marks lets more categories reach the threshold. Difficulty no longer counts, but
        // exclusions and subject still do.
        ResetCategoriesAndQuestions();
        return FetchCategories(pack, threshold, count, excluded, ContentDifficultyFilter.None, subject);
    }

    static List<Category> FetchCategories(
        string? pack,
        int threshold,
        int count,
        IReadOnlyList<Category> excluded,
        ContentDifficultyFilter difficulty,
        string? subject
    )
    {
        List<object?> values = [pack ?? ""];
        List<string> conditions = [InPack];
        // Exclusion goes by name, so a category of the same name in another pack is kept out too.
        if (excluded.Count > 0)
            conditions.Add($"name NOT IN ({string.Join(", ", excluded.Map(category => Bind(category.Name)))})");
        if (difficulty != ContentDifficultyFilter.None)
            conditions.Add(Band());
        conditions.Add($"{UnseenQuestions} >= {Bind(threshold)}");
        // One clue of another subject is enough to rule the category out.
        if (!string.IsNullOrEmpty(subject))
            conditions.Add($"NOT EXISTS (SELECT 1 {QuestionsOfCategory} AND subject <> {Bind(subject)})");
        // The plus keeps SQLite off the index of names, by which it would visit the rows out of their order.
        var query =
            $"SELECT * FROM categories WHERE {string.Join(" AND ", conditions)} GROUP BY +name ORDER BY DRAW() LIMIT {Bind(count)};";
        return DrawQuestions(WithAllQuestions(Database.Query<Category>(query, [.. values])));

        // The middle band includes both limits. With limits of 0.4 and 0.7, a rate of 0.7 is
        // medium, 0.71 easy and 0.39 hard.
        string Band() =>
            difficulty switch
            {
                ContentDifficultyFilter.Easy => $"correct_rate > {EasyMinimum()}",
                ContentDifficultyFilter.Hard => $"correct_rate < {HardMaximum()}",
                _ => $"correct_rate BETWEEN {HardMaximum()} AND {EasyMinimum()}",
            };

        string EasyMinimum() => Bind(SettingStore.GetFloat("curated_content_easy_min_correct_rate"));
        string HardMaximum() => Bind(SettingStore.GetFloat("curated_content_hard_max_correct_rate"));

        string Bind(object value)
        {
            values.Add(value);
            return "@" + (values.Count - 1);
        }
    }

    static List<Category> WithAllQuestions(List<Category> categories)
    {
        // One query fetches the clues of all the categories, which are then shared out in memory;
        // a category without clues gets an empty list.
        var questions = Database.WhereIn<Question>(
            "category_reference",
            categories.Map(category => category.Reference)
        );
        foreach (var category in categories)
            category.Questions = questions.FindAll(question => question.CategoryReference == category.Reference);
        return categories;
    }

    /// <summary>Keeps of each category the clues for a board. Seen ones, and for a beginner hard ones, only fill up.</summary>
    static List<Category> DrawQuestions(List<Category> categories)
    {
        var count = MinimumQuestionsForCategoryUse;
        // For other players the limit is so high that no clue counts as too hard.
        var hardest = PlayerIsBeginner ? SettingStore.GetInt("max_question_difficulty_for_beginners") : int.MaxValue;
        foreach (var category in categories)
        {
            var reserve = category.Questions.FindAll(question => question.Seen || question.Difficulty > hardest);
            var drawn = category.Questions.FindAll(question => !reserve.Contains(question)).Pick(count);
            // With 5 wanted and 3 unseen clues of fitting difficulty, 2 come from the reserve. If
            // that runs out as well, the category keeps fewer.
            drawn.AddRange(reserve.Pick(count - drawn.Count));
            PutOnBoard(category, drawn);
        }
        return categories;
    }

    static void PutOnBoard(Category category, List<Question> questions)
    {
        // Sorting comes first because the last clue is then the hardest, which gives the maximum
        // below; an empty list gives 0. The caller's list is sorted in place and becomes the
        // category's own.
        questions.Sort((a, b) => a.Difficulty.CompareTo(b.Difficulty));
        foreach (var question in questions)
            question.Shuffle();
        category.Questions = questions;
        category.MaxQuestionDifficulty = questions.LastOrDefault()?.Difficulty ?? 0;
    }
}
