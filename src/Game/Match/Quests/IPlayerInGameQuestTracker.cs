namespace Brindlex.Match;

/// <summary>The target of one match's quest and the progress towards it.</summary>
public interface IPlayerInGameQuestTracker
{
    int ProgressRequired { get; }
    int CurrentProgress { get; set; }
    bool Completed { get; }
    InGameQuestUpdateCallbacks UpdateCallbacks { get; }
    InGameQuest Quest { get; }

    /// <summary>The subject or the power-up that the quest is about, for the kinds that pick one.</summary>
    string? TargetReference { get; }

    string Description { get; }
}
