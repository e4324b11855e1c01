namespace Brindlex.Ui;

/// <summary>The colours and the emblem of a decoration: those of the stage whose mastery earns it, or the house's gold.</summary>
public readonly record struct DecorationLook(Color Top, Color Bottom, string Emblem)
{
    // Not rose, which marks the player's own card.
    static readonly DecorationLook house = new(Kit.AmberLight, 0x1C9AB0, "star");

    public Skin Frame =>
        new()
        {
            Fill = new(Top, Bottom),
            Radius = Corners.Oval,
            Stroke = new(2, Kit.Cream),
        };

    /// <summary>Dark enough for cream words.</summary>
    public Skin Board =>
        Kit.Plate with
        {
            Fill = new(Color.Mix(Bottom, Kit.Plum8, .5f), Color.Mix(Bottom, Kit.Night, .7f)),
            Stroke = new(3, Top),
        };

    /// <summary>Light enough for ink.</summary>
    public Skin Plaque =>
        Tag.Plaque.Skin! with
        {
            Fill = new(Color.Mix(Top, Kit.Cream, .7f), Color.Mix(Bottom, Kit.Cream, .5f)),
        };

    public static DecorationLook Of(Item item)
    {
        if (!PlayerDecorationHelper.IsStageMasteryReward(item))
            return house;
        if (
            StageStore.Get(PlayerDecorationHelper.GetStageForMasteryDecoration(item.Reference))
            is not { Look: var look }
        )
            return house;
        return new(look.BorderColors.Top, look.BorderColors.Bottom, look.CornerPictures.Right ?? house.Emblem);
    }

    /// <summary>None for a reference that names no item.</summary>
    public static DecorationLook? Of(string? reference) => ItemStore.Get(reference) is { } item ? Of(item) : null;
}
