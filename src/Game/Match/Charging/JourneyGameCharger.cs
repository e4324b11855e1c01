/*
 * Prices a match by the user's level at the time of reading. While either eligibility check holds,
 * the spender is not called at all and an amount of 0 is returned, though the cost still reports
 * the full fee.
 */
namespace Brindlex.Match;

public sealed class JourneyGameCharger(Stage stage, User user, IBetTier? betTier) : GameCharger
{
    public override GameCost Cost => stage.Cost(user.Level, betTier);

    /// <summary>A new player's first matches are free.</summary>
    public override GameCost Charge(ICurrencySpender spender) =>
        AchievementHelper.EligibleForGameFirstShowFinished() || AchievementHelper.EligibleForGameSecondShowFinished()
            ? Cost with
            {
                Amount = 0,
            }
            : base.Charge(spender);
}
