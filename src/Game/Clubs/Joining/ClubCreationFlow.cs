/*
 * Stands between ClubCreateModal and the ModalHost, so that the form needn't know how its notices
 * are shown. Begin opens the form and hands it this flow, whose other methods the form calls as
 * the attempt goes on.
 */
namespace Brindlex.Clubs;

/// <summary>Opens the modal in which a club is founded, and tells how that went.</summary>
public sealed class ClubCreationFlow(ModalHost host)
{
    /// <summary>
    /// Only the ordinary close carries onClose. The forced one, used after a club was created,
    /// closes the modal without it.
    /// </summary>
    public void Begin(Action? onClose) =>
        host.Show<ClubCreateModal>((modal, close) => modal.Initialize(this, close(onClose), close(force: true)));

    public void ShowClubCreationProcessingModal() => host.ShowProcessingModal("loading");

    public void ShowClubCreationFailedModal(ClubCreationResultData result) =>
        host.ShowClubRefusal(ClubNotices.MessageOf(result.Result, result.Context));

    public void ShowClubCreationSuccessModal() =>
        host.ShowClubNotice(
            new ModalData { Title = new("Success"), Description = new("clubs.club_successfully_created") }
        );

    public void ShowCurrencyWarnModal() =>
        host.ShowCurrencyWarnModal(
            new CurrencyWarnModalData
            {
                CurrencyItemReference = Item.HARD_CURRENCY,
                Description = new("clubs.cannot_afford_club_creation"),
            }
        );
}
