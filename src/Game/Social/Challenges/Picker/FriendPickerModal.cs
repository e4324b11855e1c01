/*
 * Runs the friend picker from loading to sending. Initialize stores the input, OnOpen binds the
 * buttons, and FillLists fetches first the friends' ids and then their activities before
 * ShowFriends builds the cells. If the challenge lists are not there at opening, the loading
 * status stays until UpdateChallengedIds brings them or OnLoadChallengeIdsFail reports a failure.
 * A tap on a cell goes through Select, and the button goes through Send to a friend or to a search
 * for a stranger. RemoveListeners ends whatever is still pending, and it runs before each fill, on
 * closing and on destruction.
 */
namespace Brindlex.Social;

/// <summary>Picks one friend, or a stranger, and hands the choice to whoever opened it. It does not close by itself.</summary>
public sealed partial class FriendPickerModal : Modal
{
    public sealed record Actions
    {
        /// <summary>Takes the ids, and whether one of them was recommended.</summary>
        public required Action<List<string>, bool> OnChallenge { get; init; }
        /// <summary>
        /// Required although it may be null, so the caller has to say outright that nobody is to be
        /// told of the closing.
        /// </summary>
        public required Action? OnClose { get; init; }
        public required Action ShowFindingOpponentModal { get; init; }
        public required Action HideFindingOpponentModal { get; init; }
        public required Action ShowFindingOpponentFailedModal { get; init; }
        public required Action ShowOfflineModal { get; init; }
    }

    /// <summary>
    /// Registering and unregistering must use the same key, or the timeout would still fire after
    /// an answer.
    /// </summary>
    const string FriendPickerStrangerQueryTimeoutIdentifier = "FriendPickerStrangerQuery";

    readonly Sheet sheet;
    readonly StageArt set;
    readonly ArtView eventRibbon;
    readonly CollectionEventBadge collectionBadge;
    readonly Node defaultRibbon,
        recommendedSection,
        recommendedCells,
        friendsSection,
        friendCells;
    readonly ScrollArea friendsArea;
    readonly ListStatus loadFriendsStatus;
    readonly InviteFriendsSegment inviteSegment;
    readonly ZButton challengeFriendsButton;
    /// <summary>
    /// The stranger's cell comes first, followed by the usable cells of both lists. Friends with a
    /// pending challenge are left out, so Select can never mark them.
    /// </summary>
    readonly List<ChallengeFriendProfile> selectableCells = [];
    FriendPickerModalData data;
    Actions actions = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// Kept after the fill because Challenge reports whether the chosen id was among them.
    /// </summary>
    List<string> recommendedFriends = [];
    Action? onClose,
        removeFindingRandomOpponentListeners,
        removeFriendActivitiesListeners;

    /// <summary>Counts the fills and closings, so that the answer to an older fill is known.</summary>
    int fill;

    public List<string> FriendFbIds { get; private set; } = [];

    /// <summary>
    /// Must run before OnOpen, which reads data and binds closeAction.
    /// </summary>
    public void Initialize(FriendPickerModalData data, User user, Actions actions, IModalCloseAction closeAction)
    {
        this.data = data;
        this.actions = actions;
        this.closeAction = closeAction;
        onClose = actions.OnClose;

        var collectionEvent = JourneyCollectionStore.CurrentInstantRewardEvent(user.Level);
        var collection = collectionEvent?.JourneyCollection is { GrantsPointsInSocialMode: true } granting
            ? granting
            : null;
        eventRibbon.Template = collection?.FriendPickerModalRibbon();
        // The default ribbon also steps in when a granting collection exists but has no ribbon of
        // its own.
        defaultRibbon.Active = eventRibbon.Template == null;
        collectionBadge.ToggleVisibility(collection != null);
        collectionBadge.Refresh(collection == null ? null : collectionEvent.Icon());
        set.Scenery = data.Stage.Scenery();
        inviteSegment.Initialize(
            FriendTracker.FriendsJoinedSincePlayerJoinedCount,
            "challenge_friend_select_invite_friends_button",
            FacebookHelper.InviteLocation.ChallengeMenu
        );
    }

