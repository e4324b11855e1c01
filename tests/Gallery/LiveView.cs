using System.Reflection.Metadata;

[assembly: MetadataUpdateHandler(typeof(Brindlex.Gallery.LiveView))]

namespace Brindlex.Gallery;

/// <summary>The view on show. Under <c>dotnet watch</c> it is made anew whenever code has changed.</summary>
static class LiveView
{
    static Func<Node>? maker;
    static Node? shown;

    public static void Show(Func<Node> make)
    {
        shown?.Destroy();
        (maker, shown) = (make, make());
        if (shown.Parent == null) World.Add(shown);
    }

    internal static void UpdateApplication(Type[]? changed)
    {
        if (maker is { } make) World.Post(() => Show(make));
    }
}
