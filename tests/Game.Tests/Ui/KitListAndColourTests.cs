/*
 * Checks lists, group colours and navigation pages on a headless host, partly through node state
 * and partly through the colour of single drawn pixels. The colour tests put a component on a
 * parent node and look at what its children then look like. The navigation test uses the small
 * Page panel below, which counts how often it is shown.
 */
using Brindlex.Engine;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class KitListAndColourTests : IDisposable
{
    readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ARowsCopyWaitsAtTheEdgeThatTheRowHasLeftBy()
    {
        var list = World.Add(new ScrollList { Place = Centre(640, 300) });
        var rows = Node.Make(30, i => new RankRow { Rank = i + 1 });
        var copy = new RankRow();
        list.Show(rows);
        list.Stick(rows[15], copy);
        // At the top of the list row 15 lies below the view, so its copy waits 116 under the
        // centre. With the last row in view it has left by the top, and the copy waits at +116.
        Assert.Equal((true, -116), (copy.Active, copy.Offset.Y));

        list.Area.ScrollTo(rows[15]);
        host.Step();
        Assert.False(copy.Active);

        list.Area.ScrollTo(rows[29]);
        host.Step();
        Assert.Equal((true, 116), (copy.Active, copy.Offset.Y));

        list.ShowEmpty("Nobody");
        host.Step();
        Assert.True(host.Shows("Nobody"));
        // ShowEmpty takes out the sticky copy together with the rows.
        Assert.Empty(list.FindAll<RankRow>());
    }

    [Fact]
    public void AGroupGreysItsBoxesAndItsTexts()
    {
        var blue = new Color(0, 0, 1);
        var letter = new ZText("I", 400, blue, Face.Display) { Place = At(200, 0, 200, 500), BestFit = false };
        var group = World.Add(new Node { Children = [new Box(blue) { Place = At(0, 0, 100, 100) }, letter] });
        var ended = false;
        group.AddComponent(new Desaturater()).TweenTo(1, .2f, () => ended = true);
        host.StepUntil(() => ended);
        // Grey is taken by brightness, where blue weighs .114: 255 × .114 is about 29, or 1D in
        // hex. The second pixel lies in the stem of the letter I.
        Assert.Equal("#1D1D1D", host.Pixel(50, 50).ToHex());
        Assert.Equal("#1D1D1D", host.Pixel(300, 250).ToHex());
    }

    [Theory]
    [InlineData(BlendMode.Multiply, "#330000")]
    [InlineData(BlendMode.Screen, "#FF3333")]
    [InlineData(BlendMode.Silhouette, "#333333")]
    public void AGroupsColourIsLaidOnItsPicturesInTheChosenWay(BlendMode mode, string expected)
    {
        var holder = World.Add(
            new Node { Children = [new ColorFXImage { Skin = new() { Fill = new Color(1, 0, 0) } }] }
        );
        var group = holder.AddComponent(new ColorFXImageGroup());
        group.SetColorBlendMode(mode);
        group.SetColor(Color.Black);
        // Black mixed .6 of the way from white gives .4, and that mixed .5 from black gives .2, or
        // 33 in hex. On red, Multiply leaves 330000, Screen lifts the empty channels to FF3333,
        // and Silhouette shows the mixed colour alone.
        group.SetInterpolationFromWhite(true, .6f);
        group.SetInterpolationFromBlack(true, .5f);
        Assert.Equal(expected, host.Pixel(50, 50).ToHex());
    }

    [Fact]
    public void PagesAreMadeOnceAndShownOneAtATime()
    {
        var bar = World.Add(new NavigationBar { Place = AcrossBottom(0, 110) });
        var templates = new TemplateDictionary<Page>(new("a", () => new("A", 0)), new("b", () => new("B", 12)));
        var pages = bar.AddComponent(new NavigationPanelController<Page>(bar, World.Add(new Node()), templates));
        pages.CreatePanels();
        // The repeated call must add nothing: the checks below find exactly two panels.
        pages.CreatePanels();
        pages.SelectPanel(0);
        host.Step(.5);
        // Page B reports 12 news items, which its button shortens to 10+.
        Assert.True(host.Shows("10+"));

        host.Tap("B");
        host.Tap("B");
        // The second tap on the page already open does not count as another showing.
        Assert.Equal([(false, 1), (true, 1)], pages.Panels.Select(page => (page.Active, page.Showings)));

        pages.SelectPanel(0);
        Assert.Equal([(true, 2), (false, 1)], pages.Panels.Select(page => (page.Active, page.Showings)));
    }

    sealed class Page(string name, int news) : NavigationPanel
    {
        public int Showings { get; private set; }
        public override string PanelName => name;
        public override string UnselectedIcon => "gear";
        public override NotificationStatus Notification => new(news > 0, news);

        public override void OnShowing() => Showings++;
    }
}
