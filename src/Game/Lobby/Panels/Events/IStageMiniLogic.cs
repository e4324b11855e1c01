namespace Brindlex.Lobby;

/// <summary>What a card of the events panel stands for.</summary>
public interface IStageMiniLogic
{
    void OnClickAction();
    string GetReference();
    string GetName();

    /// <summary>The art in front of the background, if there is one.</summary>
    ArtTemplate? GetAnimatableContent();

    /// <summary>The card's background, and its colours. Without one there is no card.</summary>
    ArtTemplate? GetStageMiniBgContent();

    bool IsAvailable();

    /// <summary>What is completed when the card unlocks; may be empty.</summary>
    string GetAchievementReference();

    int GetLevelRequirement();
    StageMiniButtonType GetButtonType();
    ITimedFeature? GetTimedFeature();
    bool ShouldShowSubscriptionFlag();
}

public enum StageMiniButtonType
{
    None,
    Locked,
    ActiveEvent,
    ActiveTournament,
    InactiveTournament,
    ActiveJourneyCollection,
}
