namespace Brindlex.Events;

/// <summary>What the three boxes of a draw share: a panel under its ticket, and making way for one another.</summary>
public abstract class SweepstakesModal : Modal
{
    const float TicketTilt = 3;

    /// <param name="height">Of the panel, which is 580 wide. The ticket lies over its first 100.</param>
    protected SweepstakesModal(float height)
    {
        Overlay.Skin = Kit.DeepDim;
        Panel = new Box { Skin = Kit.Panel, Touchable = true };
        Content.Add(
            new Node
            {
                Place = Centre(580, height, y: -88),
                Children =
                [
                    new Rays { Place = TopCentre(-586, 1120, 1120), HiddenBy = Panel },
                    Panel,
                    Header = new SweepstakesModalHeader { Place = TopCentre(-128, 520, 220), Rotation = TicketTilt },
                    new Sparkle { Place = At(7, -157, 30, 30) },
                    new Sparkle(Kit.Gold) { Place = At(289, -187, 22, 22) },
                    CloseButton = IconButton.Close(),
                ],
            }
        );
        CloseButton.Place = FromRight(-10, -204, 56, 56);
    }

    public override bool HideWhenOtherModalShowsOnTop => true;

    protected Box Panel { get; }
    protected SweepstakesModalHeader Header { get; }
    protected IconButton CloseButton { get; }

    protected override void Activated()
    {
        Header.SlideFrom((0, 120), .45f, Ease.OutBack);
        Header.Animate(-6, TicketTilt, .6f, degrees => Header.Rotation = degrees, Ease.OutBack);
    }
}
