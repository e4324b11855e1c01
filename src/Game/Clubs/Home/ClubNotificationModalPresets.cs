/*
 * Composes the announcements for a promotion, a demotion and a removal, and opens each through
 * ShowGenericNotification on the modal host. Both role-based methods read
 * ClubManager.LastKnownClubRole, so a caller must not overwrite it with the new role beforehand.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The announcements of a change in the player's own standing.</summary>
public sealed class ClubNotificationModalPresets(ModalHost host)
{
    /// <summary>
    /// The host supplies close, which wraps the optional callback into the close action that the
    /// modal's button is bound to.
    /// </summary>
    public void ShowGenericNotification(ClubNotificationData notificationData, Action? onClose) =>
        host.ShowNew(new ClubNotificationModal(), (modal, close) => modal.Initialize(notificationData, close(onClose)));

    public void ShowPromotionDemotion(ClubMemberRole newRole, Action? onClose)
    {
        // A leader who hands over becomes a co-leader, and needs no telling.
        if (
            newRole == ClubMemberRole.Coleader
            && ClubManager.LastKnownClubRole is ClubMemberRole.Leader or ClubMemberRole.Coleader
        )
        {
            // Nothing is shown, but the callback still runs, so whatever the caller has waiting on
            // it goes ahead.
            onClose?.Invoke();
            return;
        }
        // Every role but Member counts as a promotion. That holds for Coleader because a former
        // leader has already returned above: Member to Coleader is a promotion, Coleader to Member
        // a demotion.
        var promoted = newRole != ClubMemberRole.Member;
        var description = newRole switch
        {
            ClubMemberRole.Leader => "clubs.notification_modal.promoted_to_leader",
            ClubMemberRole.Coleader => "clubs.notification_modal.promoted_to_coleader",
            _ => "clubs.notification_modal.demoted_to_member",
        };
        ShowGenericNotification(
            new()
            {
                Icon = IconOf(newRole),
                Title = promoted ? ClubNotificationData.PromotionTitle : ClubNotificationData.DemotionTitle,
                Description = GetTranslation(description, ClubManager.ActiveClubDetails?.Name),
                EnableSpecialEffects = promoted,
            },
            onClose
        );
    }

    /// <summary>Only while the role of the lost membership is still stored.</summary>
    public void ShowKicked(Action? onClose)
    {
        if (ClubManager.LastKnownClubRole is not { } role)
            return;
        ShowGenericNotification(
            new()
            {
                Icon = IconOf(role),
                Title = ClubNotificationData.KickedOutTitle,
                Description = GetTranslation("clubs.notification_modal.kicked_out_desc"),
                DesaturateIcon = true,
            },
            onClose
        );
    }

    /// <summary>
    /// Matches by name, so a role without an icon of the same name throws here.
    /// </summary>
    static ClubNotificationModal.IconType IconOf(ClubMemberRole role) =>
        Enum.Parse<ClubNotificationModal.IconType>(role.ToString());
}
