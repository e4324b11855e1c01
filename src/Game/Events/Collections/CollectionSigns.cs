namespace Brindlex.Events;

public static class CollectionSigns
{
    /// <summary>Writes on a sign in the colours that the collection's bundle gives it.</summary>
    public static void ApplyLook(this Sign sign, JourneyCollection collection, string text)
    {
        var colours = AssetBundleManager.LoadTemplate(collection.AssetBundleName, "sign");
        sign.Style = colours?.Color("top") is { } top
            ? SignStyle.Room(top, colours.Color("bottom") ?? top)
            : SignStyle.Violet;
        sign.Text = text;
    }
}
