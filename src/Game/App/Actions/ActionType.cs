/*
 * Tells the kinds of waiting action apart; DeferredAction pairs one with a priority and an untyped
 * Data, so the kind is the only clue in that record to what Data holds.
 */
namespace Brindlex.App;

/// <summary>The kinds of action that can wait for the lobby.</summary>
public enum ActionType
{
    /// <summary>
    /// Null stands first and so is zero, the kind that a default DeferredAction carries.
    /// </summary>
    Null, CheckLevelUp, CollectibleFirstCompleteSetAchievement, CollectibleFirstMergeAchievement, CollectibleFirstMergeableAchievement,
    CollectibleFirstUnlockAchievement, CollectibleGathererTiersUnlock, MoneyPotFirstClaim, StageFactModalIfApplicable, WinStreakModal,
    GoToPanel, ReviewPromptModal, ShowEventRoomModal, ShowOfferModal, ShowRefundModal, ShowTournamentModal, ShowFacebookPromptModal,
    ShowClubPromptModal, ShowWinStreakEventRoomModal, ShowSpinnerPopup, ShowJackpotModal, FocusOnStageIfVisible,
    ShowSubscriptionInvalidModal, ShowSubscriptionBenefitsModal, ShowLeaguePromptModal, CheckLeagueSeasonResult, ShowTurboZModal,
    ShowLeaderboardsModal, ShowRemoveAdsModal, ShowVipInviteModal, ShowShortDailyCalendarModal, ShowVipPeriodEndModal,
    ShowSweepstakesSignUpModal,
}
