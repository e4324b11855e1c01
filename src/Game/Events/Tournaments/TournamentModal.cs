/*
 * Shows one tournament with its clock, leaderboards, play button and share button. Initialize only
 * stores what OnOpen reads, so it must come first; OnOpen then asks for a place in a group and
 * builds the view. Update compares the tournament's state with builtFor and does both again when a
 * round begins or ends. The answer about the group comes through two store events, and a success
 * rebuilds the view with the new participation.
 */
namespace Brindlex.Events;

/// <summary>A tournament's room. Opening it joins the running round, and it follows the rounds as they begin and end.</summary>
public sealed class TournamentModal : RoomModal
{
    public sealed record Actions
    {
        public required Action ShowInfo { get; init; }
        public required Action Play { get; init; }
        public required Action<LeaderboardStoreHelper> ShowMoreRewards { get; init; }
        public required Action<ModalData> ShowErrorMessage { get; init; }
        public required Action<ModalData, Action<bool>> ShowConfirmationModal { get; init; }
    }

    const float DockHeight = 118;

    readonly TournamentModalTheme theme;
    readonly TournamentLeaderboards leaderboards;
    readonly ShareButtonInstantiator share;
    User user = null!;
    Tournament tournament = null!;
    Actions actions = null!;
    IModalCloseAction closeAction = null!;
    (bool Active, int Iteration) builtFor;
    /// <summary>
    /// Null while the player has no part in the running round.
    /// </summary>
    LeaderboardStoreHelper? currentBoard;
    /// <summary>
    /// The rank the share button was last set up for; null forces it to be set up again.
    /// </summary>
    int? sharedRank;

    public TournamentModal()
        : base(DockHeight)
    {
        theme = Frame.OnSet.Add(new TournamentModalTheme());
        leaderboards = Body.Add(new TournamentLeaderboards());
        share = Dock.Add(new ShareButtonInstantiator { Place = FromBottom(20, 14, 96, 88) });
    }

    /// <summary>
    /// Stays false between rounds too, since the room then counts down to the next one.
    /// </summary>
    protected override bool IsOver => false;

    public void Initialize(User user, Tournament tournament, Actions actions, IModalCloseAction closeAction)
    {
        this.user = user;
        this.tournament = tournament;
        this.actions = actions;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Enter(StageStore.Get(tournament.Reference)!);
        theme.Initialize(tournament);
        // The view is built without waiting for the answer. If the player gets a group only later,
        // HandleSuccessfulBucketing builds it again.
        TournamentHelper.AttemptBucketAssign(tournament);
        BuildView();
        Bind(Frame.Info, actions.ShowInfo);
        Bind(Frame.Back, closeAction);
        Bind(PlayButton, Play);
        BrindlexLogger.TournamentRoomEnter(tournament);
    }

    /// <summary>
    /// Hides the whole dock, share button included, until BuildView next finds a current
    /// participation.
    /// </summary>
    public void SetPlayButtonUninteractable() => ShowDock(false);

    protected override void Created()
    {
        PlayerTournamentParticipationStore.BucketingSuccessEvent += HandleSuccessfulBucketing;
        PlayerTournamentParticipationStore.BucketingFailedEvent += HandleFailedBucketing;
    }

    /// <summary>
    /// The events belong to the store and not to this modal, so a handler left on them would keep a
    /// destroyed modal reachable and still called.
    /// </summary>
    protected override void Destroyed()
    {
        PlayerTournamentParticipationStore.BucketingSuccessEvent -= HandleSuccessfulBucketing;
        PlayerTournamentParticipationStore.BucketingFailedEvent -= HandleFailedBucketing;
    }

    protected override void Update()
    {
        // The iteration is compared as well, because one round can follow another with Active true
        // both times.
        if (builtFor != (tournament.Active, tournament.Iteration))
        {
            TournamentHelper.AttemptBucketAssign(tournament);
            BuildView();
        }
        PlaceShareButton();
    }

