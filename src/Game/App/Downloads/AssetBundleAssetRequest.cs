using Task = System.Threading.Tasks.Task;

namespace Brindlex.App;

/// <summary>A template whose pictures are being decoded in the background, so that showing it costs no frame.</summary>
public sealed class AssetBundleAssetRequest(ArtTemplate? asset, Task? request = null)
{
    public bool IsDone => request?.IsCompleted ?? true;
    public ArtTemplate? Asset => IsDone ? asset : null;

    public T? GetAsset<T>()
        where T : class => Asset as T;
}
