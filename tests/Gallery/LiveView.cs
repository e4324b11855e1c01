using System.Reflection.Metadata;
using Brindlex.App;

[assembly: MetadataUpdateHandler(typeof(Brindlex.Gallery.LiveView))]

namespace Brindlex.Gallery;

/// <summary>The view on show. Under <c>dotnet watch</c> it is made anew whenever code has changed.</summary>
public static class LiveView
{
    static Func<Node>? maker;
    static Node? shown;

    public static void Show(Func<Node> make)
    {
        if (!Vesker.Initialized)
            LoadGame();
        if (shown.Exists())
            shown.Destroy();
        maker = make;
        shown = make();
        if (shown.Parent == null)
            World.Add(shown);
    }

    /// <summary>A new player with the shipped catalogue, and nobody at the server's address.</summary>
    public static void LoadGame()
    {
        Vesker.Initialize("http://127.0.0.1:9");
        Vesker.ForceReload();
    }

    internal static void UpdateApplication(Type[]? changed)
    {
        if (maker is { } make)
            World.Post(() => Show(make));
    }
}
