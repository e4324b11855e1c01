/*
 * Tells how much height to keep free, from the screen's proportions and the machine type, unless a
 * debug setting decides first. Those settings share one State taken from Lifetime.Run.
 * GetSafeAreaHeight goes by a fixed order: the override, the forced bottom strip, top and bottom
 * strips, then the listed tablets.
 */
namespace Brindlex.Ui;

/// <summary>The strips at a screen's top and bottom that controls keep out of, told by its proportions and its model.</summary>
public static class SafeAreaHelper
{
    /// <summary>
    /// Width over height, so a smaller number is a taller screen: 9 / 19.5 = .46 lies below 9 / 17
    /// = .53, but 9 / 16 = .56 does not.
    /// </summary>
    public const float EXTRA_TALL_ASPECT_THRESHOLD = 9f / 17,
        IPHONE_X_SAFE_AREA_HEIGHT = 58,
        IPAD_VIRTUAL_HOME_BUTTON_HEIGHT = 40;

    sealed class State
    {
        public bool ForceUseTopAndBottomSafeAreas { get; set; }
        public bool ForceUseOnlyBottomSafeArea { get; set; }
        public float? OverrideSafeAreaHeight { get; set; }
    }

    static readonly string[] TabletsWithVirtualHomeButton =
    [
        .. Enumerable.Range(1, 8).Select(model => $"iPad8,{model}"),
    ];

    static State Held => Lifetime.Run.Of<State>();

    public static bool ScreenIsExtraTall =>
        (float)World.View.PixelWidth / World.View.PixelHeight < EXTRA_TALL_ASPECT_THRESHOLD;

    public static bool DeviceIsiPadWithVirtualHomeButton =>
        TabletsWithVirtualHomeButton.Contains(Device.Native.DeviceMachineType);

    public static bool DeviceUsesTopAndBottomSafeAreas() => Held.ForceUseTopAndBottomSafeAreas || ScreenIsExtraTall;

    public static bool DeviceUsesOnlyBottomSafeArea() =>
        Held.ForceUseOnlyBottomSafeArea || DeviceIsiPadWithVirtualHomeButton;

    public static float GetSafeAreaHeight()
    {
        // An override of 0 counts as given and leaves no strip; null goes on to the checks below.
        if (Held.OverrideSafeAreaHeight is { } height)
            return height;
        // Tested before the proportions, so that it also wins on an extra tall screen.
        if (Held.ForceUseOnlyBottomSafeArea)
            return IPAD_VIRTUAL_HOME_BUTTON_HEIGHT;
        if (DeviceUsesTopAndBottomSafeAreas())
            return IPHONE_X_SAFE_AREA_HEIGHT;
        return DeviceIsiPadWithVirtualHomeButton ? IPAD_VIRTUAL_HOME_BUTTON_HEIGHT : 0;
    }

    public static void DebugToggleForceDeviceToUseOnlyBottomSafeArea()
    {
        // Each toggle clears the other setting, so the two are not forced together.
        Held.ForceUseTopAndBottomSafeAreas = false;
        Held.ForceUseOnlyBottomSafeArea = !Held.ForceUseOnlyBottomSafeArea;
    }

    public static void DebugToggleForceDeviceToUseTopAndBottomSafeAreas()
    {
        Held.ForceUseOnlyBottomSafeArea = false;
        Held.ForceUseTopAndBottomSafeAreas = !Held.ForceUseTopAndBottomSafeAreas;
    }

    /// <summary>
    /// Changes the height alone; the methods that tell which strips are used do not read it.
    /// </summary>
    public static void DebugSetOverrideSafeAreaHeight(float height) => Held.OverrideSafeAreaHeight = height;

    /// <summary>Kept for the tools that call it; it has nothing to tell.</summary>
    public static void DebugPrintDeviceProperties() { }
}
