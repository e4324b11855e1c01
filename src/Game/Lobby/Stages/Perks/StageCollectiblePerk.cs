/*
 * Shows the most collectibles that a match can win at the current bet; Initialize must run first,
 * since it creates the logic that ChangeBet asks again.
 */
namespace Brindlex.Lobby;

public sealed class StageCollectiblePerk() : StagePerk(Amount.Bare, "puzzle")
{
    CollectibleStagePerkLogic logic = null!;

    public override void Initialize(
        StagePerkLogicFactory logicFactory,
        GameplaySettings gameplaySettings,
        IBetTier currentBet
    )
    {
        logic = logicFactory.CreateCollectibleStagePerkLogic();
        ShowAmount(logic.MaxCollectibles(currentBet), count: false);
    }

    public override void ChangeBet(IBetTier betTier) => ShowAmount(logic.MaxCollectibles(betTier), count: true);
}