    void BuildView()
    {
        // Noted before the work, so Update does not repeat the build in each frame, even if a
        // later step throws.
        builtFor = (tournament.Active, tournament.Iteration);
        var current = TournamentHelper.GetCurrentParticipation(tournament);
        currentBoard =
            current == null
                ? null
                : LeaderboardStoreHelper.TournamentHelper(
                    LeaderboardType.TOURNAMENT_HIGHEST_SCORE,
                    current,
                    active: true
                );
        // Null equals no rank, not even the 0 of a player without an entry, so the next Update
        // sets up the share button for the new board.
        sharedRank = null;
        ShowClock();
        ShowDock(current != null);
        if (current != null)
            ShowCost(new TournamentGameCharger(tournament, current).Cost);

        leaderboards.Initialize(
            current,
            TournamentHelper.GetPastParticipationOrCreateFake(tournament, user.Level),
            ShowMoreRewards
        );
        leaderboards.Show();
        leaderboards.SetTabVisibility(tournament.Reference != Tournament.TV);
    }

    void ShowClock()
    {
        var isRunning = tournament.Active;
        // A running round counts down to its end, and otherwise the clock counts down to the
        // start. A moment already past hides the clock.
        var moment = isRunning ? tournament.EndDate : tournament.StartDate;
        Frame.Clock.Active = moment > SystemTime.Now;
        Frame.Clock.Initialize(() => Tollver.TimeUntil(moment));
        Frame.Clock.SetInfoText(isRunning ? "tournament_modal.time_remaining" : "tournament_modal.time_until_next");
        Frame.Clock.StartTicking();
    }

    void ShowDock(bool canPlay)
    {
        // Read before Dock.Active is set below, so the dock slides only when it was hidden and not
        // at each rebuild.
        if (canPlay && !Dock.Active)
            Dock.SlideUp();
        Dock.Active = canPlay;
        // With the dock, the list ends 118 + 6 = 124 above the bottom; without it, 16.
        leaderboards.Place = Fill(top: RoomFrame.BodyTop, bottom: canPlay ? DockHeight + 6 : 16);
    }

    void ShowCost(GameCost cost)
    {
        if (cost.Amount > 0)
            PlayButton.ShowCost(cost);
        else
            PlayButton.Cost = ("", TranslationStore.GetTranslation("free"));
    }

    void PlaceShareButton()
    {
        // Runs in each frame, but goes on only when the rank has changed. No board or no entry
        // counts as rank 0.
        var rank = currentBoard?.GetPlayerEntry()?.Rank ?? 0;
        if (rank == sharedRank)
            return;
        sharedRank = rank;
        share.Initialize(
            ShareableMoment.CheckTournamentPosition(tournament.Name().Translate(), rank),
            ShareableMoment.Location.TournamentModal
        );
        // The share button spans 20 to 20 + 96 = 116, so the play button starts at 132 beside it.
        // When nothing can be shared, it takes the full width.
        PlayButton.Place = share.CanShare ? FromBottom(132, 14, 488, 88) : AcrossBottom(14, 88, 20);
    }

    void Play()
    {
        // The televised tournament shows a disclaimer first, and play goes on only if it is
        // accepted.
        if (tournament.Reference == Tournament.TV)
        {
            actions.ShowConfirmationModal(
                new ModalData { Description = new("tv_tournament.disclaimer.description") },
                confirmed =>
                {
                    if (confirmed)
                        actions.Play();
                }
            );
        }
        else
            actions.Play();
        // Counts the press itself, so it is logged even when the disclaimer is declined.
        BrindlexLogger.TournamentPlayButtonClick(tournament);
    }

    void ShowMoreRewards(LeaderboardStoreHelper store)
    {
        actions.ShowMoreRewards(store);
        BrindlexLogger.TournamentRewardsButtonClick(tournament, store.LeaderboardType);
    }

    void HandleSuccessfulBucketing(PlayerTournamentParticipation participation)
    {
        // Without statistics for the last unlocked stage, the average is logged as 0.
        var stage = participation.LastUnlockedStageReference;
        BrindlexLogger.TournamentBucketAssign(
            tournament,
            participation,
            StageStatsStore.Exists(stage) ? StageStatsStore.Get(stage)!.AverageScore : 0
        );
        // The assignment is logged in either case, but an inactive modal has no view to refresh.
        if (Active)
            BuildView();
    }

    void HandleFailedBucketing()
    {
        if (Active)
            actions.ShowErrorMessage(
                new()
                {
                    Title = new("tournament_modal.error.title"),
                    Description = new("tournament_modal.error.description"),
                }
            );
    }
}
