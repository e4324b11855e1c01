using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The card of one event or tournament. It wakes by itself when that starts, and goes when it is over.</summary>
public sealed class StageMini : Box
{
    readonly Picture background = new(null, Fit.Cover, radius: 32),
        content = new() { Place = Centre(150, 150) };
    readonly Box stageDarkenOverlay = new(Kit.Night.Fade(.4f), 32);
    readonly StageLock lockIcon = new(32);
    readonly ZText title = ZText.Title("", 35, FromBottom(28, 26, 340, 64));
    readonly ClockWithInfoText eventClock = new() { Place = FromRight(24, 40, 0, 40), Align = TextAlign.Right };
    readonly ZButton playButton = new(Kit.Primary) { Place = FromBottomRight(24, 24, 190, 68) };
    IStageMiniLogic logic = null!;

    public StageMini()
    {
        Skin = Kit.Frame;
        Place = Centre(600, 330);
        title.Align = TextAlign.Left;
        eventClock.Info.Color = Kit.Cream;
        eventClock.Info.Shadow = new(0, 1, 4, Kit.Night);
        var art = new Node
        {
            Place = Across(8, 216, 8),
            Children = [background, content, stageDarkenOverlay, lockIcon],
        };
        Children = [art, title, eventClock, playButton];
    }

    public string Reference => logic.GetReference();

    /// <summary>False when there is no art for it.</summary>
    public bool Initialize(IStageMiniLogic stageMiniLogic)
    {
        logic = stageMiniLogic;
        background.Path = logic.GetStageMiniBgContent();
        content.Path = logic.GetAnimatableContent();
        if (background.Path == null)
            return false;
        Name = nameof(StageMini) + Reference;
        title.Text = logic.GetName();
        lockIcon.Level = logic.GetLevelRequirement();
        UpdateStateMini();
        return true;
    }

    public void Unlock()
    {
        lockIcon.Close();
        lockIcon.Active = true;
        lockIcon.UnlocksAt.Active = false;
        lockIcon.AnimateUnlock(null);
        PlayerAchievementStore.Add(logic.GetAchievementReference(), true);
    }

    void UpdateStateMini()
    {
        var type = logic.GetButtonType();
        var locked = type == StageMiniButtonType.Locked;
        lockIcon.Active = locked;
        stageDarkenOverlay.Active = !logic.IsAvailable();
        playButton.Active = type != StageMiniButtonType.None;
        playButton.Icon = locked ? Glyph.Lock : null;
        (playButton.Style, playButton.Text) = type switch
        {
            StageMiniButtonType.Locked => (
                Kit.Secondary,
                GetTranslation("level_interpolate", logic.GetLevelRequirement())
            ),
            StageMiniButtonType.InactiveTournament => (Kit.Secondary, GetTranslation("event_stage.view_old")),
            _ => (Kit.Primary, GetTranslation("event_stage.play")),
        };
        playButton.SetAction(logic.OnClickAction);
        SetupClock(logic.GetTimedFeature());
    }

    void SetupClock(ITimedFeature? feature)
    {
        eventClock.Active = feature != null;
        if (feature == null)
            return;
        var scheduled = feature.GetScheduled();
        var target = scheduled ? feature.GetStartDate() : feature.GetEndDate();
        eventClock.Initialize(
            () => Tollver.TimeUntil(target),
            () => Tollver.TimeUntil(target) < TimeSpan.Zero,
            () => TargetPassed(feature),
            logic.ShouldShowSubscriptionFlag
        );
        eventClock.SetInfoText(scheduled ? "event_stage.starts_in" : "event_stage.ends_in");
        eventClock.StartTicking();
    }

    // Not from within the tick: a new clock ticks at once, and would find the same moment again.
    void TargetPassed(ITimedFeature feature)
    {
        if (StageHelper.IsOnOrComing(feature))
            this.Delay(0, UpdateStateMini);
        else
            Destroy();
    }
}
