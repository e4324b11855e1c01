namespace Brindlex.Core;

/// <summary>The pause before a retry doubles each time; trying ends once it would reach the maximum.</summary>
public sealed record RetrySettings(
    int MaxRetries,
    int InitialBackoffMilliseconds,
    int MaxBackoffMilliseconds,
    HashSet<int>? NoRetryErrorCodes
)
{
    public static RetrySettings None { get; } = new(0, 0, int.MaxValue, null);

    /// <summary>Seconds to wait after that attempt (the first is 0) has failed; null when there is to be no other.</summary>
    public float? Backoff(int attempt, int status)
    {
        var milliseconds = (attempt == 0 ? 0 : MathF.Pow(2, attempt) * 1000) + InitialBackoffMilliseconds;
        return
            attempt < MaxRetries && milliseconds < MaxBackoffMilliseconds && NoRetryErrorCodes?.Contains(status) != true
            ? milliseconds / 1000
            : null;
    }
}
