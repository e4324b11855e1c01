using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>Says that the free spin is ready, or what it still waits for: a match, or the time.</summary>
public sealed class DailySpinnerButton() : LobbyNotificationButton("wheel", GetTranslation("spinner.modal_free_spin"))
{
    protected override int UnlockLevel => SpinnerStore.MinLevelToUnlock;

    protected override void Activated() => Repeat(1, UpdateDisplay);

    protected override void UpdateDisplay()
    {
        if (Locked || SpinnerStore.DailySpinner is not { } spinner)
            return;
        SetNotificationExclamation(spinner.AllFreeSpinConditionsMet);
        Caption =
            !spinner.FreeSpinTimeConditionMet ? TextFormatter.DurationHHMMSS(spinner.TimeToNextFreeSpin)
            : !spinner.FreeSpinGameConditionMet ? GetTranslation("spinner.modal_free_spin_available")
            : GetTranslation("spinner.modal_free_spin");
    }
}
