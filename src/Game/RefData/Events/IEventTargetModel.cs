namespace Brindlex.RefData;

/// <summary>A record that an event can run.</summary>
public interface IEventTargetModel
{
    string? AssetBundleName { get; }
    int AssetBundleVersion { get; }
    int LevelRequirement { get; }
    bool Disabled { get; }
}
