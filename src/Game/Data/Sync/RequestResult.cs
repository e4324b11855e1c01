namespace Brindlex.Data;

/// <summary>Outcome of a request or a synchronisation.</summary>
public enum RequestResult
{
    Success,
    Failure,
    Timeout,
}
