using System.Text.Json.Serialization;

namespace Brindlex.Core;

[JsonConverter(typeof(JsonStringEnumConverter<EnvironmentName>))]
public enum EnvironmentName
{
    Staging,
    Production,
}

[JsonConverter(typeof(JsonStringEnumConverter<AttributionEnvironment>))]
public enum AttributionEnvironment
{
    Sandbox,
    Production,
}

/// <summary>A server environment: every address that the game calls derives from the active one.</summary>
public sealed class BuildEnvironment
{
    public bool Active { get; set; }
    public int Port { get; set; }
    public string AttributionAppToken { get; set; } = "";
    public AttributionEnvironment AttributionEnvironment { get; set; }

    /// <summary>The analytics collector: its JSON track and its protocol-buffer track.</summary>
    public string CormetApiKey { get; set; } = "";
    public string CormetEndpoint { get; set; } = "";
    public string CormetProtoApiKey { get; set; } = "";
    public string CormetProtoEndpoint { get; set; } = "";
    public string ApmApiKey { get; set; } = "";
    public string ApmEndpoint { get; set; } = "";
    public EnvironmentName Name { get; set; }

    /// <summary>Scheme and host, with "{SUBDOMAIN}" where the subdomain goes.</summary>
    public string Host { get; set; } = "";
    public string Subdomain { get; set; } = "";
    public string ScrubUrl { get; set; } = "";
    public string ScrubApiKey { get; set; } = "";
    public string FirebaseApiKey { get; set; } = "";
    public string FirebaseMobileSdkAppId { get; set; } = "";
    public string FirebaseProjectNumber { get; set; } = "";
    public string FirebaseUrl { get; set; } = "";
    public string FirebaseStorageBucket { get; set; } = "";
    public string AssetBundlesCdnUrl { get; set; } = "";
    public string FacebookAppToken { get; set; } = "";
    public string FirebaseProjectId { get; set; } = "";
    public string ContentS3Bucket { get; set; } = "";
    public string ContentCdnUrl { get; set; } = "";
    public string AvatarServiceCdnUrl { get; set; } = "";
    public string LobbyServiceGrpcUrl { get; set; } = "";

    /// <summary>The game server's base address.</summary>
    public string Url =>
        Subdomain.IsEmpty()
            ? Port is 80 or 443
                ? Host
                : $"{Host}:{Port}"
            : Host.IsEmpty()
                ? "Please enter Host"
                : Host.Replace("{SUBDOMAIN}", Subdomain);

    /// <summary>Where the platform's web services are: reference data and support cases.</summary>
    public string PlatformWebHost => Url;
}
