namespace Brindlex.Ui;

/// <summary>The first line of a screen that covers the lobby, 84 high: back, a gold title and, if asked for, info.</summary>
public sealed class ScreenHeader : Node
{
    public ScreenHeader(string title = "", bool info = false, TextAlign align = TextAlign.Centre)
    {
        Place = Across(0, 84);
        Children =
        [
            Back = IconButton.Back(),
            Title = ZText.Title(title, 44, Across(14, 56, 90), Kit.Gold),
            Info = new IconButton(Glyph.Info) { Place = FromRight(16, 14, 56, 56), Active = info },
        ];
        Title.Align = align;
        Title.Wrap = false;
    }

    public IconButton Back { get; }
    public ZText Title { get; }
    public IconButton Info { get; }
}
