namespace Brindlex.Analytics;

/// <summary>What goes into every event about the machine. Asking the system takes longer than all else in logging one.</summary>
static class DeviceFacts
{
    const int KeptMilliseconds = 5000;

    sealed class State
    {
        public long NextReading { get; set; }
        public long UsedBytes { get; set; }
        public bool IsReachable { get; set; }
    }

    /// <summary>The collector knows no desktop systems: this game reports as its one platform, on a desktop.</summary>
    public const PlatformName Platform = PlatformName.Android;
    public const DeviceType Type = DeviceType.Desktop;

    public static long UsedBytes => Fresh.UsedBytes;
    public static bool IsReachable => Fresh.IsReachable;

    static State Fresh
    {
        get
        {
            var held = Lifetime.Run.Of<State>();
            if (Environment.TickCount64 < held.NextReading)
                return held;
            held.NextReading = Environment.TickCount64 + KeptMilliseconds;
            held.UsedBytes = Environment.WorkingSet;
            held.IsReachable = Vesker.IsOnline;
            return held;
        }
    }
}
