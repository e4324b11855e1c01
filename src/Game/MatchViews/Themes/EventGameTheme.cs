/*
 * Dresses a match for a stage event by testing whether a category belongs to the stage's theme.
 * That test decides cell pictures and subject icons, and is passed to the points function. The
 * rest of the look comes from StageGameTheme.
 */
namespace Brindlex.MatchViews;

/// <summary>The theme of a stage event, whose own categories stand out and earn more.</summary>
/// <param name="calculateEventPoints">The points of a right answer, by whether its category is themed.</param>
public sealed class EventGameTheme(Stage stage, Rewards? rewards, Func<bool, int> calculateEventPoints)
    : StageGameTheme(stage, rewards)
{
    /// <summary>
    /// Any chosen category earns points; being themed only affects how many.
    /// </summary>
    public override bool SelectedCategoryShouldGrantEventPoints() => Model?.SelectedCategory != null;

    /// <summary>
    /// With no model or no chosen category the comparison with true gives false.
    /// </summary>
    public bool SelectedCategoryIsThemed() => Model?.SelectedCategory?.IsThemed(Stage().PackReference) == true;

    public override void SetupHeaderForWagering(
        Node dailyDoubleHeader,
        Node finalBrindlexHeaderBg,
        Node finalBrindlexTitleFrame,
        bool finalBrindlex
    ) => dailyDoubleHeader.Active = finalBrindlexHeaderBg.Active = finalBrindlexTitleFrame.Active = false;

    /// <summary>
    /// Only a themed category passes the stage's bundle name; others pass null, as the base class
    /// does.
    /// </summary>
    public override SubjectReveal? SubjectRevealProperties(string subject, Category category) =>
        Tollver.GetSubjectIconImageProperties(
            subject,
            StageHelper.IsCategoryThemed(category, Stage()) ? Stage().AssetBundleName : null
        );

    /// <summary>
    /// A category outside the theme sets the path to null, which clears a picture left by an
    /// earlier one.
    /// </summary>
    public override void SetCategoryCellBackground(Category category, Picture background) =>
        background.Path = CellSprite(category);

    public override void SetQuestionCellBackground(Category category, Picture background) =>
        background.Path = CellSprite(category);

    public override void SetupQuestionWager(Picture background) =>
        background.Path = CellSprite(Model?.SelectedCategory);

    public override void SetQuestionCounterSprite(Counter questionCounter)
    {
        // Without such a picture the counter keeps the sprite it has.
        if (Stage().AssetBundleIcon("question_mark") is { } sprite)
            questionCounter.SetToBeSeenSprite(sprite);
    }

    /// <summary>
    /// The chip is shown every time, even for 0 points.
    /// </summary>
    public override void SetupQuestionEventPoints(Chip eventPoints) =>
        GameThemeHelper.SetupEventIcon(
            Stage().ThemedStageIcon(),
            calculateEventPoints(SelectedCategoryIsThemed()),
            eventPoints
        );

    string? CellSprite(Category? category) =>
        category != null && StageHelper.IsCategoryThemed(category, Stage())
            ? Stage().AssetBundleIcon("category_cell")
            : null;
}
