namespace Brindlex.Ui;

/// <summary>The way to a running event's stage, with the time it has left. It goes when the event ends.</summary>
public sealed class EventIcon : ZButton
{
    readonly SimpleClock clock = new(picture: null) { Place = BottomCentre(-26, 30, 30) };
    Stage? eventStage;

    public EventIcon()
        : base(Kit.Accent)
    {
        Place = Centre(84, 84);
        Active = false;
        Add(clock);
        AddComponent(new GenericShineAnimator(this) { AutoStart = true });
    }

    public void Initialize(Stage stage, Event activeEvent, Action onClick)
    {
        eventStage = stage;
        Icon = activeEvent.Icon() ?? "trophy";
        SetAction(onClick);
        clock.Initialize(() => activeEvent.Finish - SystemTime.Now, () => !activeEvent.Active, Hide);
        Show();
    }

    public void Show()
    {
        Active = true;
        clock.StartTicking();
    }

    public void Hide() => Active = false;

    /// <summary>It is not needed while its own stage is in focus.</summary>
    public void ToggleBasedOnStageFocused(Stage? focused)
    {
        if (focused != null && focused.Reference == eventStage?.Reference)
            Hide();
        else
            Show();
    }
}
