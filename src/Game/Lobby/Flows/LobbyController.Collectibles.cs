namespace Brindlex.Lobby;

// A full set of collectibles is handed in at the bank, and makes the money pot larger.
public sealed partial class LobbyController
{
    static void QueueCollectibleFirstCompleteSetAchievement()
    {
        if (AchievementHelper.EligibleForCollectibleFirstCompleteSet())
            ActionStore.Queue(ActionStore.Lobby, ActionType.CollectibleFirstCompleteSetAchievement, FirstSetPriority);
    }

    void TriggerCollectibleFirstCompleteSetAchievement()
    {
        if (AchievementHelper.EligibleForCollectibleFirstCompleteSet())
            ShowZDBankModal();
        else
            RunQueue();
    }

    void UnlockAchievementsForGatheredTiers()
    {
        for (var tier = 1; tier <= User.CurrentTier?.SetLevel; tier++)
            TriggerCollectibleGathererTierAchievement(tier);
        if (PlayerAchievementStore.HasCompleted(AchievementType.CollectibleFirstCompleteSet))
            TriggerFullSetBonusReceiveAchievement();
        if (PlayerCollectibleStore.CanCompleteNextTier())
            ShowZDBankModal();
        else
            RunQueue();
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
        var firstSet = AchievementHelper.EligibleForCollectibleFirstCompleteSet();
        BrindlexLogger.CollectibleScreenEnter();
        modals.ShowZDBankModal(moneyPot, () => ShowCollectibleTierUnlockedModal(firstSet));
        RunQueue();
    }

    void ShowCollectibleTierUnlockedModal(bool firstSet)
    {
        var tier = User.CurrentTier!;
        modals.ShowCollectibleTierUnlockedModal(
            tier,
            () =>
            {
                TriggerFullSetBonusReceiveAchievement();
                RecordBankCollected();
            },
            () => TriggerCollectibleGathererTierAchievement(tier.SetLevel)
        );
        if (firstSet)
            modals.SetUpCollectibleTierUnlockedModalForFTUE();
    }
}
