namespace Brindlex.Ui;

/// <summary>
/// The cream box that asks or tells, 560 wide, with the host looking over its upper edge. Its place is the paper's;
/// he takes 194 more above it.
/// </summary>
public class HostBox : Node
{
    readonly HostPaws paws = new() { Place = TopCentre(-16, 168, 52) };

    public HostBox(float height, HostMood mood = HostMood.Neutral, string title = "")
    {
        Place = Centre(560, height, y: -60);
        Touchable = true;
        Children =
        [
            Host = new HostFigure { Place = TopCentre(-194, 210, 228) },
            new Box { Skin = Kit.Paper },
            paws,
            Title = new ZText(title, 44, Kit.Ink, Face.Display) { Place = Across(50, 56, 20) },
        ];
        Mood = mood;
    }

    public HostFigure Host { get; }
    public ZText Title { get; }

    /// <summary>Surprised and thinking, he has his paws at his face.</summary>
    public HostMood Mood
    {
        get => Host.Mood;
        set
        {
            Host.Mood = value;
            paws.Active = value is not (HostMood.Surprised or HostMood.Thinking);
        }
    }

    /// <summary>Takes him from the middle of the edge to one side.</summary>
    public void MoveHost(float right)
    {
        Host.Place = Anchored((.5f, 1), 210, 228, right, 80);
        paws.Place = Anchored((.5f, 1), 168, 52, right, -10);
    }

    /// <summary>He waits behind the paper until <see cref="RaiseHost"/>.</summary>
    public void HideHost()
    {
        Host.Offset = (0, -200);
        paws.Alpha = 0;
    }

    public Tween RaiseHost()
    {
        paws.FadeTo(1, .1f).After(.1f);
        return Host.ShiftTo(0, .36f, Ease.OutBack);
    }
}
