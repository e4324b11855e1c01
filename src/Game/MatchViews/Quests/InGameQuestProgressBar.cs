namespace Brindlex.MatchViews;

/// <summary>How far a mini challenge has come. It holds back what the player has not yet seen until that can be shown moving.</summary>
public sealed class InGameQuestProgressBar : Node
{
    readonly SimpleProgressBar progressBar;
    InGameQuestData data = null!;

    public InGameQuestProgressBar(float textSize = 18) => progressBar = Add(new SimpleProgressBar(Bar.Rose, textSize));

    public void Initialize(InGameQuestData questData)
    {
        data = questData;
        progressBar.Initialize(data.Tracker.ProgressRequired);
        if (data.UnSeenProgressExists)
            progressBar.SetProgress(data.LastSeenProgress);
        else
            RefreshState();
    }

    public void RefreshState()
    {
        progressBar.SetProgress(data.GetProgressAndMarkLastSeenProgress());
        if (!data.Tracker.Completed)
            return;
        progressBar.SetComplete(true);
        progressBar.SetDefaultCompletedText();
    }

    public void AnimateProgress(Action? onComplete = null)
    {
        var done = RefreshState + onComplete;
        if (data.UnSeenProgressExists)
            progressBar.AnimateProgress(data.GetProgressAndMarkLastSeenProgress(), onComplete: done);
        else
            done!();
    }
}
