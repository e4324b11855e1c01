/*
 * Starts with the VIP and club boosts; a null or special stage gets no journey boost.
 */
namespace Brindlex.Match;

public static class BoostFactory
{
    public static IBoostRetriever GetStageBoosts(Stage? stage)
    {
        var boosts = new BoostRetriever([new VipBoosts(), new ClubBoosts(PlayerClub.Details)]);
        if (stage is { Special: false })
            boosts.Add(new JourneyMultiplierBoost(stage));
        return boosts;
    }
}
