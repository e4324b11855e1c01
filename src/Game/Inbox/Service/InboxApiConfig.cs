namespace Brindlex.Inbox;

public sealed class InboxApiConfig(BuildEnvironment environment) : PlayerApiConfig
{
    /// <summary>From the host as it is stored, without the port and subdomain that other services add.</summary>
    public override string GetBaseUrl() => environment.Host + "/platform/inbox";
}
