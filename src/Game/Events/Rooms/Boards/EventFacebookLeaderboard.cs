/*
 * Puts either a friends' board or a sign-in prompt behind one tab, depending on the player's
 * authorization. Initialize hands the inner board its store and must come before Show, which
 * activates the tab, picks one of the two and then reports the click. While the tab is active, a
 * credential update makes the same choice again, so the prompt gives way to the board without a
 * new click.
 */
namespace Brindlex.Events;

/// <summary>A room's board among friends; for a player who is not signed in to the social network, the offer to.</summary>
public sealed class EventFacebookLeaderboard : Node, ITabContent
{
    readonly EventLeaderboard eventLeaderboard;
    readonly Node facebookAuthContainer;
    readonly FacebookSignInButton facebookSignInButton;
    AuthenticationModalActions authModalActions = null!;
    Action tabClick = null!;

    public EventFacebookLeaderboard()
    {
        Active = false;
        Children =
        [
            eventLeaderboard = new EventLeaderboard("event_room.tab.facebook", global: false),
            facebookAuthContainer = new Box
            {
                Skin = Kit.Panel,
                Place = Centre(540, 280, y: -16),
                Children =
                [
                    new Token("handshake") { Place = TopCentre(-40, 104, 104) },
                    new ZText(TranslationStore.GetTranslation("event_room.friends_prompt"))
                    {
                        Place = Across(78, 76, 36),
                    },
                    facebookSignInButton = new FacebookSignInButton { Place = AcrossBottom(28, 80, 40) },
                ],
            },
        ];
    }

    Translateable ITabContent.Name => ((ITabContent)eventLeaderboard).Name;
    /// <summary>
    /// Comes from the inner board's store, so it can be read only after Initialize.
    /// </summary>
    public string Type => eventLeaderboard.Type;
    public ScrollArea ScrollRect => eventLeaderboard.ScrollRect;

    public void Initialize(Event activeEvent, Stage stage, Action tabClick, AuthenticationModalActions authModalActions)
    {
        this.tabClick = tabClick;
        this.authModalActions = authModalActions;
        var store = LeaderboardStoreHelper.StageHelper(
            LeaderboardType.STAGE_CUMULATIVE_EARNED + LeaderboardType.FACEBOOK_SUFFIX,
            stage
        );
        // The inner board gets an empty click action because its Show runs on each switch to the
        // board, credential updates included. With the real action, opening the tab would report
        // two clicks, and a later sign-in one more.
        eventLeaderboard.Initialize(store, activeEvent, () => { });
    }

    public void Show()
    {
        Active = true;
        UpdateDisplayForAuthStatus();
        tabClick();
    }

    public void Hide() => Active = false;

    /// <summary>
    /// The event is static and would keep a hidden board alive and updating, so each subscription
    /// here is paired with the removal in Deactivated.
    /// </summary>
    protected override void Activated() => AuthenticationStore.OnCredentialUpdate += UpdateDisplayForAuthStatus;

    protected override void Deactivated() => AuthenticationStore.OnCredentialUpdate -= UpdateDisplayForAuthStatus;

    void UpdateDisplayForAuthStatus()
    {
        // Any status short of full authorization brings up the prompt, so a player who has signed
        // in but not yet authorized sees it too.
        facebookAuthContainer.Active = FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized;
        if (!facebookAuthContainer.Active)
        {
            eventLeaderboard.Show();
            return;
        }
        eventLeaderboard.Hide();
        facebookSignInButton.SetRewardStateForIncentivizedConnect();
        FacebookHelper.SetUpSignInOrAuthorizeButton(
            facebookSignInButton.Button,
            authModalActions,
            Vesker.TransitionToScene,
            UpdateDisplayForAuthStatus,
            () => facebookSignInButton.SetText("leaderboards.authorize"),
            () => facebookSignInButton.SetText("splash.connect")
        );
    }
}
