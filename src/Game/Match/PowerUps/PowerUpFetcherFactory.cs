/*
 * Chooses and sets up the power-up fetcher for a user. Weights come from subscription settings and
 * the match's rules and go into a regular fetcher, which is wrapped in the new-player one until
 * enough matches are completed.
 */
using System.Globalization;

namespace Brindlex.Match;

public static class PowerUpFetcherFactory
{
    public static IPowerUpFetcher Get(
        User user,
        HashSet<PowerUpType>? ignoreList = null,
        GameplaySettings? settings = null
    )
    {
        var weights = PlayerSubscriptionHelper.Active ? CalculateSubscriptionPowerUpWeights() : [];
        // Set after the subscription's weights, so that the zeros replace any odds configured for
        // this type: a penalty shield has no use where points cannot be lost.
        if (settings is { PlayersCantLosePoints: true })
            weights[PowerUpType.NoPenalty] = NoOdds();
        var regular = new RegularPowerUpFetcher(user.Level, ignoreList ?? [], weights);
        return user.NumberOfGamesCompleted < SettingStore.GetInt("number_of_games_to_rig_powerups")
            ? new FTUEPowerUpFetcher(user, regular)
            : regular;
    }

    public static IPowerUpFetcher FetcherExcludingRewardingTypes(User user) =>
        Get(user, [.. PowerUpStore.All().FindAll(powerUp => powerUp.AffectsRewards).Map(powerUp => powerUp.Type)]);

    public static Dictionary<PowerUpType, List<float>> CalculateSubscriptionPowerUpWeights()
    {
        var weights = new Dictionary<PowerUpType, List<float>>();
        foreach (var type in PowerUpStore.AllTypes())
            if (TryGetCustomOdds(type, out var odds))
                weights[type] = odds;
        return weights;
    }

    /// <summary>
    /// A missing setting returns false quietly, while a malformed one is also logged. Either way
    /// odds holds zeros, and the caller adds no weight for the type.
    /// </summary>
    public static bool TryGetCustomOdds(PowerUpType type, out List<float> odds)
    {
        odds = NoOdds();
        var key = "subscription.powerup_odds." + type.ToString().Underscore();
        if (!SettingStore.ContainsKey(key))
            return false;
        var pieces = SettingStore.GetStringArray(key);
        // There must be one number per slot, and one bad piece rejects the whole list. Checking
        // first keeps Parse from throwing, and the invariant culture reads 0.5 alike on each
        // device.
        if (
            pieces.Length == odds.Count
            && pieces.All(piece => float.TryParse(piece, CultureInfo.InvariantCulture, out _))
        )
        {
            odds = pieces.Map(piece => float.Parse(piece, CultureInfo.InvariantCulture));
            return true;
        }
        Log.Exception("SubscriptionException", $"Odds for power up {type} configured incorrectly");
        return false;
    }

    static List<float> NoOdds() => [.. new float[PowerUpStore.NumPowerupSlots]];
}
