/*
 * Presents a rise in rank with a header for the kind of board, the time left, the animated list
 * and a share button. Initialize only stores its arguments and must come before OnOpen, which
 * fills the parts from them and schedules the climb. Closing calls the onClose action, while a
 * dismissal is only logged here.
 */
namespace Brindlex.Events;

/// <summary>Shows how a match has moved the player up on one board.</summary>
public sealed partial class LeaderboardRankChangeModal : Modal
{
    const double TimeToWaitBeforeAnimating = .5;

    readonly ShowBox box;
    readonly Picture header;
    readonly ZText headline;
    readonly Confetti confetti;
    readonly CaptionClock clock;
    readonly LeaderboardRankChangeEntries entries;
    readonly ShareButtonInstantiator share;
    readonly ZButton continueButton;
    User user = null!;
    VisibleRankChange rankChange = null!;
    IModalCloseAction closeAction = null!;
    Action? onClose;

    Leaderboard Board => rankChange.Leaderboard;
    /// <summary>
    /// Made anew at each use, from the same change for the log of showing and of dismissing.
    /// </summary>
    LeaderboardRankChange LoggedChange => new(Board, rankChange.SurroundingBefore, rankChange.SurroundingAfter);

    public void Initialize(User user, VisibleRankChange rankChange, Action onClose, IModalCloseAction closeAction)
    {
        this.user = user;
        this.rankChange = rankChange;
        this.onClose = onClose;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(box.Close, closeAction);
        Bind(continueButton, closeAction);
        ShowTimeLeft();
        ShowHeader();
        // The rows have to exist before the scheduled Animate runs over them.
        entries.Populate(user, rankChange);
        share.Initialize(
            ShareableMoment.CheckLeaderboardPositionChanged(
                Board.LeaderboardType,
                rankChange.GetNewPlayerRank(user.Id),
                Board.Reference
            ),
            ShareableMoment.Location.LeaderboardRankChangeModal
        );
        // CanShare is read after share.Initialize, which receives the moment to be shared.
        continueButton.Place = ContinuePlace(share.CanShare);
        Schedule(TimeToWaitBeforeAnimating, entries.Animate);
        BrindlexLogger.LeaderboardRankChangeShow(user, LoggedChange);
    }

    public override void OnDismiss() => BrindlexLogger.LeaderboardRankChangeDismiss(user, LoggedChange);

    /// <summary>
    /// The field is passed by reference, so InvokeOnce can change it as well as call the action.
    /// </summary>
    public override void OnClose() => ActionExtensions.InvokeOnce(ref onClose);

    void ShowTimeLeft()
    {
        // A board without an end date hides the clock and does not start it.
        clock.Active = Board.EndDate != null;
        if (Board.EndDate is not { } end)
            return;
        clock.Initialize(() => Tollver.TimeUntil(end));
        clock.SetInfoText("ends_in");
        clock.StartTicking();
    }

    /// <summary>
    /// Chooses picture, title and headline by the type of board. A type that is not listed gets no
    /// picture and empty texts, and a stage board has a picture only if its stage has an event.
    /// </summary>
    void ShowHeader()
    {
        (string? Picture, string Title, string Headline) shown = Board.LeaderboardType switch
        {
            LeaderboardType.ALL_TIME_FACEBOOK => ("handshake", Words("title_friends"), Words("climbing")),
            LeaderboardType.TOURNAMENT_HIGHEST_SCORE => ("trophy", rankChange.StageName, Words("best_score")),
            LeaderboardType.DAILY_CUMULATIVE_EARNED => ("medal", Words("title_daily"), Words("climbing")),
            LeaderboardType.STAGE_CUMULATIVE_EARNED => (
                Board.Stage?.Event is { } timed ? timed.IconOrStar() : null,
                rankChange.StageName,
                Words("climbing")
            ),
            LeaderboardType.LEAGUE_LEADERBOARD => (
                LeagueHelper.GetBadgeForCurrentTier(),
                Words("title_league", LeagueHelper.GetPlayerTierName()),
                Words("climbing")
            ),
            _ => (null, "", ""),
        };
        header.Path = shown.Picture;
        box.Sign.Text = shown.Title;
        // An empty title would leave a blank sign, so the sign is hidden with it.
        box.Sign.Active = shown.Title != "";
        headline.Text = shown.Headline;
        confetti.Active = Board.LeaderboardType == LeaderboardType.TOURNAMENT_HIGHEST_SCORE;

        // Puts the modal's prefix before the name: "climbing" is looked up as
        // "leaderboard_rank_change.modal.climbing".
        static string Words(string name, params object[] values) =>
            TranslationStore.GetTranslation("leaderboard_rank_change.modal." + name, values);
    }
}
