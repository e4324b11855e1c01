/*
 * Serves the cards without a jackpot: it hides the clock and shows a payout that follows the bet.
 * InitializePayout keeps the label that it makes, so that RefreshPayoutLabel can change it in
 * place.
 */
namespace Brindlex.Lobby;

public sealed class SimpleLobbyStageDecorator : ILobbyStageDecorator
{
    StagePayoutLabel? label;

    public bool ShouldShowCollectionEventPointsElsewhere => false;

    public void InitializeClock(ClockWithInfoText clock) => clock.Active = false;

    public void InitializePayout(
        Node holder,
        Action onClick,
        StagePerkLogicFactory logicFactory,
        IBetTier bet,
        GameplaySettings gameplaySettings
    )
    {
        label = holder.Add(new StagePayoutLabel());
        label.Initialize(logicFactory, bet, gameplaySettings);
    }

    /// <summary>
    /// Does nothing until InitializePayout has made the label.
    /// </summary>
    public void RefreshPayoutLabel(IBetTier betTier) => label?.ChangeBet(betTier);
}
