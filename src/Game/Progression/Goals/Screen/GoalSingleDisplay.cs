namespace Brindlex.Progression;

/// <summary>After a match, the goal that it advanced most slides in, fills, and leaves again.</summary>
public sealed class GoalSingleDisplay : Node
{
    const float FadeTime = .2f;
    const float SlideTime = .4f;
    const float PulseTime = .4f;
    const float PulseScale = 1.3f;
    const float DismissDelay = 1;

    static readonly Vec2 above = (0, 200);

    List<PlayerGoal> allGoals = [];

    public GoalSingleDisplay()
    {
        Place = TopCentre(4, 616, 116);
        IgnoresTouches = true;
    }

    public static void ShowGoalProgress(AfterMatch match, Action done)
    {
        match.View.Add(new GoalSingleDisplay()).Initialize(Vesker.User);
        done();
    }

    public void Initialize(User user)
    {
        allGoals = PlayerGoalStore.CurrentGoals;
        if (GoalSingleDisplayHelper.GoalToDisplay(allGoals) is not { } goal)
            return;
        Add(new GoalsSimpleEntry { Place = Fill() }).Initialize(user, goal, Dismiss, Pulse);
        this.FadeIn(FadeTime);
        this.SlideFrom(above, SlideTime, Ease.OutQuad);
    }

    // Over the top bar, so as to leave the standings in view.
    protected override void Created() => Lift(SortingLayer.Fade, -2);

    // Only in height: it is nearly as wide as the screen.
    void Pulse() => this.ScaleTo((1.03f, PulseScale), PulseTime * 2 / 3).Then(() => this.ScaleTo(1, PulseTime / 3));

    void Dismiss()
    {
        allGoals.ForEach(goal => goal.RecordProgressSeenByUser());
        this.FadeTo(0, FadeTime).After(DismissDelay);
        this.ShiftTo(above, SlideTime).After(DismissDelay).Then(Destroy);
    }
}
