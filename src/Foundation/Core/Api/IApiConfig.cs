using System.Collections;

namespace Brindlex.Core;

/// <summary>Where one REST service of the platform is, and how to speak to it.</summary>
public interface IApiConfig
{
    string GetBaseUrl();
    string? GetAuthorizationToken();

    /// <summary>0 or less for the usual time-out.</summary>
    int GetTimeoutSeconds();

    Dictionary<string, object> GetHeaders();

    /// <summary>Runs a request that goes past the queue.</summary>
    void StartRoutine(IEnumerator routine) => World.Run(routine);
}
