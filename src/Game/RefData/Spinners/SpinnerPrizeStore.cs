/*
 * Finds a wheel's prizes by comparing the spinner reference that each carries.
 */
namespace Brindlex.RefData;

public abstract class SpinnerPrizeStore : ReferenceStore<SpinnerPrize>
{
    public static List<SpinnerPrize> GetAllForSpinner(string spinnerReference) =>
        All(prize => prize.SpinnerReference == spinnerReference);
}
