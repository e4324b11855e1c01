using EngineLog = Brindlex.Engine.Log;

namespace Brindlex.Services;

/// <summary>Turns every error that nobody handled into a crash report and an analytics event.</summary>
public static class ExceptionHandlers
{
    [ThreadStatic]
    static bool reporting;
    static int mainThread;

    public static void Register()
    {
        mainThread = Environment.CurrentManagedThreadId;
        AppDomain.CurrentDomain.UnhandledException += HandleException;
        EngineLog.Written += HandleLog;
    }

    public static void Unregister()
    {
        AppDomain.CurrentDomain.UnhandledException -= HandleException;
        EngineLog.Written -= HandleLog;
    }

    /// <summary>The process is ending and no further frame will come, so the report is made on the spot.</summary>
    static void HandleException(object sender, UnhandledExceptionEventArgs arguments)
    {
        if (arguments.ExceptionObject is Exception error)
            Report(error);
        BrindlexLoggerConfig.Flush();
        QueuedFiles.Flush();
    }

    static void HandleLog(LogLevel level, string text, Exception? error)
    {
        // The engine leaves the writing to its listeners.
        Console.Error.WriteLine($"{level}: {error?.ToString() ?? text}");
        if (error is null or CrashlyticsException || reporting)
            return;
        if (Environment.CurrentManagedThreadId == mainThread)
            Report(error);
        else
            World.Post(() => Report(error));
    }

    static void Report(Exception error)
    {
        if (reporting)
            return;
        reporting = true;
        try
        {
            CrashReports.Write(error);
            BrindlexLogger.UnhandledException(error.Message, error.StackTrace);
        }
        finally
        {
            reporting = false;
        }
    }
}
