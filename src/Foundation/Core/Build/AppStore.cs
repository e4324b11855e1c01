namespace Brindlex.Core;

/// <summary>The game's page, where it is downloaded and reviewed: the build's own address, or else the one on its server.</summary>
public static class AppStore
{
    /// <summary>The kind of store that this build comes from, as the platform numbers them.</summary>
    public const int Type = 1;

    public static string ForceUpdateUrl => Url("force_update");
    public static string ReviewLobbyUrl => Url("review_lobby");
    public static string ReviewResultsUrl => Url("review_results");

    /// <param name="campaignName">Where the player comes from. This platform's page is the same for all.</param>
    public static string Url(string campaignName) =>
        BuildSettings.StoreUrl.IsEmpty() ? HTTP.URLFor("/download") : BuildSettings.StoreUrl;
}
