/*
 * Answers a card's questions about a collection event from the user's level and the collection's
 * active and scheduled events, which are read at each call so that a refreshed card sees changes.
 */
namespace Brindlex.Lobby;

/// <summary>The card of a collection event.</summary>
public sealed class StageMiniJourneyCollectionLogic(
    User user,
    JourneyCollection journeyCollection,
    Action<JourneyCollection>? onClickAction
) : IStageMiniLogic
{
    bool Unlocked => user.Level >= journeyCollection.UnlockLevel;

    public void OnClickAction() => onClickAction?.Invoke(journeyCollection);

    public string GetReference() => journeyCollection.Reference;

    public string GetName() => journeyCollection.Name;

    public ArtTemplate? GetAnimatableContent() => journeyCollection.LoadAnimatableTemplate();

    public ArtTemplate? GetStageMiniBgContent() =>
        journeyCollection.LoadStageMiniBgContent() ?? user.HighestUnlockedStage.PlainMiniBgContent();

    public bool IsAvailable() => journeyCollection.ActiveEvent != null && Unlocked;

    public string GetAchievementReference() => "";

    public int GetLevelRequirement() => journeyCollection.UnlockLevel;

    /// <summary>
    /// A running event goes before a scheduled one, so the clock shows the end of the first before
    /// the start of the next.
    /// </summary>
    public ITimedFeature? GetTimedFeature() => journeyCollection.ActiveEvent ?? journeyCollection.ScheduledEvent;

    public bool ShouldShowSubscriptionFlag() => false;

    /// <summary>
    /// The level is tested first. With an unlock level of 20, a user at 19 sees Locked even while
    /// the event runs; at 20 the button is there only during the event.
    /// </summary>
    public StageMiniButtonType GetButtonType() =>
        !Unlocked ? StageMiniButtonType.Locked
        : IsAvailable() ? StageMiniButtonType.ActiveJourneyCollection
        : StageMiniButtonType.None;
}
