/*
 * Fills the banner from an EventBannerData, or shows the plain strip when given null. Initialize
 * may be called again for other data: it resets the clock and both faces before it draws, and
 * leaves the bar to ShowProgress. When the countdown runs out it calls Initialize with null, so an
 * ended event clears itself away.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The strip under the journey tile: the collection event that is running, and the way to its next reward.</summary>
public sealed partial class CollectionEventBanner : Node
{
    readonly Node defaultBannerContainer;
    readonly ZButton bannerButton,
        actionButton;
    readonly ArtView background;
    readonly Picture icon;
    readonly ZText title;
    readonly SimpleProgressBar progressBar;
    readonly SimpleClock clock;
    readonly NotificationBubble notification;

    public void Initialize(EventBannerData? data, Action<int>? showFeatureLockedModal = null)
    {
        // A countdown left over from earlier data would end in Initialize(null) and wipe out the
        // event now being shown.
        clock.StopTicking();
        defaultBannerContainer.Active = data == null;
        bannerButton.Active = data != null;
        clock.Active = false;
        if (data == null)
            return;

        // Null for a timed feature that is not an Event. The banner then has a star, no bar and
        // nothing to claim, but its clock still runs.
        var timed = data.TimedFeature as Event;
        var claimable = !data.Locked && timed is { RewardClaimable: true };
        // Without a showFeatureLockedModal, a tap on a locked banner does nothing.
        var onClick = data.Locked ? () => showFeatureLockedModal?.Invoke(data.LockedLevel) : data.OnClick;
        background.Template = data.BannerTemplate;
        bannerButton.Style = StyleFor(data.BannerTemplate);
        // Comes after the template is set, because the callback is handed the view of that
        // template.
        data.OnInstantiate?.Invoke(background);
        icon.Path = timed.IconOrStar();
        title.Text = data.EventName.Translate();
        (actionButton.Style, actionButton.Icon, actionButton.Text) =
            data.Locked ? (Kit.Secondary, Glyph.Lock, GetTranslation("level_interpolate", data.LockedLevel))
            : claimable ? (Kit.Premium, null, GetTranslation("money_pot.claim"))
            : (Kit.Secondary, (string?)null, GetTranslation("home.go"));
        actionButton.Place = ActionPlace(data.Locked);
        bannerButton.SetAction(onClick);
        actionButton.SetAction(onClick);
        progressBar.Active = timed != null;
        notification.SetNotification(
            new NotificationStatus(
                timed is { ClaimedAllRewards: false } && timed.GetPlayerParticipation().HasUnseenPoints()
            )
        );
        if (timed != null)
            ShowProgress(timed);
        if (!data.Locked)
            clock.CountDownToEnd(
                data.TimedFeature,
                () => Initialize(null),
                data.ShouldShowSubscriptionFlag,
                data.IsUnlimited
            );
        data.OnShow?.Invoke();
    }

    void ShowProgress(Event timed)
    {
        // Without a next reward the maximum is 1, and once all is claimed the progress equals it,
        // so the bar is full. With a threshold of 50 and 20 points it stands at 20 of 50.
        var maximum = timed.NextReward?.PointThreshold ?? 1;
        progressBar.Initialize(maximum);
        progressBar.SetProgress(timed.ClaimedAllRewards ? maximum : timed.GetPlayerParticipation().PointsEarned);
        progressBar.SetComplete(timed.RewardClaimable);
        // The count stands beside the bar, not on it.
        progressBar.ProgressCount.Color = Kit.White;
        if (timed.ClaimedAllRewards)
            progressBar.SetCustomText("Completed");
    }
}
