/*
 * Keeps a single streak label on a set: the private label type is what the search looks for, so
 * later calls find the first label and only rewrite its text.
 */
namespace Brindlex.Lobby;

public static class BrindlexSetExtensions
{
    sealed class WinStreakCount() : ZText("", 46, Kit.Gold, Face.Display);

    /// <summary>Writes the streak on the set, never below 0.</summary>
    public static void ShowWinStreakLabel(this BrindlexSet set, int winStreak)
    {
        var count =
            set.Find<WinStreakCount>()
            ?? set.Add(new WinStreakCount { Place = BottomCentre(8, 120, 60), Shadow = Kit.TextDrop });
        count.Text = $"{Math.Max(0, winStreak)}";
    }
}
