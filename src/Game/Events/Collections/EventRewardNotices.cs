/*
 * Extension methods on ModalHost fill a ModalData with text keys and a picture and pass it to
 * ShowInformationModal, along with the caller's onDismiss. The sponsored texts are keyed by the
 * event's own reference, while the sweepstakes texts have fixed keys.
 */
namespace Brindlex.Events;

/// <summary>The notices for an event's rewards that have no counter in the top bar.</summary>
public static class EventRewardNotices
{
    public static void ShowSponsoredEventRewardReceivedModal(this ModalHost modals, Event timed, Action? onDismiss) =>
        modals.ShowInformationModal(
            new ModalData
            {
                Title = new($"sponsored_reward_receive.{timed.Reference}.title"),
                Description = new($"sponsored_reward_receive.{timed.Reference}.description"),
                Image = timed.SponsorshipMailIcon(),
            },
            onDismiss
        );

    public static void ShowSweepstakesEntryReceivedModal(
        this ModalHost modals,
        EventReward eventReward,
        Action? onDismiss
    )
    {
        // Zero when GetReward gives null or something other than a sweepstakes entry. The total
        // likewise falls back to zero when the reward has no event.
        var entries = eventReward.GetReward() is { IsSweepstakesEntry: true } reward ? reward.Quantity : 0;
        var total = eventReward.Event?.GetNumberOfRewardsGranted(Reward.Model.SweepstakesEntry) ?? 0;
        modals.ShowInformationModal(
            new ModalData
            {
                Title = new("sweepstakes_entry_received.title"),
                Description = new("sweepstakes_entry_received.description", entries, total),
                Image = eventReward.Event.SweepstakesEntryIcon(),
            },
            onDismiss
        );
    }
}
