using System.Diagnostics;
using EngineLog = Brindlex.Engine.Log;

namespace Brindlex;

/// <summary>
/// The game's log: categories that can be switched on one by one on a device, and the way by which handled errors
/// reach the crash reports.
/// </summary>
public static class Log
{
    static readonly string[] LogTypes =
    [
        "Network",
        "View",
        "Controller",
        "Logic",
        "Utility",
        "Performance",
        "Audio",
        "Analytics",
    ];
    const string TestModeKey = "Debug_AllowLoggedExceptions";
    const string InfoColour = "#ccccffff";

    /// <summary>Only errors are written unless development lowers this.</summary>
    public static LogLevel Lowest { get; set; } = LogLevel.Error;

    /// <summary>Hears every handled error: name, message, stack trace.</summary>
    public static event Action<string, string, string>? Reported;

    public static bool TestMode
    {
        get => ZPlayerPrefs.GetInt(TestModeKey) == 1;
        set => ZPlayerPrefs.SetInt(TestModeKey, value ? 1 : 0);
    }

    public static List<string> AllLogTypes() => [.. LogTypes];

    public static void Debug(string text)
    {
        if (Lowest <= LogLevel.Info)
            EngineLog.Info(text);
    }

    public static void ColourDebug(string text, string colour) => Debug(text.Color(colour));

    public static void Info(string text) => ColourDebug(text, InfoColour);

    public static void Warning(string text)
    {
        if (Lowest <= LogLevel.Warning)
            EngineLog.Warning(text);
    }

    public static void Error(string text) => EngineLog.Error(text);

    [Conditional("DEBUG")]
    public static void Network(string text) => WriteIfEnabled(text, nameof(Network));

    [Conditional("DEBUG")]
    public static void View(string text) => WriteIfEnabled(text, nameof(View));

    [Conditional("DEBUG")]
    public static void Controller(string text) => WriteIfEnabled(text, nameof(Controller));

    [Conditional("DEBUG")]
    public static void Logic(string text) => WriteIfEnabled(text, nameof(Logic));

    [Conditional("DEBUG")]
    public static void Utility(string text) => WriteIfEnabled(text, nameof(Utility));

    [Conditional("DEBUG")]
    public static void Performance(string text) => WriteIfEnabled(text, nameof(Performance));

    [Conditional("DEBUG")]
    public static void Analytics(string text) => WriteIfEnabled(text, nameof(Analytics));

    /// <summary>A category is on in test mode, and when this device has a preference "log_" with its name.</summary>
    public static bool Enabled(string category) => TestMode || Preferences.Has("log_" + category.ToLowerInvariant());

    public static void WriteIfEnabled(string text, string category, string colour = InfoColour, bool force = false)
    {
        if (force || Enabled(category))
            EngineLog.Info($"{category.ToUpperInvariant().Bold()}: {text}".Color(colour));
    }

    /// <summary>Reports an error that was handled. It never throws.</summary>
    public static void Exception(string name, string message) =>
        Exception(name, message, StackTraceHelper.GetStackTraceString(framesToSkip: 3));

    public static void Exception(string name, string message, string stackTrace)
    {
        CrashReports.Add(new CrashlyticsException(name, message, stackTrace));
        Reported?.Invoke(name, message, stackTrace);
    }
}
