namespace Brindlex.Data;

/// <summary>A club offer is one for club members whose purchase also brings a gift to the rest of the club.</summary>
public static class ClubLtoHelper
{
    public static bool IsClubLtoRunning => GetActiveClubLtos().Count > 0;

    public static bool FirstTimeSeeingClubLtoPopup => !PlayerAchievementStore.HasCompleted(AchievementType.ClubLtoSeen);

    public static bool IsOfferAClubLto(Offer? offer) => GetClubMemberGift(offer) != null;

    public static List<PlayerOffer> GetActiveClubLtos() =>
        OfferManager.CurrentlyActiveOffers.Filter(active => IsOfferAClubLto(active.Offer));

    public static ClubLtoGiftOutput? GetClubMemberGift(Offer? offer) =>
        offer != null && offer.HasCriteria(OfferCriteria.CriteriaType.InAClub)
            ? offer.OfferChoices.FirstOrDefault()?.ClubLtoGiftOutput
            : null;
}
