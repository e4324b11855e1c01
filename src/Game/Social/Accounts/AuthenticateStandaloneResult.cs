namespace Brindlex.Social;

/// <summary>A credential as its provider gave it. Only a success carries an id and parameters.</summary>
public readonly record struct AuthenticateStandaloneResult(
    AuthenticateStandaloneResult.ResultType AuthResultType,
    string? CredentialId = null,
    Dictionary<string, object>? CredentialParams = null
)
{
    public enum ResultType
    {
        Success,
        Cancelled,
        Failure,
    }

    public static AuthenticateStandaloneResult Failure => new(ResultType.Failure);

    public static AuthenticateStandaloneResult Success(string id, string key, string proof) =>
        new(ResultType.Success, id, new() { [key] = proof });
}
