/*
 * Eligibility for the first use decides between the two checks, so they exclude each other: while
 * it holds, the explanation can come only during a match, and afterwards only before one, for
 * types still unseen.
 */
namespace Brindlex.Match;

/// <summary>When power-ups are explained to a new player.</summary>
public static class PowerUpFTUEHelper
{
    public static int QuestionThresholdForInGamePowerUpFTUE =>
        SettingStore.GetInt("question_number_to_show_powerup_ftue");

    public static bool ShouldShowPregamePowerUpFTUEForPowerUp(PowerUpType type) =>
        !AchievementHelper.EligibleForPowerupsFirstUse() && type.IsUnseen();

    public static bool ShouldShowInGamePowerUpFTUE(Logic match) =>
        AchievementHelper.EligibleForPowerupsFirstUse()
        && match.CurrentQuestionNumber >= QuestionThresholdForInGamePowerUpFTUE
        && !match.PowerUpsDisabled
        && match.PowerUps.Count > 0;
}
