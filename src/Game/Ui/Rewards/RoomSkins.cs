namespace Brindlex.Ui;

/// <summary>What the ladders and tables of the rooms share.</summary>
public static class RoomSkins
{
    /// <summary>Behind a prize on a light row.</summary>
    public static readonly Skin PrizeWell = new()
    {
        Fill = Kit.Plum8,
        Radius = 16,
        Inner = Kit.Shadow(3, 5, .6f),
    };

    static readonly Skin[] heats = [Hot(0xFFF8EA, 0xFFE7C2), Hot(0xFFE49B, 0xFFC554), Hot(0xFFBE5C, 0xFF9434)];

    /// <summary>A row in the colours of the board's cells, from 0, the coolest, to 2.</summary>
    public static Skin Heat(int level) => heats[Math.Clamp(level, 0, heats.Length - 1)];

    public static SignStyle SignOf(Stage stage) =>
        stage.ModalTopBanner() is { } banner && banner.Color("sign_top") is { } top
            ? SignStyle.Room(top, banner.Color("sign_bottom") ?? top)
            : SignStyle.Violet;

    static Skin Hot(Color top, Color bottom) =>
        new()
        {
            Fill = new(top, bottom),
            Radius = 20,
            Highlight = Kit.Shine(.7f),
            Shadow = Kit.SmallShadow,
        };
}
