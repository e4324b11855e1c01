namespace Brindlex.Lobby;

/// <summary>The clock and the payout row of one kind of stage card.</summary>
public interface ILobbyStageDecorator
{
    /// <summary>Whether the card has a ribbon for collection points, besides its payout row.</summary>
    bool ShouldShowCollectionEventPointsElsewhere { get; }

    void InitializeClock(ClockWithInfoText clock);
    void InitializePayout(
        Node holder,
        Action onClick,
        StagePerkLogicFactory logicFactory,
        IBetTier bet,
        GameplaySettings gameplaySettings
    );
    void RefreshPayoutLabel(IBetTier betTier);
}

public static class LobbyStageDecoratorFactory
{
    public static ILobbyStageDecorator Create(Stage stage) =>
        stage.IsJackpotStage ? new JackpotLobbyStageDecorator(stage) : new SimpleLobbyStageDecorator();
}
