/*
 * Carries the picture, texts and effects of one announcement to ClubNotificationModal, whose
 * Initialize reads them.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>What a <see cref="ClubNotificationModal"/> announces.</summary>
public sealed record ClubNotificationData
{
    /// <summary>
    /// The titles are looked up at each read, not stored, so they follow whatever the translations
    /// hold at that moment.
    /// </summary>
    public static string PromotionTitle => GetTranslation("clubs.notification_modal.promotion_title");
    public static string DemotionTitle => GetTranslation("clubs.notification_modal.demotion_title");
    public static string KickedOutTitle => GetTranslation("clubs.notification_modal.kicked_out_title");
    public static string PlayerRemovedTitle => GetTranslation("clubs.notification_modal.player_removed_title");
    public static string LeaderCannotLeaveTitle => GetTranslation("clubs.notification_modal.leader_cannot_leave_title");
    public static string ManagementTitle => GetTranslation("clubs.notification_modal.management_title");

    /// <summary>
    /// The default shows the club's badge; the other values show the picture of the role with the
    /// same name.
    /// </summary>
    public ClubNotificationModal.IconType Icon { get; init; } = ClubNotificationModal.IconType.ClubIcon;
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>Rays, confetti and the golden button.</summary>
    public bool EnableSpecialEffects { get; init; }

    /// <summary>
    /// Turns the picture fully grey, as for a player who was kicked out.
    /// </summary>
    public bool DesaturateIcon { get; init; }
}
