/*
 * Passes messages to the engine's log, where only Error keeps a level of its own: Info and Warning
 * both become info lines, and None drops the message.
 */
namespace Brindlex.Analytics;

/// <summary>Lines for the engine's log, whatever the library's own level is.</summary>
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

    public static void LogError(string message) => Log(message, LogLevel.Error);

    public static void LogWarning(string message) => Log(message, LogLevel.Warning);
}
