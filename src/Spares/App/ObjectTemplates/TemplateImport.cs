/*
 * Holds the templates and resources of one import. Creating one makes it the Instance of the
 * current run, in place of the one before, until Clear is called.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class TemplateImport
{
    sealed class State
    {
        public TemplateImport? Latest { get; set; }
    }

    public TemplateImport() => Lifetime.Run.Of<State>().Latest = this;

    public static TemplateImport? Instance => Lifetime.Run.Of<State>().Latest;

    public List<ObjectTemplate> Templates { get; } = [];
    public TemplateResourceData ResourceData { get; } = new();

    /// <summary>
    /// Forgets only the reference; the lists stay filled for whoever still holds the import.
    /// </summary>
    public static void Clear() => Lifetime.Run.Of<State>().Latest = null;

    public ImageResource? FindResource(string sprite) => ResourceData.Images.Find(image => image.Sprite == sprite);
}
