namespace Brindlex.Analytics;

/// <summary>The platform's hooks for tracking permission and conversion values. A desktop has neither.</summary>
public static class SKAdNetwork
{
    public const int NOT_SUPPORTED_TRACKING_STATUS = 4;
    public const int COARSE_CONV_VALUE_LOW = 0;
    public const int COARSE_CONV_VALUE_MEDIUM = 1;
    public const int COARSE_CONV_VALUE_HIGH = 2;

    public static int TrackingAuthorizationStatus => NOT_SUPPORTED_TRACKING_STATUS;

    public static void UpdateConversionValue(int newConversionValue, int coarseValue) =>
        Log.Debug($"[SKAN] Updating conversion value to {newConversionValue} with coarse value {coarseValue}");
}
