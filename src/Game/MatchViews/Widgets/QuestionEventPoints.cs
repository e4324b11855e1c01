namespace Brindlex.MatchViews;

/// <summary>The event points that a right answer earns: a ringed pill 64 high.</summary>
public sealed class QuestionEventPoints() : Chip(Ui.Tag.Find, 64, "")
{
    /// <summary>Stays hidden unless the theme has points to show.</summary>
    public void Initialize(IGameTheme theme)
    {
        Active = false;
        theme.SetupQuestionEventPoints(this);
    }
}
