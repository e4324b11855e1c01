/*
 * Owns the three ribbons of a stage. Initialize lets each decide whether it is active, then orders
 * the active ones by priorities from the settings; bet changes reach just those.
 */
namespace Brindlex.Lobby;

/// <summary>The ribbons of what is running on a stage, lowest priority first.</summary>
public sealed class StageRibbons : Node
{
    static readonly ChipStyle normal = Ui.Tag.Ribbon with
    {
        Skin = Ui.Tag.Ribbon.Skin! with { Fill = new(0xB8225C, 0x951650) },
    };

    readonly StageCollectionEventRibbon collectionPoints = new(rewardGenerator: false),
        rewardGenerators = new(rewardGenerator: true);
    readonly StageJourneyMultiplierRibbon journeyMultiplier = new();
    List<StagePerk> activeRibbonList = [];

    /// <summary>
    /// Asks the ribbons again, since ToggleCollectionPointsRibbon can switch one off after the list
    /// was made.
    /// </summary>
    public bool AnyShown => Active && activeRibbonList.Exists(ribbon => ribbon.Active);

    /// <param name="line">The row or column that holds them.</param>
    public StageRibbons(Line line)
    {
        Add(line).Children = [journeyMultiplier, collectionPoints, rewardGenerators];
        // Nothing shows until Initialize has asked each ribbon's logic.
        foreach (var ribbon in line.Children)
            ribbon.Active = false;
    }

    public void Initialize(
        Stage stageModel,
        Stage husModel,
        StagePerkLogicFactory perkFactory,
        IBetTier currentBet,
        GameplaySettings gameplaySettings
    )
    {
        StagePerk[] all = [journeyMultiplier, collectionPoints, rewardGenerators];
        foreach (var ribbon in all)
        {
            ribbon.Style = stageModel == husModel ? Ui.Tag.Ribbon : normal;
            ribbon.Initialize(perkFactory, gameplaySettings, currentBet);
        }
        // The cast gives null for the journey multiplier, so its static priority is used instead.
        // With 30 for the multiplier and 10 for collection points, the points get index 0 and the
        // multiplier index 1.
        activeRibbonList = all.Where(ribbon => ribbon.IsActive)
            .SortedBy(ribbon =>
                (ribbon as StageCollectionEventRibbon)?.GetPriority() ?? StageJourneyMultiplierRibbon.GetPriority()
            );
        for (var i = 0; i < activeRibbonList.Count; i++)
            activeRibbonList[i].SiblingIndex = i;
    }

    public void OnBetTierChanged(IBetTier betTier)
    {
        foreach (var ribbon in activeRibbonList)
            ribbon.ChangeBet(betTier);
    }

    /// <summary>
    /// Changes visibility alone; the list and its order stay as Initialize made them.
    /// </summary>
    public void ToggleCollectionPointsRibbon(bool on) => collectionPoints.Active = on;
}
