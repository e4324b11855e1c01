namespace Brindlex.Match;

/// <summary>Advances a stage's mastery, by right answers or by an item for a win, and grants the decoration of a new tier.</summary>
public sealed class StageMasteryUpdater(Stage stage, User user) : DefaultModelSubscriber
{
    readonly int initialTier = stage.MasteryTier;
    int correctlyAnsweredClues;

    /// <summary>0 when the match reached no new tier.</summary>
    public int TierObtainedThisMatch { get; private set; }

    public Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo>? RewardedMasteryItems
    {
        get;
        private set;
    }
    public bool JustCompleted => TierObtainedThisMatch == stage.MasteryTiers.Length;

    public override void AnswerComplete(Logic model, AnswerQuestionResult result)
    {
        if (result.Correct && stage.IsEligibleForStageMastery)
            correctlyAnsweredClues++;
    }

    public override void EndGame(Logic model)
    {
        if (Feature.Disabled(Feature.StageMasteryV3))
            stage.Stats.UpdateCorrectlyAnsweredClues(correctlyAnsweredClues);
        else if (model.PlayerWon())
            RewardedMasteryItems = StageMasteryHelper.GrantMasteryItems(1, stage, initialTier, user);

        var tier = stage.MasteryTier;
        if (tier <= initialTier)
            return;
        TierObtainedThisMatch = tier;
        PlayerDecorationHelper.GrantStageMasteryDecorationIfNotOwned(stage.Reference, tier);
        stage.Stats.UpdateMasteryTier(tier);
    }
}
