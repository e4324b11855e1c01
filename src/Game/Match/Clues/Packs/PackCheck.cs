/*
 * Walks a pack from the outside in, through its categories and their clues to the answers, and
 * stops at the first fault. The private overload judges one clue and returns only the end of a
 * sentence, which the public method completes with the clue's reference. Each level is tested for
 * null or blank before the next one reads it. Nothing in the pack is changed.
 */
namespace Brindlex.Match;

/// <summary>Finds what would make a pack unplayable. Packs also come from the server, so nothing in them is taken on trust.</summary>
static class PackCheck
{
    /// <summary>The first fault in words, or null for a sound pack.</summary>
    public static string? FindFault(Pack pack)
    {
        // The subjects of the clues are looked up among the collectibles, so these have to be
        // loaded before the first clue is judged.
        CollectibleStore.Load();
        if (string.IsNullOrWhiteSpace(pack.Reference))
            return "it has no reference";
        if (pack.Categories == null)
            return "it has no categories";
        foreach (var category in pack.Categories)
        {
            if (string.IsNullOrWhiteSpace(category?.Reference))
                return "a category has no reference";
            if (string.IsNullOrWhiteSpace(category.Name))
                return $"the category '{category.Reference}' has no name";
            if (!category.Questions.IsDefinedAndHasElements())
                return $"the category '{category.Reference}' has no clues";
            foreach (var question in category.Questions)
            {
                if (string.IsNullOrWhiteSpace(question?.Reference))
                    return $"a clue of '{category.Reference}' has no reference";
                if (FindFault(question) is { } fault)
                    return $"the clue '{question.Reference}' {fault}";
            }
        }
        return null;
    }

    static string? FindFault(Question question)
    {
        // A photo clue may have a blank text, but null is a fault even there.
        if (question.Clue == null || !question.PhotoClue && string.IsNullOrWhiteSpace(question.Clue))
            return "has an empty text";
        if (question.Subject == null || !CollectibleStore.IsValidReference(question.Subject))
            return $"has the unknown subject '{question.Subject}'";
        // A missing list counts as an empty one and so ends as "has no right answer".
        var answers = question.Answers ?? [];
        if (answers.Exists(answer => string.IsNullOrWhiteSpace(answer?.Text)))
            return "has an empty answer";
        // The test above has already turned away null entries, so each answer can be read here.
        return answers.Count(answer => answer.Correct) switch
        {
            0 => "has no right answer",
            1 => null,
            _ => "has more than one right answer",
        };
    }
}
