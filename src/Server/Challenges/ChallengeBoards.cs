/*
 * Looks up clue packs in the server content on behalf of challenges. PackOf leads from a category
 * to its pack, and serves both the check of an incoming recording and the list of packs that a
 * reply names. Draw deals a new board from the packs marked as global, with its randomness from
 * the Chance that the caller passes.
 */
namespace Brindlex.Server;

/// <summary>What challenges need to know of the clues: which pack holds a category, and a board for a resident to play.</summary>
static class ChallengeBoards
{
    public sealed record RequiredPack(string Reference, long Version);

    sealed record Pack(string Reference, long Version, List<Category> Categories, bool GlobalContent = false);

    sealed record Category(string Reference, List<Question> Questions);

    sealed record Question(string Reference, int Order);

    /// <summary>
    /// Columns of unknown categories are dropped. Distinct compares records by value, so two
    /// categories of one pack give one entry.
    /// </summary>
    public static List<RequiredPack> PacksFor(ServerContent content, Recording recording) =>
        [
            .. recording
                .Content.Select(column => PackOf(content, column.CategoryReference))
                .OfType<Pack>()
                .Select(pack => new RequiredPack(pack.Reference, pack.Version))
                .Distinct(),
        ];

    /// <summary>Whether others can have its clues too.</summary>
    public static bool IsKnown(ServerContent content, string category) => PackOf(content, category) != null;

    /// <summary>From the packs that every player has. The last column is the final's, with its one clue.</summary>
    public static List<Recording.Column> Draw(ServerContent content, Chance chance)
    {
        var clues = (int)content.Number("questions_per_category");
        var columns = (int)(content.Number("categories_per_round") * content.Number("rounds_per_game"));
        var categories = Packs(content)
            .Where(pack => pack.GlobalContent)
            .SelectMany(pack => pack.Categories)
            .Where(category => category.Questions.Count >= clues);
        var drawn = chance.Shuffled(categories);
        // With 6 categories a round and 2 rounds, the first 12 become full columns and the one at
        // index 12 the final. So at least one more category than the columns must qualify.
        return [.. drawn.Take(columns).Select(category => ColumnOf(category, ..clues)), ColumnOf(drawn[columns], ^1..)];
    }

    /// <summary>
    /// Sorted before the range is applied, so ^1.. takes the clue of the highest order.
    /// </summary>
    static Recording.Column ColumnOf(Category category, Range clues) =>
        new(
            category.Reference,
            [
                .. category
                    .Questions.OrderBy(question => question.Order)
                    .Take(clues)
                    .Select(question => question.Reference),
            ]
        );

    /// <summary>
    /// ToDictionary throws on a repeated key, so a category may stand in one pack only, across the
    /// files.
    /// </summary>
    static Pack? PackOf(ServerContent content, string category) =>
        content
            .Keep(
                "pack of category",
                () =>
                    Packs(content)
                        .SelectMany(pack => pack.Categories, (pack, category) => (category.Reference, pack))
                        .ToDictionary()
            )
            .GetValueOrDefault(category);

    static IEnumerable<Pack> Packs(ServerContent content) => PackFeature.Files.SelectMany(content.File<List<Pack>>);
}
