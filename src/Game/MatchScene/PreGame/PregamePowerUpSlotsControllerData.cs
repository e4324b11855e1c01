namespace Brindlex.MatchScene;

/// <summary>What the reels need of the match that they come before.</summary>
public sealed record PregamePowerUpSlotsControllerData
{
    public required ILogger Logger { get; init; }
    public required IGameTheme Theme { get; init; }
    public required Logic Model { get; init; }
    public required IMode Mode { get; init; }
    public required Stage Stage { get; init; }
    public required PregamePowerUpSlotsLogic SlotsLogic { get; init; }

    /// <summary>Leaves the screen, and calls what it is given once that is out of sight.</summary>
    public required Action<Action> PlayBtnAction { get; init; }
    public required Action<List<PowerUpType>> ShowInfoModalAction { get; init; }
    public required Action<PowerUpType, Action> ShowUnseenPowerUpModalAction { get; init; }
    public required Action ShowSlotsInfoModalAction { get; init; }
    public required Action<ImpulsePurchaseModalData> ShowImpulsePurchaseModal { get; init; }
    public required bool PowerupRespinEnabled { get; init; }
}
