/*
 * Builds the nodes of the journey screen and fills the readonly fields while listing them as
 * children, which is possible because it happens in the constructor. The buttons get their actions
 * later, in Initialize; the arrows also answer to the Up and Down keys.
 */
namespace Brindlex.Lobby;

public sealed partial class StageListSubView
{
    public StageListSubView() =>
        Children = [
            carousel = new Carousel(),
            backButton = new IconButton(Glyph.Back) { Place = At(8, 112, 56, 56) },
            upArrow = Arrow(Glyph.Up, Key.Up, y: 86),
            downArrow = Arrow(Glyph.Down, Key.Down, y: 14),
            new Column(12)
            {
                Place = At(4, 204, 66, 220),
                Children = [.. stageIndicators = [new LimitedTimeStageIndicator(), new ThemedEventStageIndicator()]],
            },
        ];

    // The carousel makes the sound.
    static IconButton Arrow(string glyph, Key key, float y) =>
        new(glyph)
        {
            Place = Centre(56, 56, x: 284, y: y),
            ButtonSound = "",
            Components = [new Shortcut(key)],
        };
}
