/*
 * Draws a club's level, a progress bar and the points earned within that level. Refresh takes
 * everything from the given ClubDetails and the thresholds in ClubLevelStore, and has to be called
 * again when the club changes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The club's level, and how far it is to the next.</summary>
public sealed class ClubLevelBar : Node
{
    readonly ZText level,
        count;
    readonly Bar progressBar;

    public ClubLevelBar(Color levelColour, Color countColour) =>
        Children = [
            level = new ZText("", 26, levelColour, Face.Display)
            {
                Place = LeftMiddle(0, 96, 32),
                Align = TextAlign.Left,
                Wrap = false,
            },
            new Box(Kit.Plum6, radius: 14) { Place = Fill(100, 3, 132, 3) },
            progressBar = new Bar { Place = Fill(100, 3, 132, 3) },
            count = new ZText("", 18, countColour)
            {
                Place = RightMiddle(0, 126, 32),
                Align = TextAlign.Right,
                Wrap = false,
            },
        ];

    public void Refresh(ClubDetails club)
    {
        level.Text = GetTranslation("level_interpolate", club.Level);
        // Returns before the lookup of the next level, which a capped club does not need.
        if (club.AtLevelCap)
        {
            progressBar.Value = 1;
            count.Text = GetTranslation("clubs.max_level_progress");
            return;
        }
        // A level of 0 is measured as level 1, from the thresholds of levels 1 and 2.
        var from = Math.Max(1, club.Level);
        // Thresholds are cumulative, so their difference is this level's span: 1000 and 1500 give
        // 500, and a progress of .4 reads "200/500".
        var maximum = ClubLevelStore.Get(from + 1).CumulativeXp - ClubLevelStore.Get(from).CumulativeXp;
        progressBar.Value = club.LevelProgressPercentage;
        count.Text =
            $"{TextFormatter.Commas((club.LevelProgressPercentage * maximum).RoundToNearestInt())}/{TextFormatter.Commas(maximum)}";
    }
}
