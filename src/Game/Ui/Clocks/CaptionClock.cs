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

    protected override float Lead(float height) => Info.Active && Info.Text != "" ? Info.Measure().X + 6 : 0;

    protected override void PlaceLead(float left, float height) =>
        Info.Place = LeftMiddle(left, Info.Measure().X, height);
}
