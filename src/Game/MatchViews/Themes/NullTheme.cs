/*
 * Answers each theme question with nothing, so that views can run without a stage and without null
 * checks on the theme itself. The setters leave whatever they are given untouched.
 */
namespace Brindlex.MatchViews;

/// <summary>For clues outside a match, such as those of a club's bonus board: no stage, no collectibles, no points.</summary>
public sealed class NullTheme : IGameTheme
{
    public bool ShouldDecorateLeadingPlayerWithCrown => false;

    public void InitializeWithGameLogic(Logic logic) { }

    public Stage? Stage() => null;

    /// <summary>
    /// Makes ApplyLook stop after the floor, which this theme leaves alone as well.
    /// </summary>
    public bool ShowBackground() => false;

    public bool SelectedCategoryShouldGrantEventPoints() => false;

    public void SetFloorSprite(Backdrop floor) { }

    public void SetBackground(Backdrop background) { }

    public void SetBackgroundAdditions(Node container) { }

    /// <summary>
    /// Callers have to cope with a null border here, whereas StageGameTheme returns a node.
    /// </summary>
    public Node? SetupBorder(Node borderContainer) => null;

    public void SetupBorderForWagering(Node borderContainer, bool finalBrindlex, Node questionCounter) { }

    /// <summary>
    /// The three headers keep their active state; EventGameTheme, by contrast, switches them off.
    /// </summary>
    public void SetupHeaderForWagering(
        Node dailyDoubleHeader,
        Node finalBrindlexHeaderBg,
        Node finalBrindlexTitleFrame,
        bool finalBrindlex
    ) { }

    public void SetCategoryCellBackground(Category category, Picture background) { }

    public void SetQuestionCellBackground(Category category, Picture background) { }

    public void SetQuestionCounterSprite(Counter questionCounter) { }

    public void SetupQuestionWager(Picture background) { }

    public void SetupQuestionEventPoints(Chip eventPoints) { }

    public string? CollectibleForQuestion() => null;

    public string? FoundCollectionPointText() => null;

    /// <summary>
    /// Null means that there is no picture for the subject.
    /// </summary>
    public SubjectReveal? SubjectRevealProperties(string subject, Category category) => null;
}
