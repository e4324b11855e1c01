/*
 * Draws power-ups at random for the slots, with weights that depend on the slot and the player's
 * level. GetRegularPowerups fills the slots through Replace, which can also redraw a single slot,
 * and Weight supplies the odds for both.
 */
namespace Brindlex.Match;

/// <summary>Draws each slot by the odds that the power-ups have for it.</summary>
/// <param name="customWeights">Odds by slot that take the place of a type's own.</param>
public sealed class RegularPowerUpFetcher(
    int userLevel,
    HashSet<PowerUpType> ignoreList,
    Dictionary<PowerUpType, List<float>> customWeights
) : IPowerUpFetcher
{
    /// <summary>
    /// Filled by the first GetAllAvailablePowerups call and reused after it. The draws read the
    /// store afresh instead.
    /// </summary>
    List<PowerUp>? availablePowerUps;

    public RegularPowerUpFetcher(int userLevel)
        : this(userLevel, [], []) { }

    /// <summary>
    /// Each roll is drawn on its own, so a type can come up twice, and a roll that yields nothing
    /// is skipped. After the sort, a position need not match the roll that drew it.
    /// </summary>
    public List<PowerUp> GetRegularPowerups()
    {
        var drawn = new List<PowerUp>();
        for (var roll = 0; roll < PowerUpStore.NumPowerupSlots; roll++)
            if (Replace(roll, null) is { } powerUp)
                drawn.Add(powerUp);
        drawn.Sort((a, b) => a.Order.CompareTo(b.Order));
        return drawn;
    }

    public List<PowerUp> GetAllAvailablePowerups() =>
        availablePowerUps ??= PowerUpStore
            .All()
            .FindAll(powerUp => powerUp.Eligible(userLevel) && !ignoreList.Contains(powerUp.Type));

    public PowerUp? Replace(int roll, PowerUp? existing) =>
        Tollver.ChooseByWeight(
            PowerUpStore
                .All()
                .FindAll(powerUp => !ignoreList.Contains(powerUp.Type) && powerUp.Type != existing?.Type)
                .Map(powerUp => KeyValuePair.Create(powerUp, Weight(powerUp, roll)))
        );

    /// <summary>
    /// An ineligible power-up stays in the draw with weight 0. Custom odds replace a type's own
    /// entirely, so their list needs an entry for every roll that is drawn.
    /// </summary>
    float Weight(PowerUp powerUp, int roll) =>
        !powerUp.Eligible(userLevel) ? 0
        : customWeights.TryGetValue(powerUp.Type, out var custom) ? custom[roll]
        : powerUp.Odds[roll];
}
