namespace Brindlex.Util;

/// <summary>Stands in front of a listener of the engine's log and keeps two warnings from it that mean nothing.</summary>
public sealed class BrxLogHandler(Action<LogLevel, string, Exception?> defaultLogHandler)
{
    static readonly string[] noise =
    [
        "There are 2 event systems in the scene. Please ensure there is always exactly one event system in the scene",
        "There can be only one active Event System.",
    ];

    public void LogFormat(LogLevel logType, string format, params object?[] args)
    {
        var text = string.Format(format, args);
        if (logType != LogLevel.Warning || !noise.Any(text.Contains))
            defaultLogHandler(logType, text, null);
    }

    public void LogException(Exception exception) => defaultLogHandler(LogLevel.Error, exception.Message, exception);
}
