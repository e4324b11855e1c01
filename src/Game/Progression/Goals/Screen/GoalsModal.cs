/*
 * Runs the goals modal from opening to closing and fills the list for the chosen tab. Initialize
 * stores the callbacks, OnOpen brings the goals up to date and starts the tabs, and the tabs call
 * Display, which clears everything and then builds one of the three kinds of list. While a clock
 * shows, it gets its time from RemainingTime, which also replaces daily or weekly goals that have
 * expired. The state shared by these steps is currentDisplayMode, shownExpiration and the flags
 * claiming and fading.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>
/// Daily, weekly and club goals and the tiered achievements, a tab each. This file fills the tabs; <c>Claims</c> is what
/// the rows' buttons do.
/// </summary>
public sealed partial class GoalsModal : Modal
{
    public enum DisplayMode
    {
        DailyPlayerGoals,
        WeeklyPlayerGoals,
        ClubGoals,
        TieredAchievements,
    }

    const double SecondsToAwaitClub = 6;

    readonly MinimizableModalContentAnimator minimizer;
    readonly Sheet sheet;
    readonly HostFigure host;
    readonly Picture emblem;
    readonly CaptionClock clock;
    readonly ZText motto;
    readonly GoalsModalTabContainer tabs;
    readonly ScrollList list;
    readonly GoalsModalFooterEntry footer;
    readonly Node lockOverlay;
    readonly Picture lockPicture;
    readonly ZText lockLevel;
    readonly Box fader;

    ICommonModalOwner modalOwner = null!;
    IModalCloseAction closeAction = null!;
    GoalsModalActions actions = null!;
    /// <summary>
    /// Run through InvokeOnce, from OnClose or on the way to a goal's destination.
    /// </summary>
    Action? onClose;
    /// <summary>
    /// The routine waiting for the club's status. Display stops it, or a late answer would pull the
    /// player back to the club tab.
    /// </summary>
    Routine? awaitingClub;
    DisplayMode currentDisplayMode;
    /// <summary>
    /// When the listed goals expire, as noted by BuildGoalList. A different time in the active
    /// group means that the list is out of date.
    /// </summary>
    DateTime shownExpiration;

    public override ModalDismissability Dismissability =>
        fading ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    static User User => Vesker.User;

    /// <summary>
    /// Gives the weekly group for every mode but the daily one, so it has meaning only on the two
    /// tabs of player goals.
    /// </summary>
    GoalGroup ActiveGoalGroup =>
        currentDisplayMode == DisplayMode.DailyPlayerGoals ? PlayerGoalStore.DailyGoals : PlayerGoalStore.WeeklyGoals;

    /// <summary>
    /// Has to come before OnOpen, which binds closeAction and starts the tabs. It also resets the
    /// fader and the flags, in case an earlier showing left them set.
    /// </summary>
    public void Initialize(
        ICommonModalOwner modalOwner,
        Node? transformToMinimizeTo,
        IModalCloseAction closeAction,
        GoalsModalActions actions
    )
    {
        this.modalOwner = modalOwner;
        this.closeAction = closeAction;
        this.actions = actions;
        onClose = actions.OnClose;
        minimizer.Initialize(transformToMinimizeTo);
        clock.Initialize(RemainingTime);
        fader.Alpha = 0;
        fader.Touchable = fading = claiming = false;
    }

    public override void OnOpen()
    {
        // Goals are renewed before the tabs open, so that the first list is built from current
        // ones.
        CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
        PlayerGoalStore.DailyGoals.RecordGoalIntroducedToUser();
        Bind(sheet.Close, closeAction);
        tabs.OnOpen();
    }

    public override void OnClose()
    {
        clock.StopTicking();
        list.Show([]);
        // The lobby's button no longer counts what was looked at.
        PlayerGoalStore.UpdateSubscribers();
        ActionExtensions.InvokeOnce(ref onClose);
    }

    /// <summary>
    /// Every tab starts from the same blank state: no rows, no footer, no clock. The methods below
    /// switch on only what they need, and a locked tab stays blank behind its overlay.
    /// </summary>
    void Display(DisplayMode displayMode)
    {
        currentDisplayMode = displayMode;
        awaitingClub?.Stop();
        ApplyLookFor(displayMode);
        list.Show([]);
        ShowFooter(false);
        clock.StopTicking();
        clock.Active = false;
        if (ShowLockOverlayIfApplicable())
            return;
        if (displayMode == DisplayMode.TieredAchievements)
            ShowTieredAchievements();
        else if (displayMode == DisplayMode.ClubGoals)
            ShowClubGoals();
        else
            ShowPlayerGoals();
    }

    bool ShowLockOverlayIfApplicable()
    {
        var level =
            currentDisplayMode == DisplayMode.TieredAchievements
                ? TieredAchievementHelper.LevelRequirement
                : GoalStore.MinLevelForGoals();
        lockLevel.Text = TranslationStore.GetTranslation("stage_card.opens_at", level);
        // The club tab is left out because ShowClubGoals checks its own level. A user exactly at
        // the required level is let in.
        lockOverlay.Active =
            Feature.Enabled(Feature.TieredAchievements)
            && currentDisplayMode != DisplayMode.ClubGoals
            && User.Level < level;
        return lockOverlay.Active;
    }

    void ShowPlayerGoals()
    {
        BuildGoalList();
        StartClock();
    }

    /// <summary>
    /// Also called without Display, after a weekly claim and when goals roll over, so it sets the
    /// footer and clears the old rows itself.
    /// </summary>
    void BuildGoalList()
    {
        var goals = ActiveGoalGroup.Goals;
        shownExpiration = ActiveGoalGroup.ExpirationTime;
        var metaGoal = goals.Find(goal => goal.Goal is { IsMetaGoal: true });
        // The goal for completing the others goes into the footer instead of the list, until it is
        // claimed. Without one the pattern fails and the footer stays hidden, which is why
        // metaGoal cannot be null in the call below.
        ShowFooter(metaGoal is { RewardClaimed: false });
        if (footer.Active)
            footer.Initialize(metaGoal!, AfterFooterClaim, AnimateClaim);

        // A claimed goal stays only if it is daily and shuffleable; its row then shrinks to a line
        // of text. Ordering by slot and then by reference keeps rows in the same order at each
        // rebuild.
        var listed = goals
            .Where(goal =>
                goal != metaGoal
                && (!goal.RewardClaimed || goal.Goal is { Shuffleable: true, Interval: GoalInterval.Daily })
            )
            .OrderBy(goal => goal.SlotIndex)
            .ThenBy(goal => goal.Reference, StringComparer.Ordinal)
            .ToList();
        if (listed.Count == 0)
        {
            list.ShowEmpty(TranslationStore.GetTranslation("goal.all_claimed"), "applause");
            return;
        }
        list.Show([]);
        var allowedToShuffle = currentDisplayMode == DisplayMode.DailyPlayerGoals && PlayerGoalStore.CanShuffleGoals;
        foreach (var goal in listed)
            InitializeRow(
                list.Rows.Add(new GoalsModalListEntry()),
                goal,
                allowedToShuffle && goal.Goal is { Shuffleable: true }
            );
        if (currentDisplayMode == DisplayMode.WeeklyPlayerGoals)
            AddWeeklyNote();
    }

    /// <summary>
    /// Also used to put a new goal into an existing row after a shuffle. The actions capture the
    /// row and this goal, so they are made anew each time.
    /// </summary>
    void InitializeRow(GoalsModalListEntry row, PlayerGoal goal, bool allowedToShuffle) =>
        row.Initialize(User, goal, allowedToShuffle, () => Shuffle(row), () => Go(goal), () => Claim(row));

    void ShowClubGoals()
    {
        if (User.Level < PlayerClub.MinLevelToUnlock)
            list.ShowEmpty(
                TranslationStore.GetTranslation("clubs.panel_locked_text", PlayerClub.MinLevelToUnlock),
                "tent"
            );
        else if (PlayerClub.Status == ClubJoinStatus.NotInAClub)
            list.ShowEmpty(TranslationStore.GetTranslation("goal.club_promotion"), "tent");
        else if (PlayerClub.Status == ClubJoinStatus.Unknown)
            awaitingClub = Run(AwaitClub());
        // The messages above stand alone for a user without a club or with an unknown status.
        if (PlayerClub.Status != ClubJoinStatus.InAClub)
            return;
        // Missing details count as no goals and lead to the message below.
        foreach (var progress in PlayerClub.Details?.GoalProgresses ?? [])
            list.Rows.Add(new ClubGoalEntry { Width = 584 }).Initialize(progress);
        if (list.Rows.Children.Count == 0)
            list.ShowEmpty(TranslationStore.GetTranslation("clubs.goals.none"), "target");
        else
            StartClock();
    }

    // No event tells that a player has no club, nor that the request was lost.
    IEnumerator AwaitClub()
    {
        list.ShowLoading();
        ClubManager.RefreshCurrentClub();
        // With World.Time at 100, the wait ends at the latest just after 106.
        var giveUpAt = World.Time + SecondsToAwaitClub;
        yield return Wait.Until(() => PlayerClub.Status != ClubJoinStatus.Unknown || World.Time > giveUpAt);
        // Trying again goes through Display, which starts a new wait. Once the status is known,
        // Display takes another branch, so this does not repeat itself.
        if (PlayerClub.Status == ClubJoinStatus.Unknown)
            list.ShowFailed(TranslationStore.GetTranslation("goal.club_failed"), () => Display(DisplayMode.ClubGoals));
        else
            Display(DisplayMode.ClubGoals);
    }

    void ShowTieredAchievements()
    {
        // Claimable ones come first, then those in progress, then the rest. The sort is stable, so
        // within a state the store's order remains.
        var byState = TieredAchievementStore
            .AllActive()
            .OrderBy(achievement =>
                new TieredAchievementHelper(achievement).GetState() switch
                {
                    TieredAchievementHelper.StateType.Claimable => 0,
                    TieredAchievementHelper.StateType.Active => 1,
                    _ => 2,
                }
            );
        foreach (var achievement in byState)
        {
            var row = list.Rows.Add(new TieredAchievementEntry());
            row.Initialize(
                achievement,
                actions.TieredAchievementGo,
                tabs.UpdateNotificationBubbles,
                () => ClaimTier(row)
            );
        }
    }

    void StartClock()
    {
        clock.Active = true;
        clock.ScaleTo(.6f, .2f).Then(() => clock.ScaleTo(1, .1f));
        clock.StartTicking();
    }

    /// <summary>
    /// The clock calls this for its time, so it is also the place where expired goals are noticed
    /// while the modal is open.
    /// </summary>
    TimeSpan RemainingTime()
    {
        if (currentDisplayMode == DisplayMode.ClubGoals)
        {
            var end = PlayerClub.Details?.GoalProgresses.LastOrDefault()?.EndTime;
            // With no details or no progress, end is null, the comparison is false and the result
            // is zero.
            return end > SystemTime.Now ? end.Value - SystemTime.Now : TimeSpan.Zero;
        }
        // Not during a claim: a rebuild would destroy the row whose animation ends it.
        if (!claiming && !fading)
            RollOverIfDue();
        return ActiveGoalGroup.AreExpired ? TimeSpan.Zero : ActiveGoalGroup.TimeRemaining;
    }

    void RollOverIfDue()
    {
        // Both groups are checked whichever tab is open, since either may expire while the other
        // is shown.
        if (PlayerGoalStore.DailyGoals.AreExpired || PlayerGoalStore.WeeklyGoals.AreExpired)
            CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
        // On the weekly tab a new day renews the daily goals but leaves the weekly expiration as
        // it was, so the visible rows are kept. After a rebuild the times match again, which stops
        // it from repeating.
        if (ActiveGoalGroup.ExpirationTime == shownExpiration)
            return;
        PlayerGoalStore.DailyGoals.RecordGoalIntroducedToUser();
        BuildGoalList();
        tabs.UpdateNotificationBubbles();
    }
}
