/*
 * Holds the track's geometry: markers stand at a fixed step along a strip that scrolls sideways,
 * with the bar running under them. FitStrip sizes the strip and the bar for the number of markers,
 * and ShowProgress turns a count of markers reached into a fill of that bar. FitStrip must
 * therefore run first.
 */
namespace Brindlex.MatchViews;

public sealed partial class EventProgression
{
    const float MarkerStep = 116;
    const float FirstMarkerMiddle = 60;
    const float BarLeft = 4;
    const float BarBeyondLastMarker = 14;

    static readonly Skin panel = Kit.Panel with { Radius = 28 };
    static readonly Skin pointsWell = Kit.Well with { Radius = 22 };

    public EventProgression()
    {
        Skin = panel;
        Place = Centre(600, 128);
        var strip = new Node
        {
            Place = At(0, 0, 464, 128),
            Children = [progressionSlider = new Bar(Bar.Amber), markers = new Node()],
        };
        Children =
        [
            new Box
            {
                Skin = pointsWell,
                Place = At(10, 10, 112, 108),
                Children =
                [
                    eventIcon = new Picture { Place = TopCentre(6, 60, 60) },
                    EventPoints = new ZText("", 28, Kit.Amber, Face.Display)
                    {
                        Place = Across(68, 32, 4),
                        Wrap = false,
                    },
                ],
            },
            Scroller = new ScrollArea(strip, horizontal: true) { Place = Fill(left: 126, right: 6) },
        ];
    }

    /// <summary>
    /// Centres a marker 104 wide on its point: index 0 spans 8 to 112 around 60, index 1 is around
    /// 176.
    /// </summary>
    static Place MarkerPlace(int index) => At(FirstMarkerMiddle - 52 + index * MarkerStep, 12, 104, 110);

    void FitStrip(int count)
    {
        // Five markers put the last middle at 60 + 4 * 116 = 524, the strip's width at 584 and the
        // bar's at 534. With none, the bar is switched off.
        var lastMiddle = FirstMarkerMiddle + (count - 1) * MarkerStep;
        Scroller.Content.Width = lastMiddle + FirstMarkerMiddle;
        progressionSlider.Active = count > 0;
        progressionSlider.Place = At(BarLeft, 74, lastMiddle + BarBeyondLastMarker - BarLeft, 20);
    }

    // The first marker has only half a step of the bar before it.
    void ShowProgress(float markersReached)
    {
        // Half a marker gives 32, midway from 4 to 60; 2.5 markers give 60 + 1.5 * 116 = 234.
        var reach =
            markersReached < 1
                ? float.Lerp(BarLeft, FirstMarkerMiddle, markersReached)
                : FirstMarkerMiddle + (markersReached - 1) * MarkerStep;
        // Reaching the last marker fills the bar completely, including the 14 beyond that marker's
        // middle.
        progressionSlider.Value =
            markersReached >= EventRewardViews.Count ? 1 : (reach - BarLeft) / progressionSlider.Width;
    }
}
