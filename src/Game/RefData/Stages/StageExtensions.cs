namespace Brindlex.RefData;

/// <summary>The pictures of a stage.</summary>
public static class StageExtensions
{
    /// <summary>Its own background, else the name of its picture in the sets folder. A room without either plays in the first stage's.</summary>
    public static string Scenery(this Stage stage) =>
        stage.LobbyIcon("background")
        ?? (
            Pictures.Exists("sets/" + stage.Reference) ? stage.Reference
            : stage.IsTournamentStage ? "tournament"
            : StageStore.FirstNonSpecialStage().Reference
        );

    public static string? AssetBundleIcon(this Stage stage, string type) => BundlePicture(stage.AssetBundleName, type);

    public static string? IconFromAssetBundle(this Stage stage, string type) => stage.AssetBundleIcon(type);

    public static string? SetIcon(this Stage stage, string type) => stage.Icon("set_icons", type);

    public static string? GameIcon(this Stage stage, string type) => stage.Icon("game_icons", type);

    public static string? LobbyIcon(this Stage stage, string type) => stage.Icon("lobby_icons", type);

    public static string? ThemedStageIcon(this Stage stage) => stage.AssetBundleIcon("icon");

    /// <summary>A picture of an event's content, if it is on this device.</summary>
    public static string? BundlePicture(string? bundleName, string picture) =>
        AssetBundleManager.LoadAsset(bundleName, picture);

    /// <summary>The path itself, if such a picture ships with the game.</summary>
    public static string? ShippedPicture(string path) => Pictures.Exists(path) ? path : null;

    // A stage with a bundle never falls back on what ships, not even while the bundle is on its way.
    static string? Icon(this Stage stage, string shippedFolder, string type) =>
        string.IsNullOrEmpty(stage.AssetBundleName)
            ? ShippedPicture($"stages/{stage.Reference}/{shippedFolder}/{type}")
            : stage.IconFromAssetBundle(type);
}
