/*
 * Groups static functions on the jackpot amount and keeps no state; each throws
 * NotImplementedException, so a caller gets no amount back and ResetJackpotAmount changes nothing.
 */
namespace Brindlex.Progression;

public static class JackpotAmountCalculator
{
    public static float GetJackpotBaseAmount() => throw new NotImplementedException();
    public static float GetJackpotIncreaseAmount() => throw new NotImplementedException();
    public static float GetJackpotMaxAmount() => throw new NotImplementedException();
    public static long GetJackpotCurrentAmount(long husCost, int totalCumulatedTime) => throw new NotImplementedException();
    public static bool MaxAmountExceeded(long currentAmount, long husCost) => throw new NotImplementedException();
    public static void ResetJackpotAmount() => throw new NotImplementedException();
}
