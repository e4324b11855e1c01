/*
 * Checks the way from marked-up text to placed letters: TextMarkup strips or parses the tags, and
 * TextLayout breaks, shortens, aligns and sizes the lines. Most cases measure with a real font, so
 * their expected sizes and widths hold for that font alone. Only the last test needs a running
 * host, because a label replaces its layout over several frames.
 */
namespace Brindlex.Engine.Tests;

public sealed class TextLayoutTests
{
    static readonly Typesetting body = new(Font.Named("OpenSans_700Bold"), 35) { Wrap = true };
    static readonly float[] sizes = [35, 30, 26, 20];

    /// <summary>
    /// A tag stays as plain text if its name is unknown, its colour has the wrong number of digits,
    /// or it closes nothing that is open.
    /// </summary>
    [Theory]
    [InlineData("<color=#f00>red</color> and <b>bold</b>", "red and bold")]
    [InlineData("<size=40><color=white>big</color></size>", "big")]
    [InlineData("1 < 2 <color=#ff000080>and</color> 3 > 2", "1 < 2 and 3 > 2")]
    [InlineData("<colour=red><color=#12345>odd</b><", "<colour=red><color=#12345>odd</b><")]
    public void OnlyKnownTagsLeaveTheText(string text, string read) => Assert.Equal(read, TextMarkup.Plain(text));

    [Fact]
    public void AClosedTagGivesWayToTheOneAroundIt()
    {
        var colors = TextMarkup.Parse("<color=#f00>a<color=#00f>b</color>c</color>d").Select(piece => piece.Color);
        Assert.Equal<Color?>([(Color)0xFF0000, (Color)0x0000FF, (Color)0xFF0000, null], colors);
    }

    /// <summary>
    /// The expected size is the first that fits: the long clue is held back by its height of 80,
    /// "Mediterranean" by its width. The last text fits at no size and gets 26, since least rules
    /// out the 20 in the list.
    /// </summary>
    [Theory]
    [InlineData("Short clue", 500, 100, 35)]
    [InlineData("This river runs through eleven countries before it reaches the sea", 500, 80, 26)]
    [InlineData("Mediterranean", 235, 300, 30)]
    [InlineData("Far too much for so small a box, whatever the size", 100, 30, 26)]
    public void BestFitTakesTheLargestAllowedSizeThatBreaksNoWord(string text, float width, float height, float size) =>
        Assert.Equal(size, TextLayout.BestFit(text, body, width, height, least: 26, sizes).Size);

    [Fact]
    public void AnEllipsisKeepsALongNameOnOneLineInsideItsBox()
    {
        var layout = new TextLayout("Wilhelmina the Well-Read", body with { Wrap = false, Ellipsis = true }, 200, 100);
        Assert.True(layout.IsTruncated);
        Assert.Equal(1, layout.Lines);
        // The lower bound shows that a good part of the name is kept, not just the ellipsis.
        Assert.InRange(layout.Width, 100, 200.5f);
    }

    [Theory]
    [InlineData("You can join the Green Room later and keep it", .6f, false)]
    [InlineData("You can join the Green Room later and keep it", .6f, true)]
    [InlineData("Use this power-up: No penalty", .68f, false)]
    public void AShortTextIsSetNarrowerRatherThanEndInALoneWord(string text, float part, bool ellipsis)
    {
        // Without a width the text stays on one line, which gives the measure for the shares
        // below.
        var whole = new TextLayout(text, body).Width;
        var twoLines = 2 * body.Size * body.LineHeight;
        var layout = new TextLayout(text, body with { Ellipsis = ellipsis }, .85f * whole, twoLines);
        Assert.Equal(2, layout.Lines);
        // Filling the first line up to .85 would leave a short rest; a widest line of at most .6
        // or .68 shows that the words were shared out instead.
        Assert.InRange(layout.Width / whole, part - .12f, part);
    }

    [Theory]
    [InlineData(TextAlign.Left, 0)]
    [InlineData(TextAlign.Centre, .5f)]
    [InlineData(TextAlign.Right, 1)]
    public void LettersTellWhereTheyStand(TextAlign align, float part)
    {
        var layout = new TextLayout("a😀b", body with { Align = align }, 400);
        // Index counts UTF-16 units: the emoji takes two, so b is at 3.
        Assert.Equal([0, 1, 3], layout.Letters.Select(letter => letter.Index));
        Assert.Equal((400 - layout.Width) * part, layout.Letters[0].Position.X, 1);
    }

    [Fact]
    public void ACharacterThatItsFontLacksComesFromAnotherOnceThatIsFound()
    {
        // Elsewhere the drawing library finds one at once.
        if (!OperatingSystem.IsLinux())
            return;
        using var host = new HeadlessHost();
        var cyrillic = World.Add(new Label("Ж", Font.Named("LilitaOne_400Regular"), 60));
        var first = cyrillic.Lines;
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    // The wait runs in real time, but the label can only take up the new font when
                    // a frame is stepped.
                    host.Step();
                    return cyrillic.Lines != first;
                },
                TimeSpan.FromMinutes(1)
            )
        );
        Assert.NotEqual(first.Width, cyrillic.Lines.Width);
    }
}
