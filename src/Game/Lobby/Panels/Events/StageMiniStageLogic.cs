/*
 * Answers a card's questions about a stage that belongs to an event or a tournament, reading its
 * timed feature and the user's progress at each call.
 */
namespace Brindlex.Lobby;

/// <summary>The card of an event's room or of a tournament.</summary>
public sealed class StageMiniStageLogic(User user, Stage stageModel, Action<Stage>? onClickAction) : IStageMiniLogic
{
    public void OnClickAction() => onClickAction?.Invoke(stageModel);

    public string GetReference() => stageModel.Reference;

    public string GetName() => stageModel.Name;

    public ArtTemplate? GetAnimatableContent() => stageModel.LoadAnimatableTemplate();

    /// <summary>
    /// The tournament's own art goes first, then the stage's, then the plain background.
    /// </summary>
    public ArtTemplate? GetStageMiniBgContent() =>
        stageModel.Tournament?.LoadStageMiniBgContent()
        ?? stageModel.LoadStageMiniBgContent()
        ?? stageModel.PlainMiniBgContent();

    /// <summary>
    /// The comparison with true also makes a stage without a timed feature unavailable.
    /// </summary>
    public bool IsAvailable() => GetTimedFeature()?.GetActive() == true && stageModel.IsUnlocked(user);

    public string GetAchievementReference() => AchievementType.StageFactSeen(stageModel);

    public int GetLevelRequirement() => stageModel.UnlockLevel;

    public ITimedFeature? GetTimedFeature() => stageModel.AssociatedTimedFeature;

    public bool ShouldShowSubscriptionFlag() =>
        stageModel.Event is { } timed && PlayerSubscriptionHelper.ShouldShowSubscriptionFlag(timed);

    /// <summary>
    /// The first arm ignores the feature, so a locked stage is Locked whatever is running. After
    /// that, a tournament that is not active still gets a button, through which the old one can be
    /// viewed, while an inactive event gets none.
    /// </summary>
    public StageMiniButtonType GetButtonType() =>
        GetTimedFeature() switch
        {
            _ when !stageModel.IsUnlocked(user) => StageMiniButtonType.Locked,
            Event { Active: true } => StageMiniButtonType.ActiveEvent,
            Tournament timed => timed.GetActive()
                ? StageMiniButtonType.ActiveTournament
                : StageMiniButtonType.InactiveTournament,
            _ => StageMiniButtonType.None,
        };
}
