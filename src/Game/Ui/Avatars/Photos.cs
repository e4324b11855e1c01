using System.Collections;
using System.Threading.Tasks;

namespace Brindlex.Ui;

/// <summary>Photographs on this device as pictures: decoded once, off the main thread, and forgotten when nobody shows them.</summary>
public static class Photos
{
    sealed class Photo(Task<bool> decoded)
    {
        public Task<bool> Decoded => decoded;
        public int Users { get; set; }
    }

    sealed class State : IDisposable
    {
        public Dictionary<string, Photo> InUse { get; } = [];

        public void Dispose()
        {
            foreach (var path in InUse.Keys)
                Pictures.Forget(path);
        }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>Shipped portraits are named without an ending.</summary>
    public static bool IsPhoto(string? picture) => Path.HasExtension(picture);

    /// <summary>Gives the path to show it by once it is ready, unless it is no picture.</summary>
    /// <returns>To be called when it is no longer shown.</returns>
    public static Action Borrow(string name, Action<string> ready)
    {
        var inUse = Held.InUse;
        var file = Path.Combine(DataFolder.Path, name);
        // The player's own is overwritten when it changes.
        var path = $"photos/{file}/{File.GetLastWriteTimeUtc(file).Ticks}";
        if (!inUse.TryGetValue(path, out var photo))
            inUse[path] = photo = new(Task.Run(() => File.Exists(file) && Pictures.Add(path, File.ReadAllBytes(file))));
        photo.Users++;

        var wanted = true;
        WhenDecoded(
            photo,
            () =>
            {
                if (wanted && photo.Decoded is { IsCompletedSuccessfully: true, Result: true })
                    ready(path);
            }
        );
        return () =>
        {
            wanted = false;
            photo.Users--;
            WhenDecoded(
                photo,
                () =>
                {
                    if (photo.Users == 0 && inUse.GetValueOrDefault(path) == photo && inUse.Remove(path))
                        Pictures.Forget(path);
                }
            );
        };
    }

    static void WhenDecoded(Photo photo, Action action)
    {
        if (photo.Decoded.IsCompleted)
            action();
        else
            World.Run(Later());

        IEnumerator Later()
        {
            yield return Wait.Until(() => photo.Decoded.IsCompleted);
            action();
        }
    }
}
