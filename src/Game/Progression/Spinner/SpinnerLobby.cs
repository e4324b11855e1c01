namespace Brindlex.Progression;

/// <summary>The daily spinner's share of the lobby.</summary>
public sealed class SpinnerLobby : LobbyFeature
{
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
        )
            LobbyPopUps.Queue(ActionType.ShowSpinnerPopup);
    }

    public void ShowSpinnerModal()
    {
        var level = SpinnerStore.MinLevelToUnlock;
        if (User.Level < level)
        {
            Modals.ShowInformationModal(new() { Description = new("lobby.not_at_daily_bonus_level", $"{level}") });
            return;
        }
        var data = new SpinnerModalData(Modals.ShowSpinnerTokenPurchaseModal, Modals.BeginPurchaseFlow, User.Level);
        Modals.Show<SpinnerModal>((modal, close) => modal.Initialize(data, close(FocusOnJourney), close()));
    }

    void FocusOnJourney() => Lobby.FocusOnStage(User.HighestUnlockedStage.Reference, animate: true);
}