    public override void OnOpen()
    {
        Bind(challengeFriendsButton, Send);
        Bind(sheet.Close, closeAction);
        Clear();
        // Both lists must be present. If either is null, the modal stays in its loading state.
        if (data is { ChallengedFacebookFriends: { } challenged, FriendIdsToRematch: { } rematch })
            FillLists(challenged, rematch);
    }

    /// <summary>
    /// Starts a whole new fill, which drops the present selection. While the modal is not active
    /// the lists are ignored, and they are not stored in data either.
    /// </summary>
    public void UpdateChallengedIds(List<string> challengedIds, List<string> friendIdsToRematch)
    {
        if (ActiveInScene)
            FillLists(challengedIds, friendIdsToRematch);
    }

    public void OnLoadChallengeIdsFail() =>
        loadFriendsStatus.ShowFailed(TranslationStore.GetTranslation("friend_picker_modal.failure"));

    /// <summary>
    /// Tells the caller of the closing. Destroyed only removes the listeners and leaves onClose
    /// alone.
    /// </summary>
    public override void OnClose()
    {
        RemoveListeners();
        ActionExtensions.InvokeOnce(ref onClose);
    }

    protected override void Destroyed() => RemoveListeners();

    /// <summary>
    /// The list of selectable cells is emptied along with the nodes, because Select would otherwise
    /// go on toggling destroyed cells. The button is locked until a new choice is made.
    /// </summary>
    void Clear()
    {
        RemoveListeners();
        selectableCells.Clear();
        friendCells.DestroyChildren();
        recommendedCells.DestroyChildren();
        ShowSections(recommended: false, friends: false);
        loadFriendsStatus.ShowLoading();
        challengeFriendsButton.Usable = false;
    }

    void FillLists(List<string> challenged, List<string> rematch)
    {
        Clear();
        // Read after Clear, which raises the count. If Clear takes fill from 3 to 4, this fill is
        // 4. A later fill or a closing makes it 5, and the answer that still carries 4 is ignored.
        var thisFill = fill;
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(LoadActivities, _ => Fail(), Fail);

        void LoadActivities(List<string> ids)
        {
            if (fill != thisFill)
                return;
            FriendFbIds = ids;
            // The listeners are added before the load starts, so that its answer cannot be missed.
            // Intersect narrows the challenged ids to those that are friends, since the list can
            // also hold strangers' ids.
            removeFriendActivitiesListeners = ChallengeStore.FriendsActivityLoadOperator.AddSingleUseListenerPair(
                stats => ShowFriends(stats, [.. challenged.Intersect(ids)], rematch),
                Fail
            );
            ChallengeStore.LoadFriendActivities(ids);
        }

        void Fail()
        {
            if (fill == thisFill)
                OnLoadChallengeIdsFail();
        }
    }

    void ShowFriends(ChallengesFriendsStats stats, List<string> challenged, List<string> rematch)
    {
        recommendedFriends = new RecommendedFriendsLogic(
            new(stats.ActivityRecord ?? []),
            challenged
        ).EvaluateRecommendedFriends();
        loadFriendsStatus.Hide();
        BrindlexLogger.ChallengeSelectFriendsScreenEnter(FriendFbIds.Count);

        var stranger = friendCells.Add(new ChallengeFriendProfile(80));
        stranger.InitializeForStranger(selected => Select(null, selected));
        selectableCells.Add(stranger);
        // Friends who can still be challenged come first. With friends A, B, C and B challenged,
        // the order is A, C, B.
        foreach (var id in FriendFbIds.Except(challenged).Concat(challenged))
            AddCell(friendCells, id, 80);
        foreach (var id in recommendedFriends)
            AddCell(recommendedCells, id, 92);
        // One recommendation is enough to show the section, but only for a player with at least
        // NUM_OF_RECOMMENDED_FRIENDS friends.
        ShowSections(
            recommendedFriends.Count > 0 && FriendFbIds.Count >= RecommendedFriendsLogic.NUM_OF_RECOMMENDED_FRIENDS,
            friends: true
        );
        // A preselected friend who is already challenged has no selectable cell, so nothing is
        // marked and the button stays locked.
        if (data.PreSelectedFriendID is { } friend)
            Select(friend, selected: true);
        // Reached with a locked button only when no preselection took hold. The cursor then starts
        // on a recommended cell or, if there is none, on the stranger.
        if (!challengeFriendsButton.Usable)
            Input.Cursor.Chosen = selectableCells.Find(cell => cell.IsWithin(recommendedSection)) ?? stranger;

        void AddCell(Node list, string id, float pictureSize)
        {
            var cell = list.Add(new ChallengeFriendProfile(pictureSize));
            cell.Initialize(
                id,
                selected => Select(id, selected),
                selectable: !challenged.Contains(id),
                rematchable: rematch.Contains(id)
            );
            if (cell.Usable)
                selectableCells.Add(cell);
        }
    }

