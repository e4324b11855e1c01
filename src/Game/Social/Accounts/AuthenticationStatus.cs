namespace Brindlex.Social;

/// <summary>Outcome of an account request.</summary>
public enum AuthenticationStatus
{
    SuccessfullyFetchedExistingUser,
    SuccessfullyCreatedNewUser,
    Cancelled,
    Failed,
}
