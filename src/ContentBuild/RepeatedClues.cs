namespace Brindlex.ContentBuild;

/// <summary>Finds what is asked twice in other words: two clues are the more alike, the rarer the words that they share.</summary>
static class RepeatedClues
{
    /// <summary>Nearly all pairs above this ask the same thing; of those a little below it, hardly half do.</summary>
    const double SameQuestion = 0.7,
        SameQuestionAndAnswer = 0.58;

    /// <returns>The places of such pairs in the list, the later one first.</returns>
    public static IEnumerable<(int Later, int Earlier)> Find(IReadOnlyList<(string Clue, string Answer)> asked)
    {
        var answers = asked.Select(each => ClueWords.Telling(each.Answer)).ToArray();
        var words = asked
            .Select((each, place) => ClueWords.Telling(each.Clue).Union(answers[place]).ToArray())
            .ToArray();
        var weights = words
            .SelectMany(own => own)
            .CountBy(word => word)
            .ToDictionary(count => count.Key, count => Math.Pow(Math.Log((double)asked.Count / count.Value), 2));
        var sizes = words.Select(own => Math.Sqrt(own.Sum(word => weights[word]))).ToArray();
        var users = weights.Keys.ToDictionary(word => word, _ => new List<int>());
        var shared = new double[asked.Count];

        for (var later = 0; later < asked.Count; later++)
        {
            Array.Clear(shared);
            foreach (var word in words[later])
            {
                foreach (var earlier in users[word])
                    shared[earlier] += weights[word];
                users[word].Add(later);
            }
            for (var earlier = 0; earlier < later; earlier++)
            {
                var likeness = shared[earlier] / (sizes[later] * sizes[earlier]);
                if (
                    likeness >= SameQuestion
                    || likeness >= SameQuestionAndAnswer && answers[later].SetEquals(answers[earlier])
                )
                    yield return (later, earlier);
            }
        }
    }
}
