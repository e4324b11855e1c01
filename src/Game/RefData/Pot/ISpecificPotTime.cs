namespace Brindlex.RefData;

/// <summary>A rule by which the currency pot fills. Pots are numbered from 1; VIP tiers open those after the first.</summary>
public interface ISpecificPotTime
{
    int NextPotAmount { get; }
    int ClaimablePotAmount { get; }
    bool IsClaimable { get; }
    int FullPotAmount { get; }
    int NumberOfFullPots { get; }
    float FillPercentToNextPot { get; }

    /// <summary>The claimable amount without the bonuses on capacity.</summary>
    int BaseClaimablePotAmount { get; }

    /// <summary>What all pots would hold with the collection at this level.</summary>
    int FullPotAmountAtLevel(int level);

    /// <summary>What the pots hold when this many are full.</summary>
    int SinglePotAmount(int potLevel);

    int SinglePotBaseAmount(int potLevel);

    /// <summary>The time of the last claim to store after a claim.</summary>
    DateTime GetNewLastCurrencyClaim();

    DateTime WhenPotWillBeFull(int pot);

    /// <summary>A time of the last claim that makes the first pot, or all of them, full now.</summary>
    DateTime RefillTime(bool full);
}
