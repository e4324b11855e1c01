using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Brindlex.Server;

/// <summary>What is on when. Showings follow from the timetables and the date alone, so nothing of them is stored.</summary>
public sealed partial class Programme(IReadOnlyList<TimetableEntry> entries)
{
    public const int DaysAhead = 14;
    public const int DaysBack = 7;

    static readonly JsonSerializerOptions Json = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public IReadOnlyList<TimetableEntry> Entries => entries;

    [GeneratedRegex(@"\A(?<name>.+)_(?<year>2[0-9]{3})w[0-9]{2}(d[2-7])?(h[0-9]{2})?\z")]
    private static partial Regex ShowingReference { get; }

    /// <param name="timetables">The ones to follow; null for all.</param>
    public static Programme Load(string contentFolder, IReadOnlyCollection<string>? timetables = null)
    {
        var all = JsonSerializer.Deserialize<List<TimetableEntry>>(
            File.ReadAllBytes(Path.Combine(contentFolder, "programme.json")),
            Json
        )!;
        return new(all.FindAll(entry => timetables?.Contains(entry.Timetable) ?? true));
    }

    public TimetableEntry? Entry(string name) => entries.FirstOrDefault(entry => entry.Name == name);

    public List<Showing> At(DateTime time) => Between(time, time);

    /// <summary>Those that are on at some moment from one time to the other, by their start.</summary>
    public List<Showing> Between(DateTime from, DateTime to) =>
        [.. entries.SelectMany(entry => entry.Between(from, to)).OrderBy(showing => showing.Start)];

    public Showing? Find(string reference)
    {
        var parts = ShowingReference.Match(reference);
        if (!parts.Success)
            return null;
        var year = int.Parse(parts.Groups["year"].Value, CultureInfo.InvariantCulture);
        return Entry(parts.Groups["name"].Value)
            ?.Between(ISOWeek.GetYearStart(year), ISOWeek.GetYearStart(year + 1))
            .FirstOrDefault(showing => showing.Reference == reference);
    }

    /// <summary>
    /// What the game is told of, the same all day. Running and coming showings stand before ended ones, since the game
    /// takes the first event of a target for its current one.
    /// </summary>
    public List<Showing> Announced(DateTime now)
    {
        var today = now.Date;
        var showings = Between(today.AddDays(-DaysBack), today.AddDays(DaysAhead + 1));
        return
        [
            .. showings.Where(showing => showing.End > today),
            .. showings.Where(showing => showing.End <= today).Reverse(),
        ];
    }

    internal static int DayOfWeek(DateTime time) => ((int)time.DayOfWeek + 6) % 7 + 1;
}
