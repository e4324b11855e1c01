using System.Globalization;
using System.Text.Json.Nodes;

namespace Brindlex.Server;

/// <summary>Something that is on at the same times in every four weeks.</summary>
/// <param name="Timetable">The file of content/programme that it stands in, without its ending.</param>
public sealed record TimetableEntry(string Name, string Timetable, List<TimetableEntry.Slot> Slots, JsonObject? Event)
{
    /// <param name="Day">From 1, a Monday, to 28. Days and hours are universal time.</param>
    public sealed record Slot(int Day, int Hour, int Hours);

    public static readonly TimeSpan Cycle = TimeSpan.FromDays(28);

    /// <summary>Day 1 of the first four weeks, in which each entry has its showing number 0.</summary>
    public static readonly DateTime Epoch = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public Dictionary<string, List<JsonObject>> Records { get; init; } = [];
    public Dictionary<string, JsonNode?> Extras { get; init; } = [];

    public Showing Showing(long number)
    {
        var cycle = (long)Math.Floor((double)number / Slots.Count);
        var slot = Slots[(int)(number - cycle * Slots.Count)];
        var start = Epoch.AddDays(cycle * Cycle.Days + slot.Day - 1).AddHours(slot.Hour);
        return new(this, ReferenceAt(start), number, start, start.AddHours(slot.Hours));
    }

    /// <summary>Those that are on at some moment from one time to the other, both included.</summary>
    public IEnumerable<Showing> Between(DateTime from, DateTime to)
    {
        // A slot may reach into the next four weeks, but no further.
        var number = ((long)Math.Floor((from - Epoch) / Cycle) - 1) * Slots.Count;
        for (var showing = Showing(number); showing.Start <= to; showing = Showing(++number))
        {
            if (showing.End > from)
                yield return showing;
        }
    }

    string ReferenceAt(DateTime start)
    {
        var day = Programme.DayOfWeek(start);
        var week = $"{Name}_{ISOWeek.GetYear(start)}w{ISOWeek.GetWeekOfYear(start):00}";
        return week + (day > 1 ? $"d{day}" : "") + (start.Hour > 0 ? $"h{start.Hour:00}" : "");
    }
}
