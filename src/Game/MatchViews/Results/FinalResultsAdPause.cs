namespace Brindlex.MatchViews;

/// <summary>The moment after the rewards in which an advertisement is offered for more event points. However it ends, it ends once.</summary>
public sealed class FinalResultsAdPause : Node
{
    Action? resume;
    Routine? timeOut;

    public FinalResultsAdPause()
    {
        Place = AcrossBottom(48, 92, 20);
        Active = false;
        Children =
        [
            AdButton = new RewardedAdButton(TranslationStore.GetTranslation("results.more_points"), Kit.Premium)
            {
                Place = LeftMiddle(0, 292, 92),
                Active = false,
            },
            ContinueButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("continue"))
            {
                Place = RightMiddle(0, 292, 92),
                UIEventName = "continue",
                Components = [new Shortcut(Key.Enter)],
            },
        ];
        ContinueButton.SetAction(ResumeAnimationsAfterRewards);
    }

    public RewardedAdButton AdButton { get; }
    public ZButton ContinueButton { get; }

    /// <summary>Brings the advertisement's button up to date.</summary>
    public Action? ShowAdButton { get; set; }

    public void Begin(Action onComplete)
    {
        resume = onComplete;
        ShowAdButton?.Invoke();
        this.RiseIn();
        timeOut = Schedule(
            SettingStore.GetFloat("rewarded_ads_collection_event.animation_pause_seconds"),
            ResumeAnimationsAfterRewards
        );
    }

    /// <summary>For an advertisement that starts: the pause now lasts until it is resumed.</summary>
    public void PauseAutoContinueForAds()
    {
        timeOut?.Stop();
        Active = false;
    }

    public void ResumeAnimationsAfterRewards()
    {
        PauseAutoContinueForAds();
        ActionExtensions.InvokeOnce(ref resume);
    }
}
