/*
 * Holds the target and progress of a quest, while subclasses supply the callbacks that move it.
 * They normally go through CountIf or SetProgress, which stop changing progress once the target is
 * met.
 */
namespace Brindlex.Match;

/// <summary>What the kinds of quest have in common.</summary>
public abstract class PlayerQuestTracker(InGameQuest quest, float progressRequired) : IPlayerInGameQuestTracker
{
    public InGameQuest Quest => quest;
    /// <summary>
    /// Rounded down, so a scaled target of 7.9 asks for 7.
    /// </summary>
    public int ProgressRequired { get; } = progressRequired.FloorToInt();
    public int CurrentProgress { get; set; }
    public virtual bool Completed => CurrentProgress >= ProgressRequired;
    public virtual string? TargetReference => null;
    public abstract InGameQuestUpdateCallbacks UpdateCallbacks { get; }
    public string Description =>
        TranslationStore.GetTranslation(quest.DescriptionTranslationKey, DescriptionParameters);

    protected virtual object[] DescriptionParameters => [ProgressRequired];

    /// <summary>A target once reached stays reached.</summary>
    protected void SetProgress(int progress)
    {
        // Tests the old value, not the new one: with a target of 10, going from 8 to 12 stores 12,
        // and later calls change nothing.
        if (CurrentProgress < ProgressRequired)
            CurrentProgress = progress;
    }

    protected void CountIf(bool counts)
    {
        if (counts)
            SetProgress(CurrentProgress + 1);
    }
}
