/*
 * Compares the keys written in the game's source with the records in refData.json, by searching
 * the source as text and not by running it. ReadSources loads the files under src/Game once, Named
 * picks the keys out of the calls that match a pattern, and ValueOf looks up those given as
 * constants. AssertShipped then subtracts the shipped references of one record type and lists what
 * is left. The catalogue and the sources are static and only read, so the tests can share them in
 * any order.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>
/// A setting that the catalogue lacks is an error in the middle of play, and a missing text shows as its key. This finds
/// the keys that the game's source names outright or through a constant. Keys that are put together at run time are
/// found by <see cref="ShippedRecordsTests"/>.
/// </summary>
public sealed class ShippedKeysTests
{
    /// <summary>
    /// Appended to the pattern of a call to capture its first argument: a plain string literal, or
    /// a name with a capital letter and perhaps its owner, as in Owner.Name. The comma or bracket
    /// that must follow keeps out joined strings such as ("a" + b), whose first half alone would be
    /// a wrong key. Interpolated strings and lower-case variables do not match either.
    /// </summary>
    const string Key = """\(\s*(?:"(?<text>[^"\\]+)"|(?<constant>(?:\w+\.)?[A-Z]\w*))\s*[,)]""";

    static readonly ReferenceData Catalogue = ReferenceData.Parse(Shipped.Bytes("refData.json")!, strict: true);
    static readonly List<(string Type, string Text)> Sources = ReadSources();

    [Fact]
    public void TheCatalogueIsComplete() => ReferenceDataCheck.EnsureComplete(Catalogue);

    [Fact]
    public void EverySettingThatTheCodeReadsIsShipped()
    {
        // A key that the code tests with ContainsKey in some place may be absent, and this excuses
        // it wherever else it is read.
        var optional = Named(@"SettingStore\.ContainsKey");
        AssertShipped<Setting>(
            Named(@"(?:SettingStore\.Get(?:String|Bool|Int|Float|StringArray|IntArray)|new \w+Setting)")
                .Except(optional)
        );
    }

    [Fact]
    public void EveryFeatureFlagIsShipped() =>
        AssertShipped<Setting>(
            Feature.All().Union(Named(@"Feature\.(?:Enabled|Disabled)")).Select(flag => Feature.Prefix + flag)
        );

    [Fact]
    public void EveryAchievementThatTheCodeNamesIsShipped() =>
        AssertShipped<Achievement>(
            ConstantsOf(typeof(AchievementType)).Union(Named(@"(?:AchievementStore\.(?:Get|HasCompleted))"))
        );

    [Fact]
    public void EveryTextThatTheCodeShowsIsShipped()
    {
        // A text with variants is stored as key.0, key.1 and so on, while the code names only the
        // key. Cutting the last two characters turns "greeting.0" into "greeting", which then
        // counts as shipped although no record has that exact name.
        var withVariants = Catalogue
            .All<Translation>()
            .Where(text => text.Reference.EndsWith(".0"))
            .Select(text => text.Reference[..^2]);
        AssertShipped<Translation>(
            Named(@"(?:GetTranslation|new Translateable|Translateable \w+ =>? new)").Except(withVariants)
        );
    }

    static void AssertShipped<T>(IEnumerable<string> keys)
        where T : ReferenceRecord
    {
        // Without this, a pattern that stopped matching after a renaming would find no keys and
        // the test would pass without having checked anything.
        Assert.NotEmpty(keys);
        var missing = keys.Except(Catalogue.All<T>().Select(record => record.Reference)).Order().ToList();
        Assert.True(missing.Count == 0, $"Missing in content/ ({typeof(T).Name}):\n{string.Join('\n', missing)}");
    }

    /// <summary>
    /// Takes public constants only, since IsLiteral leaves out static readonly fields. Names ending
    /// in "Prefix" hold just the beginning of a key and would be reported as missing. The cast
    /// needs each remaining constant to be a string.
    /// </summary>
    static IEnumerable<string> ConstantsOf(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.IsLiteral && !field.Name.EndsWith("Prefix"))
            .Select(field => (string)field.GetRawConstantValue()!);

    /// <summary>The first arguments of the calls that match the pattern.</summary>
    static HashSet<string> Named(string call) =>
        [
            .. from source in Sources
            from match in Regex.Matches(source.Text, call + Key)
            let key = match.Groups["text"].Success
                ? match.Groups["text"].Value
                : ValueOf(match.Groups["constant"].Value, source.Type)
            where key != null
            select key,
        ];

    /// <summary>
    /// Finds the text of a constant by searching the file of its owner, or the file that uses it
    /// when no owner is written. The result is null when no such declaration is found, and Named
    /// then drops the name, as happens with a capitalised argument that is no string constant.
    /// </summary>
    static string? ValueOf(string constant, string usedIn)
    {
        var (type, name) = constant.Split('.') is [var owner, var member] ? (owner, member) : (usedIn, constant);
        // Several entries can carry the same type name, so they are tried until one holds the
        // declaration. The optional part of the pattern also finds B in const string A = "x", B =
        // "y".
        return Sources
            .Where(source => source.Type == type)
            .Select(source => Regex.Match(source.Text, $"""const string (?:[^;]*, *)?{name} = "([^"]+)"[,;]"""))
            .FirstOrDefault(match => match.Success)
            ?.Groups[1]
            .Value;
    }

    static List<(string, string)> ReadSources()
    {
        var files = Directory.EnumerateFiles(
            Path.Combine(SourceTree.Root, "src", "Game"),
            "*.cs",
            SearchOption.AllDirectories
        );
        // The part of the file name before the first dot serves as the type name, so Match.cs and
        // Match.Rules.cs would both count as Match. ValueOf relies on each type standing in a file
        // of its name.
        return [.. files.Select(file => (Path.GetFileName(file).Split('.')[0], File.ReadAllText(file)))];
    }
}
