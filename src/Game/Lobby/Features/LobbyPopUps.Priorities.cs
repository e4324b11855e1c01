namespace Brindlex.Lobby;

public sealed partial class LobbyPopUps
{
    /// <summary>The most urgent first. Of two with the same number only the one queued first is kept.</summary>
    public static int PriorityOf(ActionType type, object? data = null) =>
        type switch
        {
            ActionType.CheckLevelUp => 26,
            ActionType.ShowRefundModal => 25,
            ActionType.MoneyPotFirstClaim => 24,
            ActionType.CollectibleFirstCompleteSetAchievement => 23,
            ActionType.StageFactModalIfApplicable => 22,
            ActionType.ShowVipInviteModal => 21,
            ActionType.ShowVipPeriodEndModal => 20,
            ActionType.ShowSweepstakesSignUpModal => 19,
            ActionType.ShowJackpotModal => 18,
            ActionType.ShowShortDailyCalendarModal => 17,
            ActionType.ShowEventRoomModal => 16,
            ActionType.ShowTurboZModal => 16,
            ActionType.ShowWinStreakEventRoomModal => 16,
            ActionType.GoToPanel when data is LobbyPanelName.SocialChallenges => 15,
            ActionType.ShowTournamentModal => 14,
            ActionType.GoToPanel when data is LobbyPanelName.Clubs => 13,
            ActionType.GoToPanel => 12,
            ActionType.ShowFacebookPromptModal => 11,
            ActionType.ReviewPromptModal => 10,
            ActionType.CollectibleGathererTiersUnlock => 9,
            ActionType.ShowSubscriptionBenefitsModal => 8,
            ActionType.ShowRemoveAdsModal => 7,
            ActionType.ShowSpinnerPopup => 6,
            ActionType.ShowOfferModal => 5,
            ActionType.ShowLeaguePromptModal => 4,
            ActionType.FocusOnStageIfVisible => 3,
            ActionType.ShowLeaderboardsModal => 2,
            ActionType.CheckLeagueSeasonResult => 1,
            ActionType.ShowClubPromptModal => 0,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "It is no pop-up of the lobby."),
        };
}
