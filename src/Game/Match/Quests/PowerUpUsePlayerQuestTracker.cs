/*
 * Adds one for every power-up used, of whatever type, and ignores answers.
 */
namespace Brindlex.Match;

/// <summary>Counts power-ups used.</summary>
public sealed class PowerUpUsePlayerQuestTracker(InGameQuest quest) : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks => new(OnUsePowerUp: _ => CountIf(true));
}
