/*
 * Compares the memory available to the runtime, shifted from bytes to megabytes (3,221,225,472 >>
 * 20 = 3072), with a threshold from the settings.
 */
namespace Brindlex.App;

public static class DeviceInfoHelper
{
    public const string MEMORY_THRESHOLD_SETTING_KEY = "low_memory_threshold_mb";

    /// <summary>In megabytes.</summary>
    public static int MemoryOnDevice => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static int MemoryThresholdForLowMemoryFlag => SettingStore.GetInt(MEMORY_THRESHOLD_SETTING_KEY);
    /// <summary>
    /// A device exactly at the threshold counts as low.
    /// </summary>
    public static bool IsLowMemoryDevice => MemoryThresholdForLowMemoryFlag >= MemoryOnDevice;
}
