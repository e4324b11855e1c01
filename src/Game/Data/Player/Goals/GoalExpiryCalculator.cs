namespace Brindlex.Data;

/// <summary>Goal sets roll over at an hour of universal time.</summary>
public static class GoalExpiryCalculator
{
    static int RollOverHour => SettingStore.GetInt("goals.roll_over_hour");

    public static DateTime NextDailyIntervalExpiration(DateTime from) => from.Next(RollOverHour);

    public static DateTime NextWeeklyIntervalExpiration(DateTime from) =>
        from.Next((DayOfWeek)SettingStore.GetInt("goals.roll_over_day"), RollOverHour);
}
