/*
 * Keeps five columns, built once in the constructor, and fills them with the categories of a
 * round. Initialize stores the transformer and the select action that SetCell and RefreshAmounts
 * depend on, so it has to come first. SetCell fills one column and can also be called alone to
 * replace it. A pick travels from the cell to selectAction as column and row.
 */
namespace Brindlex.MatchViews;

/// <summary>The columns of the board.</summary>
public sealed class BoardGrid : Node
{
    const int Columns = 5;
    /// <summary>
    /// The step less the width leaves a gap of 7 between columns: column 2 runs from 242 to 356.
    /// </summary>
    const float ColumnWidth = 114,
        ColumnStep = 121;

    Func<int, int, Logic.QuestionSelectionState> selectAction = null!;
    IGameWagerTransformer wagerTransformer = null!;

    public BoardGrid()
    {
        Children = Cells = Make(
            Columns,
            i => new CategoryCell(i) { Place = new(0, (0, 1), (i * ColumnStep, 0), (i * ColumnStep + ColumnWidth, 0)) }
        );
        foreach (var column in Cells)
            Questions.AddRange(column.Questions);
    }

    /// <summary>From the left.</summary>
    public CategoryCell[] Cells { get; }

    /// <summary>Column by column.</summary>
    public List<CategoryQuestion> Questions { get; } = [];

    /// <summary>
    /// The cell picked last, or null before the first pick.
    /// </summary>
    public CategoryQuestion? SelectedQuestionTransform { get; private set; }

    public List<Question> Initialize(
        IGameTheme theme,
        IGameWagerTransformer transformer,
        int[] amounts,
        List<Category> categories,
        List<string> revealedSubjects,
        Func<int, int, Logic.QuestionSelectionState> select
    )
    {
        wagerTransformer = transformer;
        selectAction = select;
        List<Question> placed = [];
        // There may be at most five categories, as a sixth would index past the columns. With
        // four, the loop below hides the last column.
        for (var i = 0; i < categories.Count; i++)
            placed.AddRange(SetCell(theme, i, categories[i], amounts, revealedSubjects, reactivate: true));
        for (var i = 0; i < Columns; i++)
            Cells[i].Active = i < categories.Count;
        return placed;
    }

    /// <summary>
    /// Returns the questions now on the board, one for each amount. The category and the column
    /// both need at least that many, or the indexing throws.
    /// </summary>
    public List<Question> SetCell(
        IGameTheme theme,
        int index,
        Category category,
        int[] amounts,
        List<string> revealedSubjects,
        bool reactivate
    )
    {
        Cells[index].SetCategory(category, theme);
        for (var i = 0; i < amounts.Length; i++)
        {
            // The copy is needed because Select runs later, when the shared loop variable has
            // reached its end: with 5 amounts, each row would report 5.
            var row = i;
            var cell = Cells[index].Questions[i];
            var subject = category.Questions[i].Subject;
            var reveal = revealedSubjects.Contains(subject) ? theme.SubjectRevealProperties(subject, category) : null;
            cell.Initialize(
                category,
                theme,
                Select,
                wagerTransformer.GetForAdditionalScore(amounts[i]),
                reveal,
                reactivate
            );

            Logic.QuestionSelectionState Select()
            {
                // Set before the action runs, so that code called by it can already find the
                // picked cell.
                SelectedQuestionTransform = cell;
                return selectAction(index, row);
            }
        }
        // One new name can change the size that all share, so the whole board is matched again.
        MatchHeads();
        return category.Questions.GetRange(0, amounts.Length);
    }

    public void RefreshAmounts(int[] amounts)
    {
        // Amounts pass through the same transformer as in SetCell, so refreshed cells agree with
        // newly set ones.
        var shown = Array.ConvertAll(amounts, wagerTransformer.GetForAdditionalScore);
        foreach (var column in Cells)
            for (var row = 0; row < shown.Length; row++)
                column.Questions[row].SetAmount(shown[row]);
    }

    // The names of one board are all as small as the longest needs.
    void MatchHeads()
    {
        var names = Array.ConvertAll(Cells, cell => cell.Head.Label);
        // Back to full size before measuring. Otherwise the names could shrink but not grow again
        // once a long one is replaced. Sizes of 30, 24 and 28 then all become 24.
        foreach (var name in names)
            name.TextSize = CategoryHead.TextSize;
        var size = names.Min(name => name.Lines.Size);
        foreach (var name in names)
            name.TextSize = size;
    }

    /// <summary>
    /// Worked out anew on each update, so a cell loses its mark as soon as the cursor moves on or
    /// is no longer in use.
    /// </summary>
    protected override void LateUpdate()
    {
        foreach (var cell in Questions)
            cell.Picked = Input.Cursor.InUse && Input.Cursor.At == cell;
    }
}
