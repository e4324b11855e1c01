namespace Brindlex.Util;

/// <summary>Stands in front of a listener of the engine's log and keeps two warnings from it that mean nothing.</summary>
public sealed class BrxLogHandler(Action<LogLevel, string, Exception?> defaultLogHandler)
{
    static readonly string[] noise =
    [
        "There are 2 event systems in the scene. Please ensure there is always exactly one event system in the scene",
        "There can be only one active Event System.",
    ];

    public void Write(LogLevel level, string text, Exception? error)
    {
        if (level != LogLevel.Warning || !noise.Any(text.Contains))
            defaultLogHandler(level, text, error);
    }
}
