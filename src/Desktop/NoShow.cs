using Brindlex.App;
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Desktop;

/// <summary>Tells the player why there is no game, in a window of its own and on standard error.</summary>
static class NoShow
{
    public const string DiskFull = "disk_full",
        FolderInUse = "folder_in_use",
        FolderNotWritable = "folder_not_writable";

    public static void Tell(string texts, (int Width, int Height)? size)
    {
        TranslationStore.LoadShipped();
        Log.Error(
            $"{TranslationStore.GetTranslation(texts + ".title")}. "
                + TranslationStore.GetTranslation(texts + ".body", DataFolder.Path)
        );
        Audio.PlayMusic(null);
        WindowHost.Run(BuildSettings.ProductName, () => World.Add(new NoShowView(texts)), size: size);
    }
}
