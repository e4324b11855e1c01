namespace Brindlex.Ui;

/// <summary>
/// Input is blocked while any named reason is held. Reasons are not counted, never outlive a scene, and are dropped when they
/// are held for longer than any animation takes: one that was cut off does not say that it is over.
/// </summary>
public static class InputManager
{
    public const double LongestBlock = 20;

    static Dictionary<string, Routine?>? blockReasons;
    static bool testMode;

    public static IReadOnlyCollection<string> BlockReasons => blockReasons?.Keys ?? (IReadOnlyCollection<string>)[];
    public static bool IsEnabled => BlockReasons.Count == 0;

    /// <param name="testMode">Reasons are kept, but input is never touched.</param>
    public static void Initialize(bool testMode = false)
    {
        InputManager.testMode = testMode;
        blockReasons = [];
    }

    public static void Cleanup()
    {
        foreach (var reason in BlockReasons.ToList())
            Enable(reason);
        blockReasons = null;
        UIInput.Enable();
    }

    public static bool BlockedFor(string reason) => blockReasons?.ContainsKey(reason) == true;

    public static void Disable(string blockReason)
    {
        if (blockReasons == null || BlockedFor(blockReason))
            return;
        blockReasons[blockReason] = World.Schedule(LongestBlock, () => DropForgotten(blockReason));
        if (!testMode)
            UIInput.Disable();
    }

    public static void Enable(string blockReason)
    {
        if (blockReasons == null)
            return;
        if (blockReasons.Remove(blockReason, out var limit))
            limit?.Stop();
        if (blockReasons.Count == 0 && !testMode)
            UIInput.Enable();
    }

    static void DropForgotten(string blockReason)
    {
        Log.Error($"Input was still blocked after {LongestBlock} s: {blockReason}");
        Enable(blockReason);
    }
}
