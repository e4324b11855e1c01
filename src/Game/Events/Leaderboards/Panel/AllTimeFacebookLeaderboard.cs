/*
 * Switches between the friends' list with its invitation row and a podium with a sign-in overlay,
 * by whether Facebook is fully authorized. OnAuthUpdate makes the switch and is reached from
 * Initialize, Show, a credential update and CheckForAuthorization. The field authed holds the
 * answer found at the last switch. Initialize has to run before the page is shown, since it gives
 * the overlay its texts and actions.
 */
namespace Brindlex.Events;

/// <summary>The all-time board among friends, or the invitation to sign in and have some.</summary>
public sealed class AllTimeFacebookLeaderboard : PlayerEntriesTab
{
    const string INVITE_BUTTON_LOG_EVENT_NAME = "leaderboard_invite_friend_button";

    readonly Node topSegment;
    readonly InviteFriendsSegment inviteFriends;
    readonly Node podium;
    readonly AuthRequiredOverlay authOverlay;
    bool authed;

    public AllTimeFacebookLeaderboard()
        : base(listTop: 120)
    {
        // Type and the tab's name key are read from the store, so it is set before the page can be
        // put in a tab.
        Store = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME_FACEBOOK);
        Children =
        [
            topSegment = new Node
            {
                Children =
                [
                    inviteFriends = new InviteFriendsSegment { Place = Across(0, 88, 20) },
                    new ColumnHeadings { Place = Across(98, 22) },
                ],
            },
            podium = new FriendsPodium { Place = Across(0, 560) },
            authOverlay = new AuthRequiredOverlay { Place = AcrossBottom(0, 520) },
        ];
    }

    /// <summary>
    /// Marks the tab until authorization has been seen; authed starts false, so the mark is there
    /// before the first check too.
    /// </summary>
    public override bool HasNotification => !authed;

    public static bool Authorized() => FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized;

    public void Initialize(AuthenticationModalActions authModalActions, Action<string> transitionToScene)
    {
        authOverlay.Initialize(
            SocialPlatform.Facebook,
            new("leaderboards.auth_required.title"),
            new("leaderboards.auth_required.body"),
            authModalActions,
            transitionToScene,
            OnAuthUpdate,
            showFadeOverlay: false
        );
        OnAuthUpdate();
    }

    public override void Show()
    {
        Active = true;
        OnAuthUpdate();
    }

    public override void Hide() => Active = false;

    public void CheckForAuthorization()
    {
        // Acts on a change alone, as OnAuthUpdate would otherwise show the list or the overlay
        // again.
        if (authed != Authorized())
            OnAuthUpdate();
    }

    protected override void Created() => AuthenticationStore.OnCredentialUpdate += OnAuthUpdate;

    protected override void Destroyed() => AuthenticationStore.OnCredentialUpdate -= OnAuthUpdate;

    void OnAuthUpdate()
    {
        authed = Authorized();
        topSegment.Active = authed;
        Entries.Active = authed;
        podium.Active = !authed;
        if (!authed)
        {
            authOverlay.Show();
            authOverlay.AddActionToAuthButton(BrindlexLogger.FbLoginButtonClickLeaderboards);
            // Leaves before the list is shown, so Entries.Show is reached with authorization
            // alone.
            return;
        }

        authOverlay.Hide();
        inviteFriends.Initialize(
            FriendTracker.FriendsJoinedSincePlayerJoinedCount,
            INVITE_BUTTON_LOG_EVENT_NAME,
            FacebookHelper.InviteLocation.LeaderBoard
        );
        Entries.Show(Store, Type, active: true);
    }
}
