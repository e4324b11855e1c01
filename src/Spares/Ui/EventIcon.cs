/*
 * Shows an event's pictures with a chip for the time left, and starts hidden. Initialize stores
 * the stage and the event, sets pictures and click action, then shows the icon. After that
 * ToggleBasedOnStageFocused hides or shows it as the focus moves, while Update renews the time and
 * hides it once the event is no longer active.
 */
namespace Brindlex.Ui;

/// <summary>The way to a running event's stage, with the time it has left. It goes when the event ends.</summary>
public sealed class EventIcon : ZButton
{
    readonly Picture mainButtonImage = new(null, Fit.Cover, radius: 20);
    readonly Picture smallIcon = new() { Place = Centre(60, 60) };
    readonly Chip timeRemaining = new(Ui.Tag.Dark, 30, "") { Place = BottomCentre(-26, 30, 30) };
    Stage? eventStage;
    Event? activeEvent;

    public EventIcon()
        : base(Kit.Accent)
    {
        Place = Centre(84, 84);
        Active = false;
        Content = [mainButtonImage, smallIcon];
        Add(timeRemaining);
        AddComponent(new GenericShineAnimator(this) { AutoStart = true });
    }

    public void Initialize(Stage stage, Event activeEvent, Action onClick)
    {
        eventStage = stage;
        this.activeEvent = activeEvent;
        smallIcon.Path = activeEvent.Icon() ?? "trophy";
        mainButtonImage.Path = activeEvent.ButtonImage();
        SetAction(onClick);
        // Comes last because Show writes the remaining time from the event stored above.
        Show();
    }

    public void Show()
    {
        Active = true;
        SetTimeRemainingText();
    }

    public void Hide() => Active = false;

    /// <summary>It is not needed while its own stage is in focus.</summary>
    public void ToggleBasedOnStageFocused(string? stageReference)
    {
        // Without the null check, having no stage in focus would match an icon that has no stage
        // yet, and hide it.
        if (stageReference != null && stageReference == eventStage?.Reference)
            Hide();
        else
            Show();
    }

    public void ToggleBasedOnStageFocused(Stage? focused) => ToggleBasedOnStageFocused(focused?.Reference);

    /// <summary>
    /// The cast drops fractions of a second, so 59.9 seconds count as 59.
    /// </summary>
    public void SetTimeRemainingText() =>
        timeRemaining.Text =
            activeEvent == null
                ? TranslationStore.GetTranslation("na")
                : TextFormatter
                    .LongDuration(TimeSpan.FromSeconds((long)Tollver.TimeUntil(activeEvent.Finish).TotalSeconds))
                    .ToUpperInvariant();

    protected override void Update()
    {
        // Show does not look at the event, so an icon that is shown after the end is hidden again
        // here. Without an event the pattern fails and the icon stays.
        if (activeEvent is { Active: false })
            Hide();
        SetTimeRemainingText();
    }
}
