/*
 * Puts the donation's texts and translation keys into the modals that the owner can show, so
 * ClubDonationModal passes on outcomes and needs no wording of its own. It keeps no state besides
 * the owner.
 */
namespace Brindlex.Clubs;

/// <summary>The boxes around a donation.</summary>
public sealed class ClubDonationModalLibrary(ICommonModalOwner modalOwner)
{
    public void ShowCurrencyWarnModal() =>
        modalOwner.ShowCurrencyWarnModal(
            new CurrencyWarnModalData
            {
                CurrencyItemReference = Item.SOFT_CURRENCY,
                Description = new("clubs.donation_cannot_afford"),
            }
        );

    public void ShowClubProcessingModal() => modalOwner.ShowProcessingModal("loading");

    public void HideClubProcessingModal() => modalOwner.CloseProcessingModal();

    /// <summary>
    /// Each known result has its own message; BankFull, for example, gives
    /// "clubs.error.donation_bank_full". Any other value falls through to the unspecified error, so
    /// a new result needs an arm here to be explained to the player.
    /// </summary>
    public void OnDonationFailure(ClubBankDonateResult result)
    {
        var description = result switch
        {
            ClubBankDonateResult.NotInAClub => "clubs.error.not_in_club",
            ClubBankDonateResult.DonationMustBePositive => "clubs.error.negative_donation",
            ClubBankDonateResult.BankFull => "clubs.error.donation_bank_full",
            ClubBankDonateResult.ExceededMaxDonations => "clubs.error.donation_on_cooldown",
            ClubBankDonateResult.ConnectionError => "clubs.error.connection_error",
            _ => "clubs.error.unspecified",
        };
        modalOwner.ShowClubRefusal(new(description), "clubs.donation_failure_title");
    }
}
