/*
 * Runs a room around a stage's event: a derived class passes its data through Initialize, OnOpen
 * takes the event from the stage and binds the buttons, and OnClose runs the two closing
 * callbacks. The order matters, since OnOpen reads Stage, and IsOver reads the event that OnOpen
 * sets. Once the event is no longer active, the base room clicks Back, so that ending takes the
 * same path as a press, log included.
 */
namespace Brindlex.Events;

/// <summary>What the themed and the speed room share: a running event, a bet, and the logs of their buttons.</summary>
public abstract class BettingRoomModal : RoomModal
{
    protected const float DockWithBet = 244;
    const string FtueScreenName = "betting_screen";

    Action? beforeHideAction;

    protected BettingRoomModal()
        : base(DockWithBet) => Betting = Dock.Add(new EventBetting(PlayButton));

    protected EventBetting Betting { get; }
    protected BettingRoomActions Actions { get; private set; } = null!;
    protected Stage Stage { get; private set; } = null!;
    protected User User { get; private set; } = null!;
    protected Event ActiveEvent { get; private set; } = null!;

    protected override bool IsOver => !ActiveEvent.Active;

    public override void OnOpen()
    {
        ActiveEvent = Stage.Event ?? throw new InvalidValueException($"The stage '{Stage}' has no event.");
        BrindlexLogger.EventRoomEnter(ActiveEvent);
        Enter(Stage);
        Frame.Clock.CountDown(ActiveEvent);
        // The tier is read at the press, so Play enters with the bet that is selected by then.
        Bind(PlayButton, () => Actions.Play(Betting.SelectedBetTier));
        Bind(
            Frame.Back,
            () =>
            {
                BrindlexLogger.EventRoomCloseButtonClick(ActiveEvent);
                Actions.Close.Invoke();
            }
        );
        Bind(
            Frame.Info,
            () =>
            {
                BrindlexLogger.EventRoomInfoButtonClick(ActiveEvent.LoggingReference());
                Actions.ShowInfo();
            }
        );
    }

    public override void OnClose()
    {
        beforeHideAction?.Invoke();
        Actions.OnClose?.Invoke();
    }

    protected void Initialize(User user, Stage stage, Action? beforeHideAction, BettingRoomActions actions)
    {
        User = user;
        Stage = stage;
        Actions = actions;
        this.beforeHideAction = beforeHideAction;
    }

    /// <summary>
    /// Needs the ActiveEvent that OnOpen sets, so a derived class can call this only after the base
    /// OnOpen.
    /// </summary>
    protected void LogFirstVisit() =>
        BrindlexLogger.EventRoomFTUEAppear(ActiveEvent.LoggingReference()!, FtueScreenName);
}
