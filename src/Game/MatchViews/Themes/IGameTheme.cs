namespace Brindlex.MatchViews;

/// <summary>Dresses the screens of one match, and answers what they show differently in each kind of match. Sprites are picture paths.</summary>
public interface IGameTheme
{
    bool ShouldDecorateLeadingPlayerWithCrown { get; }

    /// <summary>Before any view is set up.</summary>
    void InitializeWithGameLogic(Logic logic);

    /// <summary>Whose look is worn, which need not be the stage played.</summary>
    Stage? Stage();

    bool ShowBackground();
    bool SelectedCategoryShouldGrantEventPoints();
    void SetFloorSprite(Backdrop floor);
    void SetBackground(Backdrop background);
    void SetBackgroundAdditions(Node container);
    Node? SetupBorder(Node borderContainer);

    /// <param name="borderContainer">Lies behind the wager's panel and a little beyond it.</param>
    void SetupBorderForWagering(Node borderContainer, bool finalBrindlex, Node questionCounter);

    void SetupHeaderForWagering(
        Node dailyDoubleHeader,
        Node finalBrindlexHeaderBg,
        Node finalBrindlexTitleFrame,
        bool finalBrindlex
    );

    /// <param name="background">Lies over the plain body of the cell, which shows while it has no picture.</param>
    void SetCategoryCellBackground(Category category, Picture background);

    void SetQuestionCellBackground(Category category, Picture background);
    void SetQuestionCounterSprite(Counter questionCounter);
    void SetupQuestionWager(Picture background);
    void SetupQuestionEventPoints(Chip eventPoints);
    string? CollectibleForQuestion();
    string? FoundCollectionPointText();

    /// <summary>The picture that gives a clue's subject away on the board.</summary>
    SubjectReveal? SubjectRevealProperties(string subject, Category category);
}
