/*
 * Finds out whether the player has collectibles to hand in, and leads through the bank modal to
 * the reward. The two Queue methods check and announce; the handlers registered in HandlePopUps
 * run later and check again before they open the bank. ShowZDBankModal then hands over to
 * ShowCollectibleTierUnlockedModal, whose callbacks record the achievements and the collected
 * money.
 */
namespace Brindlex.Lobby;

// A full set of collectibles is handed in at the bank, and makes the money pot larger.
public sealed partial class LobbyController
{
    void QueueCollectibleFirstCompleteSetAchievement()
    {
        if (AchievementHelper.EligibleForCollectibleFirstCompleteSet())
            Allowance.Ask(ActionType.CollectibleFirstCompleteSetAchievement);
    }

    void QueueCollectibleGathererTiersUnlock()
    {
        // Queued even when no tier can be completed, because the handler also catches up on
        // achievements for tiers already reached.
        if (PlayerCollectibleStore.CanCompleteNextTier())
            Allowance.Ask(ActionType.CollectibleGathererTiersUnlock);
        else
            LobbyPopUps.Queue(ActionType.CollectibleGathererTiersUnlock);
    }

    void TriggerCollectibleFirstCompleteSetAchievement()
    {
        if (AchievementHelper.EligibleForCollectibleFirstCompleteSet())
            ShowZDBankModal();
    }

    void UnlockAchievementsForGatheredTiers()
    {
        // Tiers start at 1 and the current one is included: SetLevel 3 tries 1, 2 and 3. Without a
        // current tier the comparison with null is false and the loop does not run.
        for (var tier = 1; tier <= User.CurrentTier?.SetLevel; tier++)
            TriggerCollectibleGathererTierAchievement(tier);
        if (PlayerAchievementStore.HasCompleted(AchievementType.CollectibleFirstCompleteSet))
            TriggerFullSetBonusReceiveAchievement();
        if (PlayerCollectibleStore.CanCompleteNextTier())
            ShowZDBankModal();
    }

    static void TriggerCollectibleGathererTierAchievement(int tier)
    {
        if (AchievementHelper.EligibleForCollectiveGathererTier(tier))
            PlayerAchievementStore.Add(AchievementType.CollectibleGathererTier(tier), completed: true);
    }

    static void TriggerFullSetBonusReceiveAchievement()
    {
        if (AchievementHelper.EligibleForFullSetBonusReceive())
            PlayerAchievementStore.Add(AchievementType.FullSetBonusReceive, completed: true);
    }

    void ShowZDBankModal()
    {
        // Read before the modal opens, so the callback gets the answer as it stood then.
        var firstSet = AchievementHelper.EligibleForCollectibleFirstCompleteSet();
        BrindlexLogger.CollectibleScreenEnter();
        Modals.ShowZDBankModal(moneyPot, () => ShowCollectibleTierUnlockedModal(firstSet));
    }

    void ShowCollectibleTierUnlockedModal(bool firstSet)
    {
        var tier = User.CurrentTier!;
        Modals.ShowCollectibleTierUnlockedModal(
            tier,
            () =>
            {
                TriggerFullSetBonusReceiveAchievement();
                RecordBankCollected();
            },
            () => TriggerCollectibleGathererTierAchievement(tier.SetLevel)
        );
        if (firstSet)
            Modals.SetUpCollectibleTierUnlockedModalForFTUE();
    }
}
