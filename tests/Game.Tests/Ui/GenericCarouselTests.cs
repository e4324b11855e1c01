/*
 * Drags a four-page carousel and reads its page counter once it has settled.
 */
using Brindlex.Engine;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class GenericCarouselTests
{
    /// <summary>
    /// A 200-pixel swipe turns the page in .3 s but not in .6 s. Swiping back from page 1 reaches
    /// page 4 only when looping.
    /// </summary>
    [Theory]
    [InlineData(false, -200, .3, "2/4")]
    [InlineData(false, -200, .6, "1/4")]
    [InlineData(false, 200, .3, "1/4")]
    [InlineData(true, 200, .3, "4/4")]
    public void AQuickSwipeTurnsOnePage(bool loops, float by, double seconds, string page)
    {
        using var host = new HeadlessHost();
        var counter = new ZText();
        var carousel = World.Add(new GenericCarousel { LoopEnabled = loops, PageNumberText = counter });
        carousel.Initialize(Node.Make(4, _ => new Node()));
        host.Step();

        host.Drag(carousel, (by, 0), seconds);
        host.Step(1);

        Assert.Equal(page, counter.Text);
    }
}
