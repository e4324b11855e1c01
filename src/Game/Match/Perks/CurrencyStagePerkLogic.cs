/*
 * Hands on the stage's reward currency and the most of it that this user can win.
 */
namespace Brindlex.Match;

public sealed class CurrencyStagePerkLogic(Stage stage, User user)
{
    public string ItemReference => stage.RewardCurrencyType;

    public long MaxCurrencyRewarded(GameplaySettings gameplaySettings, IBetTier? bet) =>
        stage.MaxCurrencyRewarded(user, gameplaySettings, bet);
}
