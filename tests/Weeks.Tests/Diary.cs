/*
 * Collects what happens in a player's life, as timed lines and as sets and counts that tests can
 * query. BeginEvening has to come first on each evening, because it sets the day that BeginReturn
 * stamps on its entries. Saw and Count also write a line, so the lines tell the whole story in
 * order.
 */
namespace Brindlex.Weeks.Tests;

/// <summary>What a player has done and seen.</summary>
public sealed class Diary
{
    readonly List<string> lines = [];
    DateTime lastReturn;

    public int Day { get; private set; }
    public int Evenings { get; private set; }
    public HashSet<Type> ScreensSeen { get; } = [];
    public List<LobbyReturn> Returns { get; } = [];

    /// <summary>How often each thing happened, such as "journey match" or "kill".</summary>
    public SortedDictionary<string, int> Counts { get; } = [];

    /// <summary>The kinds of gain and spending that the game has logged.</summary>
    public HashSet<string> Transactions { get; } = [];

    public IReadOnlyList<string> Lines => lines;
    public IEnumerable<Type> NeverSeen => Screens.All.Except(ScreensSeen);

    public List<WeakReference> ScenesEntered { get; } = [];

    public void BeginEvening(EveningPlan plan)
    {
        Day = plan.Day;
        Evenings++;
        Write($"{plan}");
    }

    public LobbyReturn BeginReturn(int level)
    {
        // True for the first return of an evening, and again once midnight has passed during it.
        // With no returns yet, null differs from any day, so day 0 works too.
        var first = Returns.LastOrDefault()?.Day != Day || SystemTime.Now.Date != lastReturn.Date;
        lastReturn = SystemTime.Now;
        Returns.Add(new(Day, level, first));
        return Returns[^1];
    }

    public void Saw(Node screen)
    {
        ScreensSeen.Add(screen.GetType());
        Write($"sees {screen.GetType().Name}");
    }

    public void Count(string happening)
    {
        Counts[happening] = Counts.GetValueOrDefault(happening) + 1;
        Write(happening);
    }

    public void Write(string line) => lines.Add($"{SystemTime.Now:ddd MM-dd HH:mm:ss} {line}");
}
