namespace Brindlex.App;

/// <summary>One hint of the host: <c>new VeskerModalData { Message = new("ftue.choose_clues") }</c>.</summary>
public sealed record VeskerModalData
{
    /// <summary>The line that tells where to tap: one text, or two with a picture between them.</summary>
    public readonly record struct TapMessageData
    {
        public TapMessageData(Translateable tapAnywhereText) => TapAnywhereText = tapAnywhereText;

        public TapMessageData(Translateable tapAnIconTextLeft, Translateable tapAnIconTextRight, string? tapAnIconImage)
        {
            TapAnIconTextLeft = tapAnIconTextLeft;
            TapAnIconTextRight = tapAnIconTextRight;
            TapAnIconImage = tapAnIconImage;
        }

        public Translateable? TapAnywhereText { get; }
        public Translateable? TapAnIconTextLeft { get; }
        public Translateable? TapAnIconTextRight { get; }
        public string? TapAnIconImage { get; }
    }

    public Translateable Message { get; init; }
    public string Position { get; init; } = VeskerModal.PositionDefault;

    /// <summary>Buttons of the screen that close the hint; they must be lifted. With none, a tap anywhere closes it.</summary>
    public IReadOnlyList<ZButton>? CloseButtons { get; init; }
    public FTUEArrowData ArrowData { get; init; }
    public bool CallCloseButtonOriginalActions { get; init; } = true;
    public TapMessageData TapMessage { get; init; } = new(new Translateable("ftue.tap_to_dismiss"));

    /// <summary>Whether the back key closes it. With close buttons it never does.</summary>
    public bool IsDismissible { get; init; } = true;
}
