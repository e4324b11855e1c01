/*
 * Stacks a category's head and its clues in one column, sharing out the column's height on
 * creation and on each resize; SetCategory fills in the head alone, as the clues have their own
 * Initialize.
 */
namespace Brindlex.MatchViews;

/// <summary>One column of the board: a category's name over its clues.</summary>
public sealed class CategoryCell : Node
{
    public const int Rows = 3;
    public const float HeadHeight = 94,
        Gap = 8;

    readonly Picture headBackground = new(null, Fit.Cover, radius: 14);

    public CategoryCell(int column)
    {
        Children =
        [
            Head = new CategoryHead { Place = Across(0, HeadHeight) },
            .. Questions = Make(Rows, row => new CategoryQuestion(row) { Name = $"Clue {column},{row}" }),
        ];
        Head.Add(headBackground).ToBack();
    }

    public CategoryHead Head { get; }

    /// <summary>From the top.</summary>
    public CategoryQuestion[] Questions { get; }

    public Category? Model { get; private set; }

    public void SetCategory(Category category, IGameTheme theme)
    {
        Model = category;
        Head.Text = category.Name;
        theme.SetCategoryCellBackground(category, headBackground);
        // The colour depends on the picture the theme has just set, so this must follow
        // SetCategoryCellBackground.
        Head.Label.Color = headBackground.Path != null ? Kit.Ink : Kit.Cream;
    }

    protected override void Created() => Resized();

    protected override void Resized()
    {
        // Rounding down keeps the clues within the column. A Height of 472 gives a step of 378 / 3
        // = 126, so they start at 102, 228 and 354, each 118 high.
        var step = MathF.Floor((Height - HeadHeight) / Rows);
        for (var row = 0; row < Rows; row++)
            Questions[row].Place = Across(HeadHeight + Gap + row * step, step - Gap);
    }
}
