/*
 * Counts down to an end time in a chip, rewriting its text only when the whole second changes.
 * Until Initialize gives it an end, Update does nothing.
 */
namespace Brindlex.Events;

/// <param name="langKey">Its text takes the time that is left as {0}.</param>
public sealed class InterpolatedTimeRemaining(string langKey) : Chip(Ui.Tag.Dark, 36, "", "stopwatch")
{
    DateTime? endTime;
    long? shownSeconds;

    public void Initialize(DateTime end)
    {
        endTime = end;
        // Forces a new text even if the new end has the same seconds left.
        shownSeconds = null;
        Update();
    }

    protected override void Update()
    {
        if (endTime is not { } end)
            return;
        var left = Tollver.TimeUntil(end);
        if (shownSeconds == (long)left.TotalSeconds)
            return;
        shownSeconds = (long)left.TotalSeconds;
        Text = TranslationStore.GetTranslation(langKey, TextFormatter.LongDuration(left));
    }
}
