/*
 * Chooses the limited-time stage for the indicator and what stands below its button: a
 * subscription flag for unlimited access, otherwise a countdown, unless the always-active jackpot
 * feature is on. It shows only while a regular stage is in focus.
 */
namespace Brindlex.Lobby;

/// <summary>Points to the open limited-time stage that ends soonest.</summary>
public sealed class LimitedTimeStageIndicator : BaseStageIndicator
{
    // No wider than the button: the stages begin beside it.
    static readonly ChipStyle flag = Badge.Amber with { Margin = .15f };

    Node? subscriptionFlag;

    protected override bool ShouldShowIndicator(Stage? stageInFocus) =>
        stageInFocus is { IsLimitedTimeStage: false }
        && LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(Vesker.User).Count > 0;

    protected override Stage? StageToShow() => LimitedTimeStageHelper.GetStageEndingSoonest(Vesker.User);

    protected override void InitializeNewLogo(Stage stage)
    {
        ShowLogo(stage.ThemedStageIcon() ?? (stage.IsJackpotStage ? "crown" : "stopwatch"), isLocked: false);
        var unlimited = LimitedTimeStageHelper.IsUnlimited(stage, Vesker.User);
        // Created on first need and then reused; it shares the clock's place, so it is switched
        // off for stages that are not unlimited.
        if (unlimited)
            subscriptionFlag ??= Add(new SubscriptionFlag { Place = BottomCentre(0, 0, 26), Style = flag });
        subscriptionFlag?.Active = unlimited;
        if (unlimited || Feature.Enabled(Feature.AlwaysActiveJackpotStage))
            return;
        Clock.Active = true;
        // At zero the indicator hides and forgets its stage, so the next OnFocus chooses again.
        Clock.Initialize(TimeLeft, () => TimeLeft() <= TimeSpan.Zero, DestroyExistingLogo);
        Clock.StartTicking();

        TimeSpan TimeLeft() => LimitedTimeStageHelper.GetTimeLeftForStage(stage);
    }
}
