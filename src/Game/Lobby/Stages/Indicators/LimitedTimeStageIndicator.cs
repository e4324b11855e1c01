namespace Brindlex.Lobby;

/// <summary>Points to the open limited-time stage that ends soonest.</summary>
public sealed class LimitedTimeStageIndicator : BaseStageIndicator
{
    protected override bool ShouldShowIndicator(Stage? stageInFocus) =>
        stageInFocus is { IsLimitedTimeStage: false }
        && LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(Vesker.User).Count > 0;

    protected override Stage? StageToShow() => LimitedTimeStageHelper.GetStageEndingSoonest(Vesker.User);

    protected override void InitializeNewLogo(Stage stage)
    {
        ShowLogo(stage.ThemedStageIcon() ?? (stage.IsJackpotStage ? "crown" : "stopwatch"), isLocked: false);
        if (Feature.Enabled(Feature.AlwaysActiveJackpotStage))
            return;
        Clock.Active = true;
        Clock.Initialize(
            TimeLeft,
            () => !Unlimited() && TimeLeft() <= TimeSpan.Zero,
            DestroyExistingLogo,
            shouldShowSubscriptionFlag: Unlimited,
            isUnlimited: Unlimited()
        );
        Clock.StartTicking();

        TimeSpan TimeLeft() => LimitedTimeStageHelper.GetTimeLeftForStage(stage);
        bool Unlimited() => LimitedTimeStageHelper.IsUnlimited(stage, Vesker.User);
    }
}
