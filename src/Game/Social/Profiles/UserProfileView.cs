/*
 * Fills the card from a UserProfileData and switches its lower part between subject statistics and
 * club actions. Refresh does the whole card, and RefreshAestheticRewards only the avatar and the
 * decoration button. The routes and the decoration action should be set before Refresh, which uses
 * them. Crowns and winnings come through fetchers, which are cleaned up when new data arrives or
 * the card is deactivated.
 */
namespace Brindlex.Social;

/// <summary>The profile card, 600 wide: who a player is, what they have done, their club, and how well they know each subject.</summary>
public sealed partial class UserProfileView : Node
{
    readonly AvatarWithScoreboard avatarWithScoreboard;
    readonly LevelBadge level;
    readonly ZText totalGamesWon,
        longestWinStreak,
        lifeTimeZdEarned,
        challengeCrownsText;
    readonly ClubProfileDisplay clubInfoDisplay;
    readonly ProfileSection subjectStatsHolder;
    readonly Node subjectStats,
        clubActionsHolder;
    readonly ZButton playerDecorationButton,
        exitClubsViewButton,
        promoteToColeaderButton,
        demoteButton,
        promoteToLeaderButton,
        removeMemberManageButton;
    /// <summary>
    /// The data of the last Refresh, kept so that StopFetching can reach its fetchers.
    /// </summary>
    UserProfileData? data;
    Action<bool>? onExitClubControlsAction;
    Action<LobbyPanelName> switchToView = _ => { };
    Action<int> showClubById = _ => { };

    public void Refresh(UserProfileData data)
    {
        RefreshAestheticRewards(data);
        // Has to come before the new data is stored, since afterwards the previous fetchers could
        // no longer be reached.
        StopFetching();
        this.data = data;
        level.Level = data.Level;
        totalGamesWon.Text = TextFormatter.Commas(data.NumberOfGamesCompleted);
        longestWinStreak.Text = $"{data.LongestWinStreak}";
        clubInfoDisplay.Initialize(data, showClubById, switchToView);
        // Brings a reused card back to its statistics, and also calls the exit callback if one is
        // set.
        ToggleClubActions(false);

        subjectStats.DestroyChildren();
        foreach (var (subject, rate) in data.CorrectRate)
            subjectStats.Add(new SubjectDial(subject, rate));

        Fetch(data.NumberOfCrownsFetcher, challengeCrownsText, crowns => TextFormatter.Commas(crowns));
        Fetch(data.LifeTimeZdEarnedFetcher, lifeTimeZdEarned, amount => TextFormatter.Cash(amount));
        LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME).LoadLeaderboard();
    }

    public void RefreshAestheticRewards(UserProfileData data)
    {
        var worn = data.Decorations;
        var card = AvatarWithScoreboardData.GetCompletelyCustomForLobby(
            data.Name,
            data.Level,
            new PlayerIdentifier(data.UserID, data.FacebookID),
            data.IsLocalPlayer,
            data.PointsBestScore,
            data.SoftCurrencyBestScore,
            worn?.EquippedBoard,
            worn?.EquippedTitle,
            worn?.EquippedFrame,
            worn?.LeagueBadge is { Length: > 0 } tier ? LeagueHelper.GetBadgeForTier(tier) : null
        );
        // The local player's picture is taken from the current user instead of from the assembled
        // card.
        if (data.IsLocalPlayer)
            card = card with { AvatarInfo = card.AvatarInfo with { AvatarSprite = Vesker.User.Avatar } };
        avatarWithScoreboard.Initialize(card);
        // An action set after this line does not reveal the button until the next refresh.
        playerDecorationButton.Active = data.IsLocalPlayer && playerDecorationButton.HasAction();
    }

    /// <summary>
    /// Without the ribbon the grid needs less room above it, so its offset goes from -12 to -4.
    /// </summary>
    public void HideStatisticsRibbon()
    {
        subjectStatsHolder.Ribbon.Active = false;
        subjectStats.Place = Centre(576, 384, y: -4);
    }

    public void SetPlayerDecorationButtonAction(Action action) => playerDecorationButton.SetAction(action);

    /// <summary>
    /// Only stores the routes. They reach the club display at the next Refresh; until they are set,
    /// the defaults do nothing.
    /// </summary>
    public void SetClubRoute(Action<LobbyPanelName> switchToView, Action<int> showClubById)
    {
        this.switchToView = switchToView;
        this.showClubById = showClubById;
    }

    /// <summary>
    /// Prepares the buttons without showing them, which is left to ToggleClubActions(true). When
    /// canPromoteToColeader is true the co-leader button shows; otherwise the demote button takes
    /// its place and asks for the role Member.
    /// </summary>
    public void InitializeClubActions(
        Action<bool> onExitClubControlsAction,
        Action kickFromClubAction,
        Action<ClubMemberRole> setRoleAction,
        bool canPromoteToColeader
    )
    {
        this.onExitClubControlsAction = onExitClubControlsAction;
        promoteToColeaderButton.Active = canPromoteToColeader;
        demoteButton.Active = !canPromoteToColeader;
        promoteToColeaderButton.SetAction(setRoleAction, ClubMemberRole.Coleader);
        demoteButton.SetAction(setRoleAction, ClubMemberRole.Member);
        promoteToLeaderButton.SetAction(setRoleAction, ClubMemberRole.Leader);
        removeMemberManageButton.SetAction(kickFromClubAction);
        exitClubsViewButton.SetAction(() => ToggleClubActions(false));
    }

    public void ToggleClubActions(bool showClubActions)
    {
        clubActionsHolder.Active = showClubActions;
        subjectStatsHolder.Active = !showClubActions;
        // The callback gets the opposite of the parameter: true when the club actions close, false
        // when they open.
        onExitClubControlsAction?.Invoke(!showClubActions);
    }

    protected override void Deactivated() => StopFetching();

    void StopFetching()
    {
        data?.NumberOfCrownsFetcher.CleanUp();
        data?.LifeTimeZdEarnedFetcher.CleanUp();
    }

    /// <summary>
    /// Shows the loading text, then the formatted value, or the "na" text on failure. Words are set
    /// at size 23 and values at 32. The loading text must come before Fetch: a fetcher that answers
    /// during the call would otherwise have its value overwritten.
    /// </summary>
    static void Fetch<T>(IDataFetcher<T> fetcher, ZText label, Func<T, string> format)
    {
        Show(TranslationStore.GetTranslation("loading"), 23);
        fetcher.Fetch(value => Show(format(value), 32), () => Show(TranslationStore.GetTranslation("na"), 23));

        void Show(string text, float size)
        {
            label.Text = text;
            label.TextSize = size;
        }
    }
}
