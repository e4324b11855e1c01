/*
 * Gives a jackpot stage's card a running clock and a jackpot label in its payout row. The label
 * takes no bet, so a change of stake leaves it alone.
 */
namespace Brindlex.Lobby;

public sealed class JackpotLobbyStageDecorator(Stage jackpot) : ILobbyStageDecorator
{
    public bool ShouldShowCollectionEventPointsElsewhere => false;

    public void InitializeClock(ClockWithInfoText clock)
    {
        clock.Active = true;
        clock.SetInfoText("ends_in");
        // Whether the jackpot is always active is passed both as a function and as its value at
        // this moment.
        clock.Initialize(
            () => LimitedTimeStageHelper.GetTimeLeftForStage(jackpot),
            null,
            null,
            () => JackpotHelper.IsJackpotStageAlwaysActive,
            handleOffline: false,
            JackpotHelper.IsJackpotStageAlwaysActive
        );
        clock.StartTicking();
    }

    /// <summary>
    /// Adds a label on each call and clears nothing, so the caller empties the holder first, as
    /// StageCard does.
    /// </summary>
    public void InitializePayout(
        Node holder,
        Action onClick,
        StagePerkLogicFactory logicFactory,
        IBetTier bet,
        GameplaySettings gameplaySettings
    ) => holder.Add(new JackpotPayoutLabel()).AddOnClick(onClick);

    public void RefreshPayoutLabel(IBetTier betTier) { }
}
