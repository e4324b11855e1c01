namespace Brindlex.Analytics;

/// <summary>What goes into every event about the machine. Asking the system takes longer than all else in logging one.</summary>
static class DeviceFacts
{
    const int KeptMilliseconds = 5000;

    sealed class State
    {
        public long NextReading { get; set; }
        public long AllocatedAppMemory { get; set; } = -1;
        public bool IsReachable { get; set; }
    }

    /// <summary>The collector knows no desktop systems: this game reports as its one platform, on a desktop.</summary>
    public const PlatformName Platform = PlatformName.Android;
    public const DeviceType Type = DeviceType.Desktop;

    /// <summary>In megabytes.</summary>
    public static long AllocatedAppMemory => Fresh.AllocatedAppMemory;
    public static bool IsReachable => Fresh.IsReachable;

    static State Fresh
    {
        get
        {
            var held = Lifetime.Run.Of<State>();
            if (Environment.TickCount64 < held.NextReading)
                return held;
            held.NextReading = Environment.TickCount64 + KeptMilliseconds;
            held.AllocatedAppMemory = Environment.WorkingSet >> 20;
            held.IsReachable = Vesker.IsOnline;
            return held;
        }
    }
}