    /// <summary>A recommended friend has two cells, and the stranger's has no id.</summary>
    void Select(string? id, bool selected)
    {
        // Going through all the cells clears the former choice and marks both cells of a
        // recommended friend. A null id matches the stranger's cell, and selected as false clears
        // everything.
        foreach (var cell in selectableCells)
            cell.ToggleSelection(selected && cell.FacebookID == id);
        challengeFriendsButton.Usable = selectableCells.Exists(cell => cell.IsSelected);
        if (!challengeFriendsButton.Usable)
            return;
        challengeFriendsButton.Gleam();
        // From the friend the keys go on to the button.
        Input.Cursor.Chosen = null;
    }

    /// <summary>
    /// The button is usable only while a cell is selected, so a selected cell without an id means
    /// the stranger.
    /// </summary>
    void Send()
    {
        if (!Vesker.IsOnline)
            actions.ShowOfflineModal();
        else if (selectableCells.Find(cell => cell.IsSelected)?.FacebookID is { } friend)
            Challenge(friend, random: false);
        else
            SearchForStranger();
    }

    /// <summary>
    /// The search ends by an answer, a failure or the timeout, whichever comes first. The listeners
    /// and the timeout are set up before the request goes out, and each ending must stop the
    /// timeout.
    /// </summary>
    void SearchForStranger()
    {
        removeFindingRandomOpponentListeners = ChallengeStore.ChallengeStrangerLoadOperator.AddSingleUseListenerPair(
            Found,
            Failed
        );
        TimeoutHelper.Instance.RegisterTimeout(
            FriendPickerStrangerQueryTimeoutIdentifier,
            TimeoutHelper.TIMEOUT_FRIEND_PICKER_STRANGER_QUERY,
            Failed
        );
        ChallengeStore.FindAndSendRandomChallenge();
        actions.ShowFindingOpponentModal();

        void Found(ChallengesRandomOpponent stranger)
        {
            TimeoutHelper.Instance.UnregisterTimeout(FriendPickerStrangerQueryTimeoutIdentifier);
            // An answer without an id counts as a failure, since there is nobody to challenge.
            if (stranger.FacebookId is { Length: > 0 } id)
                Challenge(id, random: true);
            else
                Failed();
        }

        void Failed()
        {
            RemoveListeners();
            actions.ShowFindingOpponentFailedModal();
        }
    }

    // The waiting box goes first: the caller may open one of its own.
    void Challenge(string id, bool random)
    {
        actions.HideFindingOpponentModal();
        // The flag goes by the id and not by the tapped cell: a recommended friend picked from the
        // full list still counts as recommended.
        actions.OnChallenge([id], recommendedFriends.Contains(id));
        BrindlexLogger.ChallengeSendButtonClick(1, random);
    }

    /// <summary>
    /// No remover is kept for the fetch of the friends' ids, so raising the count is what makes its
    /// late answer void.
    /// </summary>
    void RemoveListeners()
    {
        fill++;
        ActionExtensions.InvokeOnce(ref removeFindingRandomOpponentListeners);
        TimeoutHelper.Instance.UnregisterTimeout(FriendPickerStrangerQueryTimeoutIdentifier);
        ActionExtensions.InvokeOnce(ref removeFriendActivitiesListeners);
    }
}
