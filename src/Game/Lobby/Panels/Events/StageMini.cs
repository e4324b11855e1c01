/*
 * Fills a card from its logic and keeps it current while its event or tournament starts and ends.
 * Initialize stores the logic, then UpdateStateMini sets lock, frame and button and passes the
 * timed feature to SetupClock. When the clock reaches its target, TargetPassed either runs
 * UpdateStateMini again or destroys the card. Reference and Unlock read the logic too, so
 * Initialize must come before them.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The card of one event or tournament. It wakes by itself when that starts, and goes when it is over.</summary>
public sealed partial class StageMini : Box
{
    readonly ArtView background;
    readonly ArtView content;
    readonly Box stageDarkenOverlay;
    readonly StageLock lockIcon;
    readonly ZText title;
    readonly Picture stopwatch;
    readonly ZText clockCaption;
    readonly SimpleClock eventClock;
    readonly ZButton playButton;
    readonly Shortcut playKey = new(Key.Enter);
    IStageMiniLogic logic = null!;

    public string Reference => logic.GetReference();

    /// <summary>False when there is no art for it.</summary>
    public bool Initialize(IStageMiniLogic stageMiniLogic)
    {
        logic = stageMiniLogic;
        background.Template = logic.GetStageMiniBgContent();
        content.Template = logic.GetAnimatableContent();
        // UpdateStateMini takes the frame's colours from this template, so it must not run without
        // one. The card is then only half filled, and the caller has to destroy it.
        if (background.Template == null)
            return false;
        Name = nameof(StageMini) + Reference;
        title.Text = logic.GetName();
        lockIcon.Level = logic.GetLevelRequirement();
        UpdateStateMini();
        return true;
    }

    public void Unlock()
    {
        // The level may have been reached before the card was filled, and then UpdateStateMini has
        // hidden the lock. It is closed and shown again so that there is something to open.
        lockIcon.Close();
        lockIcon.Active = true;
        lockIcon.AnimateUnlock(null);
        PlayerAchievementStore.Add(logic.GetAchievementReference(), true);
    }

    void UpdateStateMini()
    {
        var type = logic.GetButtonType();
        var isLocked = type == StageMiniButtonType.Locked;
        lockIcon.Active = isLocked;
        Skin = isLocked ? locked : FrameFor(background.Template!);
        // This is not the same as being locked: an event that is still to come is darkened for a
        // user of sufficient level too, but without the lock.
        stageDarkenOverlay.Active = !logic.IsAvailable();
        playButton.Active = type != StageMiniButtonType.None;
        playButton.Icon = isLocked ? Glyph.Lock : null;
        playKey.Enabled = !isLocked;
        (playButton.Style, playButton.Text) = type switch
        {
            StageMiniButtonType.Locked => (
                Kit.Secondary,
                GetTranslation("level_interpolate", logic.GetLevelRequirement())
            ),
            StageMiniButtonType.InactiveTournament => (Kit.Answer, GetTranslation("event_stage.view_old")),
            _ => (Kit.Primary, GetTranslation("event_stage.play")),
        };
        playButton.SetAction(logic.OnClickAction);
        SetupClock(logic.GetTimedFeature());
    }

    void SetupClock(ITimedFeature? feature)
    {
        eventClock.Active = clockCaption.Active = feature != null;
        // Only made transparent, because ShowCaption reads its Active as the sign of a large card.
        stopwatch.Alpha = feature != null ? 1 : 0;
        if (feature == null)
            return;
        // A feature starting in two hours counts down to its start. Once that has passed,
        // UpdateStateMini leads back here, and the same feature, no longer scheduled, counts down
        // to its end.
        var scheduled = feature.GetScheduled();
        var target = scheduled ? feature.GetStartDate() : feature.GetEndDate();
        eventClock.Initialize(
            () => Tollver.TimeUntil(target),
            () => Tollver.TimeUntil(target) < TimeSpan.Zero,
            () => TargetPassed(feature),
            logic.ShouldShowSubscriptionFlag
        );
        ShowCaption(GetTranslation(scheduled ? "event_stage.starts_in" : "event_stage.ends_in"));
        eventClock.StartTicking();
    }

    // Not from within the clock's tick: a new clock ticks at once, and would report the same moment again.
    void TargetPassed(ITimedFeature feature)
    {
        if (StageHelper.IsOnOrComing(feature))
            this.Delay(0, UpdateStateMini);
        else
            Destroy();
    }
}
