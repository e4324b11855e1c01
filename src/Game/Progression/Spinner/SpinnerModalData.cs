/*
 * Carries the two purchase actions and the player's level to the spinner.
 */
namespace Brindlex.Progression;

public readonly record struct SpinnerModalData(
    Action<SpinnerTokenPurchaseModalData> ShowTokenPurchaseModal,
    Action<PurchaseFlowData> TokenPurchaseAction,
    int PlayerLevel
);
