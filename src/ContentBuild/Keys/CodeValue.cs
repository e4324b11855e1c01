namespace Brindlex.ContentBuild;

/// <summary>What is known of a value in the game's code.</summary>
/// <param name="Texts">What it may be, as far as texts have been passed on by then. What only a running game knows is a '*'.</param>
/// <param name="Number">The number that it is, or the length of the array; -1 if that is not known.</param>
/// <param name="IsShared">It comes from a field or a method, which may hold texts for other uses, too.</param>
readonly record struct CodeValue(Func<IReadOnlyCollection<string>> Texts, int Number = -1, bool IsShared = false)
{
    const string Anything = "*";
    const int LongestKey = 80;

    public static readonly CodeValue Unknown = Of(Anything);

    public static CodeValue Of(string text)
    {
        string[] texts = [KeyOrAnything(text)];
        return new(() => texts);
    }

    public static CodeValue Either(CodeValue one, CodeValue other) =>
        one with
        {
            Texts = () => [.. one.Texts().Union(other.Texts())],
        };

    /// <summary>One text behind the other.</summary>
    public static CodeValue Join(CodeValue start, CodeValue end) =>
        new(() =>
        {
            var (starts, ends) = (start.TextsOfKeys(), end.TextsOfKeys());
            // Not every pair of two lists need be a key.
            if (starts.Count > 1 && ends.Count > 1)
                ends = [Anything];
            return [.. starts.SelectMany(_ => ends, (first, second) => KeyOrAnything(first + second))];
        });

    IReadOnlyCollection<string> TextsOfKeys() => IsShared && Texts().Count > 1 ? [Anything] : Texts();

    static string KeyOrAnything(string text) =>
        text.Length is > 0 and <= LongestKey
        && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '.' or '-' or '*')
            ? text.Replace(Anything + Anything, Anything)
            : Anything;
}
