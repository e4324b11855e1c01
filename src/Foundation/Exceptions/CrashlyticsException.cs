namespace Brindlex;

/// <summary>The form in which a handled error is reported, with the stack trace of the place that handled it.</summary>
public sealed class CrashlyticsException(string name, string message, string stackTrace)
    : Exception($"{name}: {message}")
{
    public override string StackTrace => stackTrace;
}
