namespace Brindlex.Ui;

/// <summary>A clock that says what the time is for inside its pill: "Ends in 2d 14h". 36 to 44 high.</summary>
public class CaptionClock : ClockWithInfoText
{
    /// <summary>Solid, for a clock that lies over a sign or a picture.</summary>
    public static readonly ChipStyle Ringed = Ui.Tag.Dark with
    {
        Skin = new()
        {
            Fill = Kit.Night,
            Radius = Corners.Pill,
            Stroke = Kit.Ring(Kit.Plum5, 2),
        },
        Text = .5f,
    };

    public CaptionClock(string caption = "")
    {
        Info.Text = caption;
        Info.BestFit = false;
    }

    public string Caption
    {
        get => Info.Text;
        set
        {
            Info.Text = value;
            SetInfoTextVisible(true);
        }
    }

    // Caption and time read as one sentence, which "Offline" does not finish.
    bool ShowsCaption => Info.Active && Info.Text != "" && !IsOffline;

    protected override float Lead(float height) => ShowsCaption ? Info.Measure().X + 6 : 0;

    protected override void PlaceLead(float left, float height)
    {
        Info.Alpha = ShowsCaption ? 1 : 0;
        Info.Place = LeftMiddle(left, Info.Measure().X, height);
    }
}
