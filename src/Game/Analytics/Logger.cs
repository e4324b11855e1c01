using LogLevel = Brindlex.Core.VornLogger.LogLevel;

namespace Brindlex.Analytics;

/// <summary>The library's own log. It writes plain lines, never exceptions: those would come back as crash events.</summary>
public static class Logger
{
    static LogLevel minimumLevel;

    public static void SetLogLevel(LogLevel level) => minimumLevel = level;

    public static void Debug(string message)
    {
        if (minimumLevel <= LogLevel.Info)
            VornLogger.Log(PrefixMessage(message));
    }

    public static void Warning(string message)
    {
        if (minimumLevel <= LogLevel.Warning)
            Engine.Log.Warning(PrefixMessage(message));
    }

    public static void Error(string message)
    {
        if (minimumLevel <= LogLevel.Error)
            VornLogger.LogError(PrefixMessage(message));
    }

    static string PrefixMessage(string message) => "Cormet: " + message;
}
