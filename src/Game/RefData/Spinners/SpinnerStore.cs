/*
 * Gives two wheels by fixed reference, and the daily spinner's unlock level from the settings.
 */
namespace Brindlex.RefData;

public abstract class SpinnerStore : ReferenceStore<Spinner>
{
    public static Spinner? DailySpinner => Get("daily_2018");
    public static Spinner? PremiumSpinner => Get("premium_daily_2018");
    public static int MinLevelToUnlock => SettingStore.GetInt("daily_spinner.min_level");
}
