namespace Brindlex.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>What the program has to say to its developers. Without a listener it goes to the error stream.</summary>
public static class Log
{
    static readonly HashSet<string> said = [];

    /// <summary>May be raised on any thread.</summary>
    public static event Action<LogLevel, string, Exception?>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(Exception error) => Write(LogLevel.Error, error.Message, error);

    /// <summary>A warning that would otherwise come every frame or with every use.</summary>
    public static void WarnOnce(string text)
    {
        lock (said)
            if (!said.Add(text))
                return;
        Warning(text);
    }

    static void Write(LogLevel level, string text, Exception? error = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Written ?? ToErrorStream))
        {
            // Error handlers call the log. On a full disk it must lose the line, not throw.
            try
            {
                listener(level, text, error);
            }
            catch (IOException) { }
        }
    }

    static void ToErrorStream(LogLevel level, string text, Exception? error) =>
        Console.Error.WriteLine($"{level}: {error?.ToString() ?? text}");
}
