namespace Brindlex.Ui;

/// <summary>An explanation that can show a time left. It goes by itself, or when it is tapped.</summary>
public sealed class BubbleInfoWithCountdown : InfoBubble
{
    const float SECONDS_TO_HIDE = 5;

    readonly SimpleClock clock = new();

    public BubbleInfoWithCountdown()
    {
        Attachment = clock;
        AddCloseButton();
    }

    /// <summary>An empty text leaves its line as it was.</summary>
    /// <param name="position">The point of the canvas that it points at; without one, its parent.</param>
    public void Initialize(
        Vec2? position,
        string titleText,
        string bodyText,
        string footerText,
        bool showCountdown = false,
        Func<TimeSpan>? getTimeRemaining = null,
        Func<bool>? shouldStopTicking = null
    )
    {
        SetTexts(
            TextFormatter.ReplaceIfEmpty(titleText, Header),
            TextFormatter.ReplaceIfEmpty(bodyText, Text),
            TextFormatter.ReplaceIfEmpty(footerText, Footer)
        );
        clock.Active = showCountdown && getTimeRemaining != null;
        clock.Initialize(getTimeRemaining, shouldStopTicking);
        clock.StartTicking();
        Show(position);
        StopRoutines();
        Schedule(SECONDS_TO_HIDE, Hide);
    }
}
