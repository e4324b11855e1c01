/*
 * Shows one subject as a column, with its icon and name over one view per clue. The constructor
 * makes a fixed number of rows, and Initialize can then fill them again on each refresh.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A column of the bonus board: its subject over its clues.</summary>
public sealed class MegaBoardSubjectView : Column
{
    readonly Picture subjectIcon;
    readonly ZText subjectName;
    readonly MegaBoardClueView[] clues;

    public MegaBoardSubjectView(int rows)
        : base(spacing: 7) =>
        Children = [
            new CategoryHead
            {
                Place = Across(0, 88),
                Children =
                [
                    subjectIcon = new Picture { Place = TopCentre(5, 52, 52) },
                    subjectName = new ZText("", 22, font: Face.Display) { Place = Across(56, 27, 4), Wrap = false },
                ],
            },
            .. clues = Make(rows, row => new MegaBoardClueView(row) { Place = Across(0, 94), Flex = 1 }),
        ];

    public void Initialize(MegaBrindlexSubject subject)
    {
        subjectIcon.Path = CollectibleStore.Get(subject.Reference)?.Icon();
        subjectName.Text = GetTranslation("collectible." + subject.Reference);
        // Zip pairs views and clues by position and stops at the shorter side, so a view without a
        // clue keeps what it had.
        foreach (var (view, clue) in clues.Zip(subject.Clues))
            view.Initialize(clue);
    }

    /// <summary>
    /// Null when the clue isn't in this column, which the board uses to search column by column.
    /// </summary>
    public MegaBoardClueView? Find(MegaBrindlexClue clue) => Array.Find(clues, view => view.Contains(clue));
}
