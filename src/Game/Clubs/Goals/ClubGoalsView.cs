/*
 * Lists the goals of the player's club under a clock that counts down to their end. While the room
 * is active it follows ClubDetailsChanged, and each change rebuilds the rows, stores the goals as
 * seen and restarts the clock. The clock reads its end time from ClubGoalsManager, which that
 * storing updates.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The club's goals of the week, under the time that is left for them.</summary>
public sealed class ClubGoalsView : ClubHomeSubView
{
    readonly SimpleClock clock;
    readonly ScrollList list;

    public ClubGoalsView()
        : base(ClubSubPanelName.Goals, "target")
    {
        Children =
        [
            list = new ScrollList(spacing: 14) { Place = Fill(top: 260), Rows = { Padding = new(0, 20, 0, 20) } },
            new ClubWall(
                ClubLook.Goals,
                260,
                (490, 210, 200),
                new Picture("target") { Place = At(300, 110, 140, 140) }
            ),
            new PeekingHost(412, 244, 184),
            CloseButton,
            Title("clubs.goals.title"),
            InfoButton,
            ClubLook.Left(GetTranslation("clubs.goals.new_in"), 20, At(30, 108, 240, 28)),
            clock = new SimpleClock(null)
            {
                Style = Amount.Bare,
                Place = At(28, 134, 74, 74),
                Align = TextAlign.Left,
                Label = { Font = Face.Display, Shadow = Kit.TextDrop },
            },
        ];
        clock.Initialize(() => ClubGoalsManager.EndTime - SystemTime.Now, GoalsExpired, handleOffline: true);
    }

    protected override void Activated()
    {
        ClubManager.ClubDetailsChanged += RefreshClubGoals;
        RefreshClubGoals();
        // The bars fill only on entering; a refresh while the room is open sets them without
        // movement.
        foreach (var row in list.Rows.Children.OfType<ClubGoalEntry>())
            row.FillBar();
    }

    protected override void Deactivated() => ClubManager.ClubDetailsChanged -= RefreshClubGoals;

    /// <summary>
    /// Without server time the goals count as expired, as the time left cannot be told.
    /// </summary>
    static bool GoalsExpired() => !SystemTime.HasServerTime || ClubGoalsManager.EndTime <= SystemTime.Now;

    void RefreshClubGoals()
    {
        // Rebuilding empties the list, so the position is kept and put back once the rows are
        // there again.
        var scrolled = list.Area.Scrolled;
        list.Show([]);
        foreach (var goal in ClubManager.ActiveClubDetails?.GoalProgresses ?? [])
            Pool.Spawn(() => new ClubGoalEntry(), list.Rows).Initialize(goal, Modals.ShowClubGoalInfoModal);
        if (list.Rows.Children.Count == 0)
            list.ShowEmpty(GetTranslation("clubs.goals.none"), "target");
        list.Area.Scrolled = scrolled;
        // Comes before the clock starts, so that it counts to the end of the goals just listed.
        // With no goals the earlier end time stays.
        ClubGoalsManager.RefreshSeenClubGoals();
        clock.StartTicking();
    }
}
