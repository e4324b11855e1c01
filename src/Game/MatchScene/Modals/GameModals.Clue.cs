/*
 * Opens the power-up info modals and the question retry modal, each through Show, which supplies
 * the closing action that Initialize receives.
 */
namespace Brindlex.MatchScene;

// The modals of the reels and the clue.
public sealed partial class GameModals
{
    /// <summary>
    /// Created on first use and then kept, so Initialize has to set the content afresh on each
    /// showing.
    /// </summary>
    PowerUpInfoModal PowerUpInfo => field ??= new();
    PowerUpInfoModalCarousel PowerUpInfoCarousel => field ??= new();
    PowerUpSlotsInfoModal PowerUpSlotsInfo => field ??= new();
    QuestionRetryModal QuestionRetry => field ??= new();

    public void ShowPowerUpInfoModal(PowerUpType powerUpType, Action? onDismiss) =>
        Show(PowerUpInfo, close => PowerUpInfo.Initialize(powerUpType, onDismiss, close()));

    public void ShowPowerUpInfoModalCarousel(List<PowerUpType> powerUpTypes) =>
        Show(PowerUpInfoCarousel, close => PowerUpInfoCarousel.Initialize(powerUpTypes, close()));

    public void ShowPowerUpSlotsInfoModal() => Show(PowerUpSlotsInfo, close => PowerUpSlotsInfo.Initialize(close()));

    /// <summary>
    /// The retry modal also receives this host.
    /// </summary>
    public void ShowQuestionRetryModal(QuestionRetryModalData data) =>
        Show(QuestionRetry, close => QuestionRetry.Initialize(this, data, close()));
}
