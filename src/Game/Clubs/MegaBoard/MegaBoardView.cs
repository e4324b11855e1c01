/*
 * Fills the board with the state of the game and finds the views of single clues. Initialize sets
 * the buttons' actions, SetRewardInfo takes over the game's requirement and rewards, and
 * RefreshBoard then shows the clues and how many are still to go. SetRewardInfo has to come before
 * RefreshBoard, because the count depends on the requirement it stores.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The club's bonus board, on two shelves.</summary>
public sealed partial class MegaBoardView : Node
{
    readonly HangingBanner banner;
    readonly ZText cluesToGo;
    readonly MegaBoardSubjectView[] subjectViews;
    readonly ClubRewardInfo rewardInfo;
    readonly Node completedInfoPanel;
    readonly Amount completedReward;
    readonly ZButton leaderboardButton,
        completedInfoPanelOkButton;
    int completionRequirement;

    public ZButton BackButton { get; }
    public ParticipationView ParticipationView { get; }

    public void Initialize(Action showLeaderboardModal, Action leave)
    {
        leaderboardButton.SetAction(showLeaderboardModal);
        completedInfoPanelOkButton.SetAction(leave);
    }

    public void SetRewardInfo(ClubBonusGameDetails details)
    {
        completionRequirement = details.CompletionRequirement;
        banner.Title.Text = ClubGameEntry.NameOf(details.ClubBonusGameReference);
        rewardInfo.Initialize(ClubRewardInfo.CashReward, details.ClubCashReward, Kit.Amber);
        completedReward.Text = TextFormatter.Commas(details.ClubCashReward);
    }

    public void RefreshBoard(MegaBrindlexBoard board, bool finalClueAnswered)
    {
        foreach (var (view, subject) in subjectViews.Zip(board.Subjects))
            view.Initialize(subject);
        // Never goes below zero: with a requirement of 20, 18 completed clues leave 2, and 22
        // leave 0.
        cluesToGo.Text = GetTranslation(
            "clubs.mega_brindlex.to_go",
            Math.Max(0, completionRequirement - board.CluesCompleted)
        );
        if (finalClueAnswered)
            ShowCompletedPanel();
    }

    /// <summary>
    /// Null when no column holds the clue; GetClue passes that null on.
    /// </summary>
    public MegaBoardSubjectView? GetSubject(MegaBrindlexClue clue) =>
        Array.Find(subjectViews, view => view.Find(clue) != null);

    public MegaBoardClueView? GetClue(MegaBrindlexClue clue) => GetSubject(clue)?.Find(clue);

    public void Enable() => Active = true;

    public void Disable() => Active = false;

    /// <summary>
    /// Staggers the columns from left to right, with delays of .3, .35, .4 and so on.
    /// </summary>
    protected override void Started()
    {
        foreach (var (index, column) in subjectViews.Index())
            column.RiseIn(.3f + index * .05f);
    }

    /// <summary>
    /// Its OK button runs the leave action given to Initialize.
    /// </summary>
    void ShowCompletedPanel()
    {
        completedInfoPanel.FadeIn();
        Audio.Play("resultsWin");
    }
}
