/*
 * Shows one goal as a ClubGoalEntry above the members' entries for it. Initialize must come before
 * OnOpen, which binds the close action it stored and asks for the entries by the goal's reference.
 */
namespace Brindlex.Clubs;

/// <summary>One goal of the club, over what each member has added to it.</summary>
public sealed class ClubGoalInfoModal : Modal
{
    readonly Sheet sheet;
    readonly ClubGoalEntry goalEntry;
    readonly ClubMemberEntries leaderboardEntries;
    ClubGoalProgress progress = null!;
    IModalCloseAction closeAction = null!;

    public ClubGoalInfoModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Fill(6, 80, 6, 24))
            {
                Children =
                [
                    goalEntry = new ClubGoalEntry { Place = TopCentre(48, 600, 198) },
                    leaderboardEntries = new ClubMemberEntries { Place = Fill(top: 262, bottom: 28) },
                ],
            },
        ];
    }

    public void Initialize(ClubGoalProgress progress, IModalCloseAction closeAction)
    {
        this.progress = progress;
        this.closeAction = closeAction;
        // No action is passed, so the row hides its info button and cannot open this modal from
        // within itself.
        goalEntry.Initialize(progress);
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        // The club is read on opening; without one the list is not asked to show anything.
        if (ClubManager.ActiveClubDetails is { } club)
            leaderboardEntries.ShowGoal(club, progress.ClubGoalReference ?? "");
    }
}
