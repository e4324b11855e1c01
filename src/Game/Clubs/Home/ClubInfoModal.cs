/*
 * Shows the club's facts and lets its leader pick a new badge and join type. Initialize fills the
 * sheet from the active club, and OnOpen binds the buttons. A choice stays local, in
 * SelectedClubBadge and the join type controls, until AttemptClubUpdate sends both together. The
 * answer arrives through a pair of ClubManager events, and whichever handler runs takes both off
 * again.
 */
namespace Brindlex.Clubs;

/// <summary>The club at a glance; its leader also changes its badge and who can join.</summary>
public sealed partial class ClubInfoModal : Modal
{
    const int VisibleBadges = 5;
    const float BadgeStep = 89;

    readonly ClubSheet sheet;
    readonly ClubLevelBar clubLevelBar;
    readonly ZText activityPoints;
    readonly Node boosters,
        noBoostersDecorator,
        leaderControls;
    readonly Row badges;
    readonly ScrollArea badgeStrip;
    readonly ClubJoinTypeControls joinTypeControls;
    readonly ZButton saveButton,
        badgesLeftArrow,
        badgesRightArrow;
    ICommonModalOwner modalOwner = null!;
    IModalCloseAction closeAction = null!;

    /// <summary>
    /// The badge picked but not necessarily saved. It starts as the club's own icon, or empty if
    /// the club has none.
    /// </summary>
    public string SelectedClubBadge { get; private set; } = "";

    public void Initialize(ICommonModalOwner modalOwner, IModalCloseAction closeAction)
    {
        this.modalOwner = modalOwner;
        this.closeAction = closeAction;
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        sheet.Title.Text = club.Name ?? "";
        sheet.Place = ClubManager.IsLeader ? LeadersPlace : MembersPlace;
        leaderControls.Active = ClubManager.IsLeader;
        activityPoints.Text = $"{ClubManager.ActivityPointsCommitted}/{ClubManager.ActivityPointCap}";
        joinTypeControls.Initialize(ToggleSaveButtonInteractivity, club.JoinType);
        InitializeClubBadges(club);
        InitializeClubBoosters(club);
        clubLevelBar.Refresh(club);
        // Comes last because it compares the chosen badge and join type with the club's, and both
        // must be set by then.
        ToggleSaveButtonInteractivity();
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        Bind(saveButton, AttemptClubUpdate);
        Bind(badgesLeftArrow, () => badgeStrip.ScrollTo(badgeStrip.Scrolled - BadgeStep, .16f));
        Bind(badgesRightArrow, () => badgeStrip.ScrollTo(badgeStrip.Scrolled + BadgeStep, .16f));
        badgeStrip.Scrolled = 0;
    }

    public override void OnClose() => RemoveAllListeners();

    protected override void Destroyed() => RemoveAllListeners();

    void InitializeClubBadges(ClubDetails club)
    {
        sheet.Badge.Show(club.Icon);
        SelectedClubBadge = club.Icon ?? "";
        // This method runs again after a save, so the old toggles go first or each badge would
        // appear twice.
        badges.DestroyChildren();
        if (!ClubManager.IsLeader)
            return;

        var group = new ToggleGroup();
        var owned = club.PurchasedClubIconReferences();
        foreach (var reference in owned)
        {
            var toggle = badges.Add(new ClubBadgeToggle(80, 96));
            toggle.Initialize(() => RefreshSelectedClubBadge(reference), reference, group);
            if (reference == club.Icon)
                toggle.Select();
        }
        // When the badges don't all fit, the current one moves to index 5 / 2 = 2, the middle of
        // the first five, and is in sight without scrolling. The toggle is found by its Name; if
        // none matches, the order stays.
        if (owned.Count > VisibleBadges)
            badges.Children.FirstOrDefault(toggle => toggle.Name == club.Icon)?.SiblingIndex = VisibleBadges / 2;
    }

    void InitializeClubBoosters(ClubDetails club)
    {
        // Several purchases of one type give a single entry.
        var types = club.PurchasedBoosterItems().Select(item => item.ItemType).Distinct().ToList();
        noBoostersDecorator.Active = types.Count == 0;
        boosters.DestroyChildren();
        foreach (var type in types)
            boosters.Add(new BoosterInfoView()).Initialize(type);
    }

    void RefreshSelectedClubBadge(string badgeReference)
    {
        SelectedClubBadge = badgeReference;
        ToggleSaveButtonInteractivity();
    }

    /// <summary>
    /// Saving needs the right role, an active club and a real difference. Picking another badge
    /// enables the button, and going back to the club's own disables it if the join type is
    /// unchanged too.
    /// </summary>
    void ToggleSaveButtonInteractivity() =>
        saveButton.Usable =
            ClubManager.IsUpperManagement
            && ClubManager.ActiveClubDetails is { } club
            && (SelectedClubBadge != club.Icon || joinTypeControls.SelectedJoinType != club.JoinType);

    void AttemptClubUpdate()
    {
        // The returned result tells only whether the request was turned down at once; NoError
        // means the outcome is still to come by event.
        var result = ClubManager.UpdateIconAndJoinType(SelectedClubBadge, joinTypeControls.SelectedJoinType);
        if (result != ClubIconAndJoinTypeUpdateResult.NoError)
        {
            ShowClubUpdateFailedModal(result);
            return;
        }
        // Added only once the request has been accepted, so a refusal at once leaves no handler
        // behind.
        ClubManager.ClubIconAndJoinTypeUpdateSuccessEvent += ShowClubUpdateSuccess;
        ClubManager.ClubIconAndJoinTypeUpdateFailureEvent += ShowClubUpdateFailedModal;
        modalOwner.ShowProcessingModal("loading");
    }

    /// <summary>
    /// Serves both the refusal at once and the later failure event.
    /// </summary>
    void ShowClubUpdateFailedModal(ClubIconAndJoinTypeUpdateResult result)
    {
        RemoveAllListeners();
        modalOwner.ShowClubRefusal(ClubNotices.MessageOf(result));
    }

    void ShowClubUpdateSuccess()
    {
        RemoveAllListeners();
        // Rebuilding from the club's details resets the selection and moves the new badge into the
        // first five, which is why the strip then scrolls back to its start.
        if (ClubManager.ActiveClubDetails is { } club)
            InitializeClubBadges(club);
        badgeStrip.Scrolled = 0;
        modalOwner.ShowClubNotice(
            new ModalData
            {
                Title = new("Success"),
                Description = new("clubs.club_info_successfully_updated"),
                Image = ClubBadge.PictureOf(SelectedClubBadge),
            }
        );
        ToggleSaveButtonInteractivity();
    }

    /// <summary>
    /// ClubManager's events would otherwise keep calling a modal that is closed or destroyed.
    /// Removing a handler that was never added does nothing, so this can run at any point.
    /// </summary>
    void RemoveAllListeners()
    {
        ClubManager.ClubIconAndJoinTypeUpdateSuccessEvent -= ShowClubUpdateSuccess;
        ClubManager.ClubIconAndJoinTypeUpdateFailureEvent -= ShowClubUpdateFailedModal;
    }
}
