using System.Collections.Concurrent;
using Brindlex.Engine;

namespace Brindlex.Fixtures;

/// <summary>The errors that are logged while it lasts, on any thread.</summary>
public sealed class ErrorLog : IDisposable
{
    readonly ConcurrentQueue<string> errors = [];

    public ErrorLog() => Engine.Log.Written += Hear;

    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>An error with these words is provoked on purpose, and left out.</summary>
    public string? Expected { get; set; }

    public bool IsExpected(string text) => Expected != null && text.Contains(Expected);

    public void Dispose() => Engine.Log.Written -= Hear;

    void Hear(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error && !IsExpected(text))
            errors.Enqueue(error?.ToString() ?? text);
    }
}
