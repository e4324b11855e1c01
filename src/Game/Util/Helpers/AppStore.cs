namespace Brindlex.Util;

/// <summary>The game's page, where it is downloaded and reviewed: the build's own address, or else the one on its server.</summary>
public static class AppStore
{
    /// <summary>The kind of store that this build comes from, as the platform numbers them.</summary>
    public const int Type = 1;

    public static string Url => BuildSettings.StoreUrl.IsEmpty() ? HTTP.URLFor("/download") : BuildSettings.StoreUrl;
    public static string ForceUpdateUrl => Url;
    public static string ReviewLobbyUrl => Url;
    public static string ReviewResultsUrl => Url;
}
