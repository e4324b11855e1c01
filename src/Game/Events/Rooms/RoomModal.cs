namespace Brindlex.Events;

/// <summary>What every event room is: a whole screen under the top bar, with a stage's set, its sign and a dock with Play.</summary>
public abstract class RoomModal : Modal
{
    readonly ArtView topBanner;

    /// <param name="studio">The set shows the host and the podiums too.</param>
    protected RoomModal(float dockHeight, bool studio = false)
    {
        Cover = ModalCover.FullScreen;
        Overlay.Skin = null;
        Animator = new StateMachineModalContentAnimator(
            new Animator
            {
                ["PopIn"] = new Clip(.16f).Fade(Content, 0, 1),
                ["Hide"] = new Clip(.16f).Fade(Content, 1, 0),
            }
        );
        Content.Children =
        [
            Frame = new RoomFrame("home", studio: studio),
            Body = new Node(),
            Dock = new Dock(dockHeight) { Children = [PlayButton = new RoomPlayButton()] },
        ];
        topBanner = Frame.OnSet.Add(new ArtView { Place = Frame.Art.Place, Active = !studio });
    }

    public override string OpeningSound => "eventCardZoom";

    protected RoomFrame Frame { get; }

    /// <summary>As large as the screen, between the frame and the dock.</summary>
    protected Node Body { get; }
    protected Dock Dock { get; }
    protected RoomPlayButton PlayButton { get; }

    /// <summary>Nobody can play here any more. The room then presses its own close button, as soon as that is in reach.</summary>
    protected abstract bool IsOver { get; }

    /// <summary>For <see cref="Modal.OnOpen"/>.</summary>
    protected void Enter(Stage stage)
    {
        var banner = stage.ModalTopBanner();
        topBanner.Template = banner;
        Frame.Art.Scenery = stage.Scenery();
        Frame.Art.Active = banner == null || !topBanner.Active;
        Frame.Style = RoomSkins.SignOf(stage);
        Frame.Sign.Text = stage.Name;
        Frame.Sign.SwingDown();
        Dock.SlideUp();
        TopBarPro.ShowBar(new() { SkipAnimation = true });
    }

    protected override void Update()
    {
        if (IsOver && Input.Reaches(Frame.Back))
            Frame.Back.Click();
    }
}
