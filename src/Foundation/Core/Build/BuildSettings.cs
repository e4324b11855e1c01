using System.Reflection;

namespace Brindlex.Core;

/// <summary>
/// What is settled when the game is built: its identifiers and the server environments, of which one is active.
/// They come from the shipped file "build-settings.json"; without it there is one environment with no host, which
/// stands for the server that the program brings along.
/// </summary>
public static class BuildSettings
{
    sealed class Values
    {
        public string AppleId { get; set; } = "";
        public string DeeplinkDomain { get; set; } = "";
        public string StoreUrl { get; set; } = "";
        public string GitRevision { get; set; } = RevisionOfBuild();
        public string ItunesAffiliateToken { get; set; } = "";
        public string AndroidBundleId { get; set; } = "";
        public string IOSBundleId { get; set; } = "";
        public AttributionEventTokens AttributionEvents { get; set; } = new();
        public List<BuildEnvironment> Environments { get; set; } =
        [
            new()
            {
                Active = true,
                Name = EnvironmentName.Production,
                Port = 80,
            },
        ];
    }

    static readonly Values values = Shipped.Text("build-settings.json") is { } text ? Json.Read<Values>(text)! : new();

    public const string ProductName = "Brindlex";
    public static string Version => VornSettings.BuildVersion;

    public static string AppleId
    {
        get => values.AppleId;
        set => values.AppleId = value;
    }
    public static string DeeplinkDomain
    {
        get => values.DeeplinkDomain;
        set => values.DeeplinkDomain = value;
    }
    public static string ItunesAffiliateToken
    {
        get => values.ItunesAffiliateToken;
        set => values.ItunesAffiliateToken = value;
    }
    public static string StoreUrl => values.StoreUrl;
    public static string BundleId => AndroidBundleId;
    public static string AndroidBundleId
    {
        get => values.AndroidBundleId;
        set => values.AndroidBundleId = value;
    }
    public static string IOSBundleId
    {
        get => values.IOSBundleId;
        set => values.IOSBundleId = value;
    }
    public static AttributionEventTokens AttributionEvents => values.AttributionEvents;
    public static List<BuildEnvironment> Environments => values.Environments;

    /// <summary>The source revision of the build.</summary>
    public static string GitRevision
    {
        get => values.GitRevision.IsEmpty() ? "Unknown" : values.GitRevision;
        set => values.GitRevision = value;
    }

    public static BuildEnvironment? GetActiveEnvironment() => Environments.Find(environment => environment.Active);

    /// <summary>Tells whether there is an environment of that name. The game itself never changes its environment.</summary>
    public static bool SetActiveEnvironment(EnvironmentName name)
    {
        foreach (var environment in Environments)
            environment.Active = environment.Name == name;
        return GetActiveEnvironment() != null;
    }

    public static void AddNewEnvironment() => Environments.Add(new());

    public static void RemoveInactiveEnvironments() => Environments.RemoveAll(environment => !environment.Active);

    // The compiler adds the revision behind a "+".
    static string RevisionOfBuild() => InformationalVersion().Split('+') is [_, var revision] ? revision : "";

    static string InformationalVersion() =>
        typeof(BuildSettings).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion
        ?? "0.0.0";
}
