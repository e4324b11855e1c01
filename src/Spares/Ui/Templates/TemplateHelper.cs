/*
 * Static helpers that put one node under another and, on request, give a child its parent's width
 * or height and a centred place.
 */
namespace Brindlex.Ui;

public static class TemplateHelper
{
    /// <summary>Its place is then measured in the new parent.</summary>
    public static void SetParent(Node child, Node parent) => child.SetParent(parent);

    public static void FitChildSize(Node child, Node parent, bool fitHeight, bool fitWidth, bool zeroPosition)
    {
        if (!fitHeight && !fitWidth && !zeroPosition)
            return;
        // Size comes first because the centred place is worked out from the new width and height.
        child.Size = (fitWidth ? parent.Width : child.Width, fitHeight ? parent.Height : child.Height);
        if (zeroPosition)
            child.Place = Centre(child.Width, child.Height);
    }
}
