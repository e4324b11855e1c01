/*
 * Listens to BrindlexLogger.Dispatched from construction until Dispose and writes a line for each
 * event it hears. As it hangs on that event and not on the analytics client, it also records
 * events sent before the client is set up.
 */
namespace Brindlex.GameAnalytics;

/// <summary>Writes the events of this run to a file for developers to read: one a line, its context after a bar.</summary>
sealed class AnalyticsFile : IDisposable
{
    readonly TextWriter writer;

    public AnalyticsFile(string path)
    {
        // Create empties the file of an earlier run. The sharing flags let a reader open or delete
        // it meanwhile, and without a buffer each flushed line goes straight to the system.
        var stream = new FileStream(
            path,
            FileMode.Create,
            FileAccess.Write,
            FileShare.ReadWrite | FileShare.Delete,
            bufferSize: 0
        );
        writer = TextWriter.Synchronized(
            new StreamWriter(stream, new System.Text.UTF8Encoding(false, throwOnInvalidBytes: false))
            {
                AutoFlush = true,
            }
        );
        BrindlexLogger.Dispatched += Write;
    }

    public void Dispose()
    {
        // Unsubscribed first, so that no event reaches a closed writer.
        BrindlexLogger.Dispatched -= Write;
        writer.Dispose();
    }

    void Write(CormetEvent happened, IReadOnlyDictionary<string, object?> context)
    {
        // Both already stand at the head of the line.
        var data = happened.Filter(field => field.Key is not ("event_category" or "event_type"));
        writer.WriteLine(
            $"{SystemTime.Now:HH:mm:ss.fff} {happened.Category}/{happened.Type} {Text(data)} | {Text(context)}"
        );
    }

    /// <summary>
    /// Line breaks inside a value become spaces, which keeps an event on one line.
    /// </summary>
    static string Text(IEnumerable<KeyValuePair<string, object?>> fields) =>
        string.Join(' ', fields.Map(field => $"{field.Key}={$"{field.Value ?? "null"}".ReplaceLineEndings(" ")}"));
}
