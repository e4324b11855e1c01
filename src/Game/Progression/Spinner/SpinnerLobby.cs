namespace Brindlex.Progression;

/// <summary>The daily spinner's share of the lobby.</summary>
public sealed class SpinnerLobby : LobbyFeature
{
    const string ShownKey = "spinner_modal_shown";

    public override void Enter() => PopUps.Handle(ActionType.ShowSpinnerPopup, ShowSpinnerModal);

    public override void SetUp() =>
        Home.InitializeDailySpinnerButton(
            ShowSpinnerModal,
            level => Lobby.ShowFeatureLockedModal(UnlockableFeature.DailySpinner, level)
        );

    public override void QueueEntryPopUps()
    {
        // The spinner also sells tokens, so a beginner is left to find it by its button.
        if (
            Feature.Enabled(Feature.DailySpinnerPopup)
            && User.DailyBonusUnlocked
            && User.Level >= SettingStore.GetInt("daily_spinner.popup_min_level")
            && SpinnerStore.DailySpinner is { AllFreeSpinConditionsMet: true }
            && !(SettingStore.GetBool("daily_spinner.popup_once_a_session") && SessionStore.GetBool(ShownKey, false))
        )
            Allowance.Ask(ActionType.ShowSpinnerPopup);
    }

    public void ShowSpinnerModal()
    {
        var level = SpinnerStore.MinLevelToUnlock;
        if (User.Level < level)
        {
            Modals.ShowInformationModal(new() { Description = new("lobby.not_at_daily_bonus_level", $"{level}") });
            return;
        }
        // Who leaves a free spin for later is reminded by the button's badge alone.
        SessionStore.Set(ShownKey, SpinnerStore.DailySpinner is { AllFreeSpinConditionsMet: true });
        var data = new SpinnerModalData(Modals.ShowSpinnerTokenPurchaseModal, Modals.BeginPurchaseFlow, User.Level);
        Modals.Show<SpinnerModal>((modal, close) => modal.Initialize(data, close(FocusOnJourney), close()));
    }

    void FocusOnJourney() => Lobby.FocusOnStage(User.HighestUnlockedStage.Reference, animate: true);
}
