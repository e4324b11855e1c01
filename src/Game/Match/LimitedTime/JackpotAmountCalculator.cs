/*
 * Turns three stored factors into the jackpot's amount and its cap. Base and cap are multiples of
 * a stage's cost, while the increase is an amount per second. A getter returns the stored factor
 * or draws and stores one, so even reading an amount can write. A reset only marks the factors as
 * not drawn, and the next read draws new ones.
 */
namespace Brindlex.Match;

/// <summary>The player's three random jackpot factors, drawn at their first use and kept until the jackpot restarts.</summary>
public static class JackpotAmountCalculator
{
    const int NotDrawn = -1;
    const string Base = "base",
        Increase = "increase",
        Maximum = "maximum";

    public static float GetJackpotBaseAmount() => Stored(Base) ?? Draw(Base, Bound(Base, "min"));

    public static float GetJackpotIncreaseAmount() => Stored(Increase) ?? Draw(Increase, Bound(Increase, "min"));

    /// <summary>
    /// The cap is drawn from the base factor upwards if that exceeds the set minimum: with a
    /// minimum of 3 and a base of 4 it starts at 4.
    /// </summary>
    public static float GetJackpotMaxAmount() =>
        Stored(Maximum) ?? Draw(Maximum, Math.Max(Bound(Maximum, "min"), GetJackpotBaseAmount()));

    /// <summary>
    /// With a base of 2, a cost of 1000, an increase of 0.5 and 60 seconds this is 2000 + 30 =
    /// 2030.
    /// </summary>
    public static long GetJackpotCurrentAmount(long husCost, int totalCumulatedTime) =>
        (GetJackpotBaseAmount() * husCost).RoundTo(1) + (GetJackpotIncreaseAmount() * totalCumulatedTime).RoundTo(1);

    public static bool MaxAmountExceeded(long currentAmount, long husCost) =>
        GetJackpotMaxAmount() * husCost < currentAmount;

    public static void ResetJackpotAmount()
    {
        foreach (var factor in (string[])[Base, Increase, Maximum])
            UserDataStore.Set(Key(factor), NotDrawn);
    }

    static string Key(string factor) => $"jackpot.{factor}_amount";

    static float Bound(string factor, string end) => SettingStore.GetFloat($"jackpot.jackpot_amount.{factor}_{end}");

    /// <summary>
    /// A factor that is absent or reset reads as -1 and gives null; 0 counts as drawn.
    /// </summary>
    static float? Stored(string factor) =>
        UserDataStore.GetFloat(Key(factor), NotDrawn) is >= 0 and var value ? value : null;

    static float Draw(string factor, float lowest)
    {
        // With a lowest of 2, a maximum of 4 and a random 0.25 this gives 2.5.
        var value = lowest + Tollver.Rand.NextSingle() * (Bound(factor, "max") - lowest);
        UserDataStore.Set(Key(factor), value);
        return value;
    }
}
