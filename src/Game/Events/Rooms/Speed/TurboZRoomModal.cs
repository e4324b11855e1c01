/*
 * Joins the speed mode's bet picker and leaderboards in one room. Initialize stores the data and
 * actions through the base class, and OnOpen reads them back to fill the room, so it must come
 * first.
 */
namespace Brindlex.Events;

/// <summary>The room of the speed mode: its boards and the bet.</summary>
public sealed class TurboZRoomModal : BettingRoomModal
{
    readonly TurboZLeaderboards leaderboards;

    public TurboZRoomModal() =>
        leaderboards = Body.Add(
            new TurboZLeaderboards { Place = Fill(top: RoomFrame.BodyTop, bottom: DockWithBet + 2) }
        );

    public void Initialize(TurboZRoomModalData data, BettingRoomActions actions) =>
        Initialize(data.User, data.Stage, data.BeforeHideAction, actions);

    public override void OnOpen()
    {
        base.OnOpen();
        var tiers = new BetScaleHelper(BetScale.StageTypes.TurboZ).AllBetTiers();
        Betting.Initialize(
            Stage,
            ActiveEvent,
            User,
            SettingStore.GetInt("turboz_bet_default_tier"),
            tiers,
            onBetChange: null
        );
        leaderboards.Prepare(ActiveEvent, Stage, Actions.AuthModalActions);
        // Checked last, so that the explanation opens over a room that is already filled.
        if (!TurboZHelper.ShouldShowInfoModalAsFTUE(ActiveEvent))
            return;
        LogFirstVisit();
        Actions.ShowInfo();
    }
}
