namespace Brindlex.Lobby;

/// <summary>Says why a stage cannot be played yet, and may point at what would change that.</summary>
public sealed class StageLockedModal : Modal
{
    readonly NoticeBox box;
    readonly ZButton closeButton;
    readonly FTUEArrow arrow;
    ModalData data = null!;
    IModalCloseAction closeAction = null!;

    public StageLockedModal() =>
        Content.Children = [
            box = new NoticeBox(HostMood.Thinking) { Children = [closeButton = NoticeBox.MainButton("ok")] },
            arrow = new FTUEArrow(),
        ];

    public void Initialize(ModalData data, IModalCloseAction closeAction)
    {
        this.data = data;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        box.Title.Text = data.Title.Translate();
        box.Text = data.Description.Translate();
        // Low enough to leave the card's lock sign in sight, which is lifted above it.
        box.Place = Centre(box.Width, box.Height, y: -352);
        if (data.ArrowData.ThingToPointAt is { } target)
            arrow.PointAt(target, data.ArrowData.Rotation);
        Bind(closeButton, closeAction);
        Bind(Overlay, closeAction);
    }

    public override void OnClose() => arrow.Reset();
}
