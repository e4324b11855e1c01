namespace Brindlex.Util;

/// <summary>The game's page, where it is downloaded and reviewed: the build's own address, or else the one on its server.</summary>
public static class AppStore
{
    public static string Url => BuildSettings.StoreUrl.IsEmpty() ? HTTP.URLFor("/download") : BuildSettings.StoreUrl;
    public static string ForceUpdateUrl => Url;
    public static string ReviewLobbyUrl => Url;
    public static string ReviewResultsUrl => Url;
}
