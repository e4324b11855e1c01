namespace Brindlex.Events;

/// <summary>
/// What the rooms of both kinds of collection share: sign, clock, back and info under the top bar; the explanation at the
/// first visit; closing when the event ends; and a new lobby for a player who leaves at a higher level.
/// </summary>
public abstract class CollectionRoomModal : Modal
{
    readonly IconButton closeButton = new(Glyph.Back) { Place = At(20, 128, 52, 52) };
    readonly IconButton infoButton = new(Glyph.Info) { Place = FromRight(20, 128, 52, 52) };
    readonly Sign title = new() { Place = TopCentre(114, 460, 88), FitsText = true };
    readonly CaptionClock clock = new() { Place = TopCentre(192, 36, 36), Style = CaptionClock.Ringed };
    IModalCloseAction closeAction = null!;
    Action infoButtonAction = null!;
    Action? onClosed;
    int originalUserLevel;

    protected CollectionRoomModal()
    {
        Cover = ModalCover.FullScreen;
        Content.Children = [Body, new Valance(), closeButton, infoButton, title, clock];
    }

    /// <summary>For the look: all that lies behind the sign.</summary>
    protected Node Body { get; } = new();

    protected Event CurrentEvent { get; private set; } = null!;
    protected JourneyCollection Collection { get; private set; } = null!;

    /// <summary>
    /// True while the info modal is open, as at a first visit. The room's animations wait for it to close.
    /// </summary>
    protected bool RulesAreShown => FindAbove<ModalHost>()!.IsOpen<CollectionInfoModal>();

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(infoButton, infoButtonAction);
        TopBarPro.ShowBar();
        title.SwingDown();

        var visitedKey = CurrentEvent.Reference + "_collection_room_opened";
        if (ZPlayerPrefs.HasKey(visitedKey))
            return;
        ZPlayerPrefs.SetInt(visitedKey, 1);
        infoButtonAction();
    }

    public override void OnClose()
    {
        if (Vesker.User.Level > originalUserLevel)
            BaseController.TransitionToScene(SceneName.Lobby);
        else
            onClosed?.Invoke();
    }

    /// <param name="onClosed">Follows every way out, the back key too.</param>
    protected void InitializeRoom(Event timed, IModalCloseAction closeAction, Action infoButtonAction, Action? onClosed)
    {
        CurrentEvent = timed;
        Collection = timed.JourneyCollection!;
        this.closeAction = closeAction;
        this.infoButtonAction = infoButtonAction;
        this.onClosed = onClosed;
        originalUserLevel = Vesker.User.Level;
        title.ApplyLook(Collection, Collection.CollectionRoomTitle());
        clock.Initialize(() => timed.Finish - SystemTime.Now, () => !timed.Active);
        clock.SetInfoText("event_stage.ends_in");
        clock.StartTicking();
    }

    protected override void Update()
    {
        if (!CurrentEvent.Active)
            closeAction.Invoke();
    }
}
