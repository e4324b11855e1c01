namespace Brindlex.App;

/// <summary>Records how the platform's share sheet was closed.</summary>
public static class NativeSharingManager
{
    /// <summary>The place in the game from which the last share was started.</summary>
    public static string Location { get; set; } = "";

    public static void ShareCallbackAndroid(string result) =>
        BrindlexLogger.LogInviteResult("", result.Split(',')[0], Location);

    public static void ShareCallBackIOS(string result)
    {
        var parts = result.Split(',');
        BrindlexLogger.LogInviteResult(parts.Length > 1 ? parts[1] : "", parts[0], Location);
    }
}
