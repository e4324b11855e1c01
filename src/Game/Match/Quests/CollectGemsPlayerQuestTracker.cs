/*
 * Takes progress from the running total of pending collectibles after each clue, against a target
 * scaled by the stage's collectible quantity.
 */
namespace Brindlex.Match;

/// <summary>Counts the collectibles won in this match.</summary>
public sealed class CollectGemsPlayerQuestTracker(InGameQuest quest, Stage stage)
    : PlayerQuestTracker(quest, quest.ProgressRequired * stage.CollectibleQuantity)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks =>
        new((_, _, rewards) => SetProgress(rewards.PendingCollectiblesToGrant.GetTotalQuantity()));
}
