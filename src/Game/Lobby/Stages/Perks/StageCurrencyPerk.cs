/*
 * Shows the most currency that a match can win at the bet, using the amount display inherited from
 * StagePerk.
 */
namespace Brindlex.Lobby;

public sealed class StageCurrencyPerk() : StagePerk(Amount.Bare)
{
    CurrencyStagePerkLogic logic = null!;
    /// <summary>
    /// Kept from Initialize because ChangeBet is given just the bet, while the maximum depends on
    /// the settings too.
    /// </summary>
    GameplaySettings gameplaySettings = null!;

    public override void Initialize(
        StagePerkLogicFactory logicFactory,
        GameplaySettings gameplaySettings,
        IBetTier currentBet
    )
    {
        logic = logicFactory.CreateCurrencyStagePerkLogic();
        this.gameplaySettings = gameplaySettings;
        Icon = ItemIcons.Currency(logic.ItemReference);
        ShowAmount(logic.MaxCurrencyRewarded(gameplaySettings, currentBet), count: false);
    }

    public override void ChangeBet(IBetTier betTier) =>
        ShowAmount(logic.MaxCurrencyRewarded(gameplaySettings, betTier), count: true);
}
