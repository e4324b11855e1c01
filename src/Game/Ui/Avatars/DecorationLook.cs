using System.Collections.Concurrent;

namespace Brindlex.Ui;

/// <summary>
/// How a decoration is drawn: by its own picture in images/decorations, or else from two colours and an emblem, which
/// are those of its setting "decoration.REFERENCE.look" or of the stage whose mastery earns it.
/// </summary>
public readonly record struct DecorationLook(Color Top, Color Bottom, string Emblem, string? Art = null)
{
    // Not rose, which marks the player's own card.
    static readonly DecorationLook house = new(Kit.AmberLight, 0x1C9AB0, "star");
    static readonly ConcurrentDictionary<string, string?> shippedArt = new();

    public string Icon => Art ?? Emblem;

    /// <summary>The ring of a frame that has no picture.</summary>
    public Skin Frame =>
        new()
        {
            Fill = new(Top, Bottom),
            Radius = Corners.Oval,
            Stroke = new(2, Kit.Cream),
        };

    /// <summary>Dark enough for cream words.</summary>
    public Skin Board =>
        Art != null
            ? new()
            {
                Fill = Brush.Picture(Art, Fit.Cover),
                Radius = Kit.Plate.Radius,
                Shadow = Kit.SmallShadow,
            }
            : Kit.Plate with
            {
                Fill = new(Color.Mix(Bottom, Kit.Plum8, .5f), Color.Mix(Bottom, Kit.Night, .7f)),
                Stroke = new(3, Top),
            };

    public static DecorationLook Of(Item item) => (Colours(item) ?? house) with { Art = ArtNamed(item.Reference) };

    /// <summary>None for a reference that names no item.</summary>
    public static DecorationLook? Of(string? reference) => ItemStore.Get(reference) is { } item ? Of(item) : null;

    public static string? ArtNamed(string name) =>
        shippedArt.GetOrAdd("decorations/" + name, static path => Pictures.Exists(path) ? path : null)
        ?? AssetBundleManager.LoadAsset(TitleHelper.TITLE_ASSET_BUNDLE_NAME, name);

    /// <summary>None for one that has no colours of its own.</summary>
    public static DecorationLook? Colours(Item item)
    {
        var key = $"decoration.{item.Reference}.look";
        if (
            SettingStore.ContainsKey(key)
            && SettingStore.GetString(key).Split(',', StringSplitOptions.TrimEntries)
                is [var first, var second, var emblem]
            && Color.TryParse(first, out var top)
            && Color.TryParse(second, out var bottom)
        )
            return new(top, bottom, emblem);
        if (!PlayerDecorationHelper.IsStageMasteryReward(item))
            return null;
        var look = StageStore.Get(PlayerDecorationHelper.GetStageForMasteryDecoration(item.Reference))?.Look;
        return look == null
            ? null
            : new(look.BorderColors.Top, look.BorderColors.Bottom, look.CornerPictures.Right ?? house.Emblem);
    }
}
