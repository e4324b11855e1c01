using EngineLog = Brindlex.Engine.Log;

namespace Brindlex.Analytics;

/// <summary>The library's own log. It writes plain lines, never exceptions: those would come back as crash events.</summary>
public static class Logger
{
    public enum LogLevel
    {
        Info,
        Warning,
        Error,
        None,
    }

    static LogLevel minimumLevel;

    public static void SetLogLevel(LogLevel level) => minimumLevel = level;

    public static void Debug(string message)
    {
        if (minimumLevel <= LogLevel.Info)
            EngineLog.Info(PrefixMessage(message));
    }

    public static void Warning(string message)
    {
        if (minimumLevel <= LogLevel.Warning)
            EngineLog.Warning(PrefixMessage(message));
    }

    public static void Error(string message)
    {
        if (minimumLevel <= LogLevel.Error)
            EngineLog.Error(PrefixMessage(message));
    }

    static string PrefixMessage(string message) => "Cormet: " + message;
}
