/*
 * Collects the choices for a new club, checks name and price locally, and sends the request
 * through ClubManager. Initialize must run before OnOpen, which binds the actions and shows the
 * purse. AttemptClubCreation subscribes to the success and failure events of ClubStore, and either
 * handler unsubscribes both, so each attempt starts without listeners. Notices are shown by the
 * ClubCreationFlow, while this class decides when.
 */
namespace Brindlex.Clubs;

/// <summary>A new club's name, badge and join type. The server takes the price, by a command.</summary>
public sealed partial class ClubCreateModal : Modal
{
    const int MIN_CLUB_NAME_LENGTH = 1;

    readonly ClubSheet sheet;
    readonly TextField clubNameField;
    readonly Grid badges;
    readonly ClubJoinTypeControls joinTypeControls;
    readonly ZButton createClubButton;
    ClubCreationFlow flow = null!;
    IModalCloseAction closeAction = null!,
        createdAction = null!;

    /// <summary>
    /// Set by the badge toggles through RefreshSelectedClubBadge and read when the club is created.
    /// It is empty until a badge has been selected.
    /// </summary>
    public string SelectedClubBadge { get; private set; } = "";

    /// <summary>
    /// Made at first use and then kept, so that OnOpen and ImmediatelyOnClose work on the same
    /// lift.
    /// </summary>
    ClubPurseLift Purse => field ??= new(this);

    /// <param name="createdAction">Closes the modal once the club is there.</param>
    public void Initialize(ClubCreationFlow flow, IModalCloseAction closeAction, IModalCloseAction createdAction)
    {
        this.flow = flow;
        this.closeAction = closeAction;
        this.createdAction = createdAction;
        InitializeClubBadges();
        joinTypeControls.Initialize(null, ClubJoinType.Open);
        clubNameField.Limit = SettingStore.GetInt("clubs_maximum_name_length");
        createClubButton.Cost = ("gem", TextFormatter.Cash(ClubStore.ClubCreationCost));
    }

    public override void OnOpen()
    {
        Purse.Show(Item.HARD_CURRENCY);
        Bind(sheet.Close, closeAction);
        Bind(createClubButton, AttemptClubCreation);
        clubNameField.Focused = true;
    }

    /// <summary>
    /// Closing during a request gives up listening, so a late answer changes nothing here. The
    /// purse that OnOpen showed is put back.
    /// </summary>
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        RemoveAllListeners();
        Purse.PutBack();
    }

    protected override void Destroyed() => RemoveAllListeners();

    void InitializeClubBadges()
    {
        // Initialize may run again on the same modal, so the old badges go first. The new toggles
        // share one group.
        badges.DestroyChildren();
        var group = new ToggleGroup();
        foreach (
            var item in ClubItemStore.AllItemsByTypeAndLevel(
                ClubItem.TYPE_ICON,
                SettingStore.GetInt("clubs.initial_badge_unlocklevel")
            )
        )
            badges
                .Add(new ClubBadgeToggle(122, 122))
                .Initialize(() => RefreshSelectedClubBadge(item.Reference), item.Reference, group);
        // Preselects a badge, so a club can be founded without touching the grid. If the store has
        // none, nothing is selected and the former reference stays.
        badges.Find<ClubBadgeToggle>()?.Select();
    }

    void RefreshSelectedClubBadge(string badgeReference)
    {
        SelectedClubBadge = badgeReference;
        sheet.Badge.Show(badgeReference);
        // A badge set while the modal isn't in the scene, as a preselection can be, appears
        // without the pulse.
        if (ActiveInScene)
            sheet.Badge.Pulse();
    }

    void AttemptClubCreation()
    {
        clubNameField.Focused = false;
        var name = clubNameField.Text;
        // Both ends are allowed: with a limit of 20, names of 1 to 20 characters pass, while 0 and
        // 21 are refused without asking the server.
        if (name.Length < MIN_CLUB_NAME_LENGTH || name.Length > clubNameField.Limit)
        {
            ShowClubCreationFailedModal(new(ClubCreationResult.NameTooLongOrShort));
            return;
        }
        if (!Vesker.User.CanAffordHardCurrency(ClubStore.ClubCreationCost))
        {
            flow.ShowCurrencyWarnModal();
            return;
        }
        // Subscribed only after both checks, so a refused name or a short purse leaves no listener
        // behind, and before the request, so its answer can't be missed.
        ClubStore.ClubCreationSuccessEvent += AnimateHardCurrencyAndShowSuccess;
        ClubStore.ClubCreationFailureEvent += ShowClubCreationFailedModal;
        flow.ShowClubCreationProcessingModal();
        ClubManager.CreateClub(
            name,
            SelectedClubBadge,
            Item.HARD_CURRENCY,
            ClubStore.ClubCreationCost,
            joinTypeControls.SelectedJoinType
        );
    }

    void AnimateHardCurrencyAndShowSuccess()
    {
        // Takes the price off the shown balance: a cost of 100 is added as -100.
        TopBarPro.AddAndCommitHardCurrency(-ClubStore.ClubCreationCost, new() { ShowQuantityChange = true });
        RemoveAllListeners();
        // The name is used up, so the field is empty if this modal is opened again.
        clubNameField.Text = "";
        flow.ShowClubCreationSuccessModal();
        createdAction.Invoke();
    }

    /// <summary>
    /// Serves the local name check too. No listener is there yet in that case, and removing them
    /// does nothing.
    /// </summary>
    void ShowClubCreationFailedModal(ClubCreationResultData result)
    {
        RemoveAllListeners();
        flow.ShowClubCreationFailedModal(result);
    }

    void RemoveAllListeners()
    {
        ClubStore.ClubCreationSuccessEvent -= AnimateHardCurrencyAndShowSuccess;
        ClubStore.ClubCreationFailureEvent -= ShowClubCreationFailedModal;
    }
}
