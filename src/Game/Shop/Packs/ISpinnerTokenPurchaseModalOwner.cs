/*
 * Lets the holder of the token pack modal be asked to open it with given data and to close it.
 */
namespace Brindlex.Shop;

public interface ISpinnerTokenPurchaseModalOwner
{
    void ShowSpinnerTokenPurchaseModal(SpinnerTokenPurchaseModalData data);
    void CloseSpinnerTokenPurchaseModal();
}
