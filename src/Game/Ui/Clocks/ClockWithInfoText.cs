/*
 * Puts a caption line on the ticking pill of SimpleClock. Showing and hiding goes through
 * SetInfoTextVisible, which also lays the pill out again. Initialize sets the visibility from
 * isUnlimited, so SetInfoText belongs after it.
 */
namespace Brindlex.Ui;

/// <summary>A clock with a small line above it, outside its place, that says what the time is for.</summary>
public class ClockWithInfoText : SimpleClock
{
    public ClockWithInfoText(string? picture = "stopwatch")
        : base(picture) => Info = Add(new ZText("", 15, Kit.Lilac) { Place = TopCentre(-24, 240, 22), Wrap = false });

    public ZText Info { get; }

    public override void Initialize(
        Func<TimeSpan>? getTimeRemaining,
        Func<bool>? shouldStopTicking = null,
        Action? onStopTicking = null,
        Func<bool>? shouldShowSubscriptionFlag = null,
        bool handleOffline = false,
        bool isUnlimited = false
    )
    {
        base.Initialize(
            getTimeRemaining,
            shouldStopTicking,
            onStopTicking,
            shouldShowSubscriptionFlag,
            handleOffline,
            isUnlimited
        );
        // Hidden when there is no end to announce, though a later SetInfoText shows it even then.
        SetInfoTextVisible(!isUnlimited);
    }

    public void SetInfoTextVisible(bool visible)
    {
        Info.Active = visible;
        // The layout can depend on Info.Active, as Lead does in CaptionClock.
        Arrange();
    }

    public void SetInfoText(string translationKey)
    {
        Info.Text = TranslationStore.GetTranslation(translationKey);
        SetInfoTextVisible(true);
    }
}
