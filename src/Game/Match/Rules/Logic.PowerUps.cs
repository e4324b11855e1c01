/*
 * Decides whether a power-up may be used on the open clue, charges for it and switches it on.
 * CanUsePowerUp holds the rules; UsePowerUp pays and adds the type to the pool, which
 * AnswerQuestion consults when it scores. DoOnQuestionEnd resets the pool and the mark that limits
 * a clue to one power-up.
 */
namespace Brindlex.Match;

/// <summary>Power-ups on the open clue.</summary>
public sealed partial class Logic
{
    bool powerUpUsedDuringQuestion;

    /// <summary>Those that the player brought to the match.</summary>
    public List<GamePowerUp> PowerUps { get; set; } = [];

    public PowerUpSettings AvailablePowerUpSettings { get; set; } = null!;
    public PowerUpPool PowerUpPool { get; private set; } = null!;
    public bool HasUsedPowerUpDuringGame { get; private set; }

    public bool PowerUpsDisabled => InWageredClue;

    public GamePowerUp.UsageContext PowerUpUsageContext =>
        InDailyDoubleMode ? GamePowerUp.UsageContext.DailyDouble
        : InFinalBrindlex ? GamePowerUp.UsageContext.FinalBrindlex
        : GamePowerUp.UsageContext.Regular;

    public bool AvailablePowerUpsExist =>
        InDailyDoubleMode
            ? AvailablePowerUpSettings.DailyDoublePowerUpsActive
            : !InFinalBrindlex || AvailablePowerUpSettings.FinalBrindlexPowerUpsActive;

    /// <summary>Whether the rules allow it now, its price aside.</summary>
    public bool CanUsePowerUp(GamePowerUp powerUp) =>
        (!powerUpUsedDuringQuestion || AvailablePowerUpSettings.MultiplePowerUpsActive)
        && (!InFinalBrindlex || AvailablePowerUpSettings.FinalBrindlexPowerUpsActive)
        && (powerUp.PowerUp.Type != PowerUpType.Bomb || OpenQuestion.HasVisibleWrongAnswer);

    /// <summary>False, and nothing changes, when it is not allowed or cannot be paid.</summary>
    public bool UsePowerUp(GamePowerUp powerUp)
    {
        if (!CanUsePowerUp(powerUp))
            return false;
        // Read once, so that the price and the recorded use refer to the same kind of clue.
        var context = PowerUpUsageContext;
        var price = powerUp.Cost(context);
        var reason = InWageredClue ? CurrencySpendReason.DdAndFzPowerUps : CurrencySpendReason.PowerUpPurchase;
        // The charge is the last step that can refuse, so no one pays for a power-up that the
        // rules forbid. A price of 0 skips the spender.
        if (price > 0 && !CurrencySpender.Charge(reason, Item.HARD_CURRENCY, price))
            return false;

        var type = powerUp.PowerUp.Type;
        PowerUpPool.Add(type);
        powerUpUsedDuringQuestion = true;
        HasUsedPowerUpDuringGame = true;
        powerUp.Use(context);
        PowerUpStore.MarkUsed(type);
        // Announced last, so that subscribers find the power-up already in the pool.
        Notify(subscriber => subscriber.UsePowerUp(this, type));
        return true;
    }
}
