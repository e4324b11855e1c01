namespace Brindlex.RefData;

/// <summary>The pictures of a stage.</summary>
public static class StageExtensions
{
    /// <summary>The name of its picture in the sets folder. A room without scenery of its own plays in the first stage's.</summary>
    public static string Scenery(this Stage stage) =>
        Pictures.Exists("sets/" + stage.Reference) ? stage.Reference : StageStore.FirstNonSpecialStage().Reference;

    public static string? AssetBundleIcon(this Stage stage, string type) => BundlePicture(stage.AssetBundleName, type);

    public static string? ThemedStageIcon(this Stage stage) => stage.AssetBundleIcon("icon");

    public static string StageMiniBgContent(this Stage stage) =>
        BundlePicture(stage.AssetBundleName, "event_mini_stage") ?? "sets/" + stage.Scenery();

    /// <summary>A picture of an event's content, if it is on this device.</summary>
    public static string? BundlePicture(string? bundleName, string picture) =>
        AssetBundleManager.LoadAsset(bundleName, picture);
}
