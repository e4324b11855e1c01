/*
 * Builds the node tree of a card in one of two sizes and holds its colours. The constructor
 * creates every child once and leaves the texts empty; Initialize and UpdateStateMini fill them
 * later. ShowCaption and FrameFor serve that later step, as the clock's place depends on the
 * caption and the frame on the art.
 */
namespace Brindlex.Lobby;

public sealed partial class StageMini
{
    static readonly ChipStyle clockStyle = Amount.Bare with { Color = Kit.Gold, Text = .86f, Icon = .9f };
    static readonly Skin locked = Frame(0x6E5F80, 0x463A56, 0x2A2136);

    /// <param name="large">The first card of the panel, 600 x 312; the others are 292 x 236.</param>
    public StageMini(bool large)
    {
        var radius = large ? 30 : 21;
        Place = large ? Centre(600, 312) : Centre(292, 236);
        Children =
        [
            new Node
            {
                // The picture ends just above the title: on the large card it runs from 8 to 204
                // and the title starts at 208, on a small one from 8 to 132 with the title at 136.
                Place = Across(8, large ? 196 : 124, 8),
                Children =
                [
                    background = new ArtView { Radius = radius },
                    content = new ArtView(),
                    stageDarkenOverlay = new Box(Kit.Night.Fade(.4f), radius),
                    lockIcon = new StageLock(radius, small: true),
                ],
            },
            title = ZText.Title("", large ? 42 : 28, large ? At(26, 208, 350, 46) : At(16, 136, 260, 34)),
            stopwatch = new Picture("stopwatch") { Place = At(26, 257, 28, 28), Active = large },
            clockCaption = new ZText("", large ? 18 : 15)
            {
                Place = large ? At(60, 256, 84, 30) : At(16, 172, 120, 20),
                Align = TextAlign.Left,
            },
            eventClock = new SimpleClock(picture: null)
            {
                Style = clockStyle,
                Place = large ? At(110, 257, 28, 28) : At(16, 191, 28, 28),
                Align = TextAlign.Left,
            },
            playButton = new ZButton(Kit.Primary)
            {
                Place = large ? At(384, 214, 200, 78) : FromRight(10, 170, 132, 50),
                Components = [playKey],
            },
        ];
        title.Align = TextAlign.Left;
        title.Wrap = false;
    }

    // On the large card caption and time are one line.
    void ShowCaption(string caption)
    {
        // The text must be set before it is measured. The 68 is the caption's left edge of 60 and
        // a gap of 8, so a caption 80 wide puts the clock at 148. The stopwatch is active only on
        // the large card, which makes it the test for size here.
        clockCaption.Text = caption;
        if (stopwatch.Active)
            eventClock.Place = At(68 + clockCaption.Measure().X, 257, 28, 28);
    }

    /// <summary>
    /// Each colour falls back by itself, so art that names only some of them still gets a full
    /// frame.
    /// </summary>
    static Skin FrameFor(ArtTemplate art) =>
        Frame(art.Color("top") ?? 0x6A3BD0, art.Color("bottom") ?? 0x43209A, art.Color("lip") ?? 0x2A1266);

    static Skin Frame(Color top, Color bottom, Color lip) =>
        Kit.Frame with
        {
            Fill = new(top, bottom),
            Radius = 30,
            Lip = new(8, lip),
            Shadow = Kit.SmallShadow,
        };
}
