/*
 * Turns a stage's pictures and colours into floor, light, border and scenery, preferring the
 * stage's own picture or border where it has one. Subclasses decide on points and wagering
 * headers, which are abstract, and may override the cell and counter hooks, which do nothing here.
 * InitializeWithGameLogic supplies the model that questions about the current clue depend on.
 */
namespace Brindlex.MatchViews;

/// <summary>What every theme with a stage has in common.</summary>
public abstract class StageGameTheme(Stage stage, Rewards? rewards) : IGameTheme
{
    // The studio stays plum: a stage only tints its light and its floor.
    const float GlowTint = .45f,
        FarFloorTint = .14f,
        NearFloorTint = .04f;

    /// <summary>
    /// Kept between calls so that a second wager does not add another border.
    /// </summary>
    ThemedCategoryBorder? themedWagerBorder;

    public virtual bool ShouldDecorateLeadingPlayerWithCrown => false;

    /// <summary>
    /// Null until InitializeWithGameLogic, so readers use it with a null check.
    /// </summary>
    protected Logic? Model { get; private set; }

    public void InitializeWithGameLogic(Logic logic) => Model = logic;

    public Stage Stage() => stage;

    public bool ShowBackground() => true;

    public void SetFloorSprite(Backdrop floor)
    {
        // A floor picture replaces the tinted colours altogether.
        if (stage.InGameFloor() is { } picture)
        {
            floor.FloorPaint = Brush.Picture(picture, Fit.Cover);
            return;
        }
        var (far, near) = stage.Look.FloorColors;
        // The far end takes 14 percent of the stage's colour and the near end 4, so a channel of
        // 100 in the house and 200 in the stage becomes 114 and 104.
        floor.FloorPaint = new(
            Color.Mix(Backdrop.HouseFloorFar, far, FarFloorTint),
            Color.Mix(Backdrop.HouseFloorNear, near, NearFloorTint)
        );
    }

    public void SetBackground(Backdrop background)
    {
        background.GlowColor = Color.Mix(Backdrop.HouseGlow, stage.Look.BorderColors.Bottom, GlowTint);
        background.Scenery = stage.ThemedBackground();
    }

    public void SetBackgroundAdditions(Node container)
    {
        // Each call adds another set, so call it once for a container.
        if (stage.InstantiateThemedBackgroundAdditions() is { } additions)
            container.Add(additions);
    }

    public Node SetupBorder(Node borderContainer)
    {
        borderContainer.Active = true;
        // A border of the stage's own replaces the board border and its pictures together.
        if (stage.InstantiateThemedCategoryBorder() is { } ownBorder)
            return borderContainer.Add(ownBorder);
        var (top, bottom) = stage.Look.BorderColors;
        var (left, right) = stage.Look.CornerPictures;
        var border = borderContainer.Add(new BoardBorder(top, bottom, left, right));
        // Sent to the back so that the border's other children stay above the strips. The corner
        // of 30 keeps them off the corners: on a width of 600 the top strip runs from 30 to 570.
        border
            .Add(new BorderPictures(stage.BorderTop(), stage.BorderSide(), BoardBorder.Thickness, corner: 30))
            .ToBack();
        return border;
    }

    public void SetupBorderForWagering(Node borderContainer, bool finalBrindlex, Node questionCounter)
    {
        // Once a border exists, the container passed in is no longer used.
        if (!themedWagerBorder.Exists())
        {
            themedWagerBorder = borderContainer.Add(new ThemedCategoryBorder(stage));
            borderContainer.Active = true;
        }
        if (!finalBrindlex)
            return;
        // Also reached when the border was made for an earlier wager, so the final round still
        // adjusts it.
        themedWagerBorder.AdjustForFinalBrindlex();
        questionCounter.Active = false;
    }

    /// <summary>
    /// Null if there are no rewards, no collectible or no icon.
    /// </summary>
    public string? CollectibleForQuestion() => rewards?.GetCollectibleForQuestion(Model?.SelectedQuestion)?.Icon();

    public virtual SubjectReveal? SubjectRevealProperties(string subject, Category category) =>
        Tollver.GetSubjectIconImageProperties(subject, null);

    public abstract bool SelectedCategoryShouldGrantEventPoints();
    public abstract void SetupHeaderForWagering(
        Node dailyDoubleHeader,
        Node finalBrindlexHeaderBg,
        Node finalBrindlexTitleFrame,
        bool finalBrindlex
    );
    public abstract void SetupQuestionEventPoints(Chip eventPoints);

    public virtual void SetCategoryCellBackground(Category category, Picture background) { }

    public virtual void SetQuestionCellBackground(Category category, Picture background) { }

    public virtual void SetQuestionCounterSprite(Counter questionCounter) { }

    public virtual void SetupQuestionWager(Picture background) { }

    public virtual string? FoundCollectionPointText() => null;
}
