namespace Brindlex.Core;

public enum ServerOutcome
{
    /// <summary>The reply holds the event that was asked for.</summary>
    Replied,

    /// <summary>The reply holds another event instead, which <see cref="ServerAnswer.Refusal"/> names.</summary>
    Refused,

    /// <summary>Nobody is signed in, the server was not reached, or what came back says nothing that can be read.</summary>
    Offline,

    TimedOut,
}
