namespace Brindlex.Core;

/// <summary>The older framework's log, in which a warning is an ordinary line.</summary>
public static class VornLogger
{
    public enum LogLevel
    {
        Info,
        Warning,
        Error,
        None,
    }

    public static void Log(string message, LogLevel level = LogLevel.Info)
    {
        if (level == LogLevel.Error)
            Engine.Log.Error(message);
        else if (level != LogLevel.None)
            Engine.Log.Info(message);
    }

    public static void LogWarning(string message) => Log(message, LogLevel.Warning);

    public static void LogError(string message) => Log(message, LogLevel.Error);
}
