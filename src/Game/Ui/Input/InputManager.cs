namespace Brindlex.Ui;

/// <summary>Input is blocked while any named reason is held. Reasons are not counted, and never outlive a scene.</summary>
public static class InputManager
{
    static HashSet<string>? blockReasons;
    static bool testMode;

    public static IReadOnlyCollection<string> BlockReasons => blockReasons ?? [];
    public static bool IsEnabled => BlockReasons.Count == 0;

    /// <param name="testMode">Reasons are kept, but input is never touched.</param>
    public static void Initialize(bool testMode = false)
    {
        InputManager.testMode = testMode;
        blockReasons = [];
    }

    public static void Cleanup()
    {
        blockReasons = null;
        UIInput.Enable();
    }

    public static bool BlockedFor(string reason) => blockReasons?.Contains(reason) == true;

    public static void Disable(string blockReason)
    {
        if (blockReasons?.Add(blockReason) == true && !testMode)
            UIInput.Disable();
    }

    public static void Enable(string blockReason)
    {
        if (blockReasons == null)
            return;
        blockReasons.Remove(blockReason);
        if (blockReasons.Count == 0 && !testMode)
            UIInput.Enable();
    }
}
