namespace Brindlex.Gallery;

/// <summary>Every page by its name, for the gallery and for the bench.</summary>
public static class GalleryPages
{
    public static Dictionary<string, Func<Node>> All()
    {
        var views = new Dictionary<string, Func<Node>>();
        foreach (
            var type in typeof(IGalleryArea)
                .Assembly.GetTypes()
                .Where(type => type.IsClass && type.IsAssignableTo(typeof(IGalleryArea)))
        )
            ((IGalleryArea)Activator.CreateInstance(type)!).Register(views);
        return views;
    }
}
