/*
 * Decides which club controls the card shows and carries out kicks and role changes.
 * DecorateAndInitializeClubActions sets up the controls from both players' roles. An action goes
 * through Confirm, then a ClubManager call that either refuses at once or starts a wait under a
 * processing modal. During the wait the card listens to ClubManager's events, and the success or
 * failure handler calls EndWaiting before telling the outcome.
 */
namespace Brindlex.Social;

// What a club's leader and co-leaders can do to a member.
public sealed partial class StrangerProfileModal
{
    const string KICK_MEMBER_CONFIRM_DESCRIPTION = "stranger_profile_modal.kick_member_confirm_description";
    const string KICK_MEMBER_CONFIRM_BUTTON = "stranger_profile_modal.kick_member_confirm_button";

    /// <summary>
    /// Looked up afresh on every read, so it follows role changes. It is null when the profile has
    /// no club, the local player has no membership, or the user is not in the loaded member list.
    /// </summary>
    ClubMember? Them =>
        data.IsInClub && ClubManager.MembershipDetails != null
            ? PlayerClub.Details?.Members.FirstOrDefault(member => member.UserId == data.UserID)
            : null;

    protected override void Destroyed() => StopListening();

    void DecorateAndInitializeClubActions()
    {
        // Hidden first, so the early return for someone who is not a fellow member leaves neither
        // button showing.
        kickFromClubButton.Active = manageClubButton.Active = false;
        if (Them is not { } them)
            return;
        // Them would have been null without MembershipDetails, so the value exists here.
        var me = ClubManager.MembershipDetails!;
        userProfileView.InitializeClubActions(
            ToggleClubManageButtonVisibility,
            KickFromClubAction,
            SetRoleAction,
            canPromoteToColeader: me.IsLeader && !them.IsColeader
        );
        kickFromClubButton.Active = me.IsColeader && !data.IsLocalPlayer && !them.IsUpperManagement;
        userProfileView.ToggleClubActions(false);
    }

    void ToggleClubManageButtonVisibility(bool visible) =>
        manageClubButton.Active = visible && ClubManager.IsLeader && !data.IsLocalPlayer && Them != null;

    void Manage()
    {
        userProfileView.ToggleClubActions(true);
        BrindlexLogger.ClubManageViewOpen(data.UserID!.Value);
    }

    void KickFromClubAction() =>
        Confirm(
            new(KICK_MEMBER_CONFIRM_DESCRIPTION, data.Name ?? ""),
            KICK_MEMBER_CONFIRM_BUTTON,
            cannotBeUndone: true,
            () =>
            {
                // A refusal comes back from the call itself and is reported straight away;
                // otherwise the events bring the result.
                var result = ClubManager.KickFromClub(data.UserID!.Value);
                if (result != ClubKickResult.NoError)
                {
                    OnKickFailed(result);
                    return;
                }
                actions.ModalOwner.ShowProcessingModal("loading");
                ClubManager.ClubKickSuccess += OnKicked;
                ClubManager.ClubKickFailed += OnKickFailed;
            }
        );

    /// <summary>
    /// The role's name is part of the translation key: Leader gives
    /// stranger_profile_modal.set_role_leader.confirm_description.
    /// </summary>
    void SetRoleAction(ClubMemberRole role) =>
        Confirm(
            new($"stranger_profile_modal.set_role_{role.ToString().ToLowerInvariant()}.confirm_description"),
            "yes",
            cannotBeUndone: role == ClubMemberRole.Leader,
            () =>
            {
                var result = ClubManager.SetRoleForUser(data.UserID!.Value, role);
                if (result != ClubSetRoleResult.NoError)
                {
                    OnSetRoleFailed(result);
                    return;
                }
                actions.ModalOwner.ShowProcessingModal("loading");
                ClubManager.ClubSetRoleSuccess += OnRoleSet;
                ClubManager.ClubSetRoleFailed += OnSetRoleFailed;
            }
        );

    void Confirm(Translateable description, string buttonKey, bool cannotBeUndone, Action onYes) =>
        actions.ModalOwner.ShowConfirmationModal(
            new ModalData
            {
                Description = description,
                DescriptionTags = false,
                ActionButtonText = new(buttonKey),
                CannotBeUndone = cannotBeUndone,
            },
            yes =>
            {
                if (yes)
                    onYes();
            }
        );

    void OnKicked()
    {
        EndWaiting();
        // The card closes before the notice appears, since its club details no longer hold.
        closeAction.Invoke();
        Announce(ClubNotificationData.PlayerRemovedTitle, "clubs.notification_modal.player_removed_desc");
    }

    void OnRoleSet()
    {
        EndWaiting();
        Announce(ClubNotificationData.ManagementTitle, "clubs.notification_modal.management_success_desc");
        // The record is copied with the new role and kept in data, and the controls are then
        // worked out again, since roles decide which of them apply.
        if (Them is { } them)
            userProfileView.Refresh(data = data with { ClubRole = them.Role });
        DecorateAndInitializeClubActions();
    }

    void Announce(string title, string descriptionKey) =>
        actions.ShowClubNotification(
            new() { Title = title, Description = TranslationStore.GetTranslation(descriptionKey) }
        );

    void OnKickFailed(ClubKickResult result) => TellOfFailure($"{result}");

    void OnSetRoleFailed(ClubSetRoleResult result) => TellOfFailure($"{result}");

    /// <summary>
    /// The enum member's name completes the key, so renaming a member needs a matching translation.
    /// </summary>
    void TellOfFailure(string resultName)
    {
        EndWaiting();
        actions.ModalOwner.ShowInformationModal(
            new ModalData
            {
                Title = new("clubs.role_action_failure"),
                Description = new("clubs." + resultName),
                ActionButtonText = new("ok"),
            }
        );
    }

    void EndWaiting()
    {
        actions.ModalOwner.CloseProcessingModal();
        StopListening();
    }

    /// <summary>
    /// Removing a handler that was not attached does nothing, so this can run at any time,
    /// including when the card is destroyed with no request pending.
    /// </summary>
    void StopListening()
    {
        ClubManager.ClubKickSuccess -= OnKicked;
        ClubManager.ClubKickFailed -= OnKickFailed;
        ClubManager.ClubSetRoleSuccess -= OnRoleSet;
        ClubManager.ClubSetRoleFailed -= OnSetRoleFailed;
    }
}
