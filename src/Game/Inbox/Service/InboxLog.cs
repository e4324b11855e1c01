namespace Brindlex.Inbox;

/// <summary>What the inbox has to say. It recovers from all its failures, so in the game's log none is more than a warning.</summary>
public static class InboxLog
{
    public enum LogLevel
    {
        Info,
        Warning,
        Error,
        None,
    }

    static LogLevel minimumLevel = LogLevel.Warning;

    public static void SetLogLevel(LogLevel level) => minimumLevel = level;

    public static void Debug(string text) => Write(LogLevel.Info, text);

    public static void Utility(string text) => Write(LogLevel.Info, text);

    public static void Network(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Exception(string name, string message) => Log.Exception(name, message);

    static void Write(LogLevel level, string text)
    {
        if (level < minimumLevel)
            return;
        if (level == LogLevel.Info)
            Log.Debug(text);
        else
            Log.Warning(text);
    }
}
