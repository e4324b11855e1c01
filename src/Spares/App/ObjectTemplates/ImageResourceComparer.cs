namespace Brindlex.App.ObjectTemplates;

/// <summary>The least used first, then by name.</summary>
public sealed class ImageResourceComparer : IComparer<ImageResource>
{
    public int Compare(ImageResource? x, ImageResource? y) =>
        x?.Usages == y?.Usages ? string.CompareOrdinal(x?.Name, y?.Name) : Nullable.Compare(x?.Usages, y?.Usages);
}
