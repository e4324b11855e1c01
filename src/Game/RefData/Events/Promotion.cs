namespace Brindlex.RefData;

/// <summary>A sponsored theme that dresses parts of the game while its event runs.</summary>
public sealed class Promotion : ReferenceRecord, IEventTargetModel
{
    public int UnlockLevel { get; init; }
    public string? BaseAssetBundleName { get; init; }
    public int BaseAssetBundleVersion { get; init; }
    public string? HyperLink { get; init; }

    public string? AssetBundleName => BaseAssetBundleName;
    public int AssetBundleVersion => BaseAssetBundleVersion;
    public int LevelRequirement => UnlockLevel;
    public bool Disabled => false;

    public Event? ActiveEvent => EventStore.FirstActive(Event.PROMOTION_MODEL, Reference);
}
