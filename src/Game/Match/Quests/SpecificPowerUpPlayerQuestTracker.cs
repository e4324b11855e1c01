/*
 * Adds one when the power-up used is the type fixed at construction; other types leave progress
 * alone.
 */
namespace Brindlex.Match;

/// <summary>Counts the uses of one power-up.</summary>
public sealed class SpecificPowerUpPlayerQuestTracker(InGameQuest quest, PowerUpType type)
    : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override string TargetReference => type.ToString();
    public override InGameQuestUpdateCallbacks UpdateCallbacks => new(OnUsePowerUp: used => CountIf(used == type));

    /// <summary>
    /// The description takes the power-up's name after the number.
    /// </summary>
    protected override object[] DescriptionParameters => [ProgressRequired, type.Name()];
}
