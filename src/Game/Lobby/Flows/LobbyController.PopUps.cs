/*
 * Ties action types to the methods that show their pop-ups, and runs the checks that decide which
 * are due on entry. HandlePopUps registers the handlers with PopUps; the checks in
 * QueueEntryPopUps queue or ask for an action type and leave the showing to those handlers. The
 * type parameter on Handle is the kind of argument an entry carries, such as the refund reason.
 */
namespace Brindlex.Lobby;

// The pop-ups that belong to no feature.
public sealed partial class LobbyController
{
    public void ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger reason, Action? onComplete = null) =>
        Modals.ShowReviewPromptModal(reason, () => World.OpenLink(AppStore.ReviewLobbyUrl), onComplete);

    void HandlePopUps()
    {
        PopUps.Handle<object>(ActionType.GoToPanel, GoToPanel);
        PopUps.Handle(ActionType.CollectibleFirstCompleteSetAchievement, TriggerCollectibleFirstCompleteSetAchievement);
        PopUps.Handle(ActionType.CollectibleGathererTiersUnlock, UnlockAchievementsForGatheredTiers);
        PopUps.Handle(ActionType.MoneyPotFirstClaim, TriggerMoneyPotFirstClaim);
        PopUps.Handle(ActionType.StageFactModalIfApplicable, TriggerStageFactModalIfApplicable);
        PopUps.Handle(
            ActionType.ReviewPromptModal,
            () => ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.LevelUnlock)
        );
        PopUps.Handle<string>(ActionType.ShowRefundModal, ShowRefundModal);
        PopUps.Handle<Stage>(ActionType.FocusOnStageIfVisible, FocusOnStageIfVisible);
    }

    /// <summary>
    /// The crash refund is listed first, then the guided moments, then the collectibles.
    /// </summary>
    void QueueEntryPopUps() =>
        Guarded.Run(
            QueueCrashRestorationIfApplicable,
            QueueMoneyPotFirstClaim,
            QueueStageFactModalIfApplicable,
            QueueCollectibleFirstCompleteSetAchievement,
            QueueCollectibleGathererTiersUnlock
        );

    void QueueCrashRestorationIfApplicable()
    {
        // A null reason means there is nothing to tell. Otherwise the top bar is refreshed before
        // the refund is queued.
        if (CrashManager.CheckOnLobbyLoad() is not { } reason)
            return;
        TopBarPro.UpdateContents();
        Allowance.Count();
        LobbyPopUps.Queue(ActionType.ShowRefundModal, reason);
    }

    void ShowRefundModal(string reason)
    {
        BrindlexLogger.CrashPopupShown();
        // The reason becomes the last part of the translation key, so a new reason needs its own
        // text.
        Modals.ShowInformationModal(
            new ModalData { Title = new("refund.title"), Description = new("refund.description." + reason) }
        );
    }

    /// <param name="panel">A <see cref="LobbyPanelName"/>, or its name.</param>
    void GoToPanel(object panel)
    {
        // A boxed enum value is used directly; a string is parsed, matching case, and an unknown
        // name throws.
        SelectPanelByName(panel as LobbyPanelName? ?? Enum.Parse<LobbyPanelName>((string)panel));
        // Back from a challenge the player wants its outcome, not the rest of the pop-ups.
        PopUps.WaitWhile(() => panels.CurrentPanel?.PanelName == LobbyPanelName.SocialChallenges);
    }

    void FocusOnStageIfVisible(Stage stage)
    {
        // Limited-time stages go by their unlock, others by Visible; if the test fails, the player
        // stays put.
        if (stage.IsLimitedTimeStage ? stage.IsUnlocked(User) : stage.Visible)
            FocusOnStage(stage.Reference, animate: false);
    }
}
