/*
 * Holds the stage, the user and the settings once, so that each perk of a card is worked out from
 * the same data. Each call builds a new object.
 */
namespace Brindlex.Match;

/// <summary>Makes the "win up to" figures of one stage's card.</summary>
public sealed class StagePerkLogicFactory(
    Stage currentStage,
    Stage husStage,
    User user,
    GameplaySettings gameplaySettings
)
{
    public CurrencyStagePerkLogic CreateCurrencyStagePerkLogic() => new(currentStage, user);

    public CollectibleStagePerkLogic CreateCollectibleStagePerkLogic() => new(currentStage, husStage, gameplaySettings);

    public JourneyMultiplierStagePerkLogic CreateJourneyMultiplierStagePerkLogic() => new(currentStage, husStage, user);

    public IEventPointsStagePerkLogic CreateRewardGeneratorStagePerkLogic() =>
        new RewardGeneratorEventStagePerkLogic(currentStage, user);

    /// <summary>
    /// Both kinds share an interface, so the card need not know which it got. A stage that gives
    /// themed points takes its own event; others take the current collection event.
    /// </summary>
    public IEventPointsStagePerkLogic CreateEventPointsStagePerkLogic() =>
        currentStage.GivesThemedPoints
            ? new ThemedEventPointsStagePerkLogic(currentStage, user, gameplaySettings)
            : new CollectionEventPointsStagePerkLogic(currentStage, husStage, user, gameplaySettings);
}
