namespace Brindlex.Ui;

/// <summary>An explanation of its parent that can show a time left, and goes by itself.</summary>
public sealed class BubbleInfoWithCountdown : InfoBubble
{
    const float SECONDS_TO_HIDE = 5;

    readonly SimpleClock clock = new();

    public BubbleInfoWithCountdown() => Attachment = clock;

    /// <summary>An empty text leaves its line as it was.</summary>
    public void Initialize(
        string titleText,
        string bodyText,
        string footerText,
        Func<TimeSpan>? getTimeRemaining = null,
        Func<bool>? shouldStopTicking = null
    )
    {
        SetTexts(
            TextFormatter.ReplaceIfEmpty(titleText, Header),
            TextFormatter.ReplaceIfEmpty(bodyText, Text),
            TextFormatter.ReplaceIfEmpty(footerText, Footer)
        );
        clock.Active = getTimeRemaining != null;
        clock.Initialize(getTimeRemaining, shouldStopTicking);
        clock.StartTicking();
        Show();
        StopRoutines();
        Schedule(SECONDS_TO_HIDE, Hide);
    }
}
