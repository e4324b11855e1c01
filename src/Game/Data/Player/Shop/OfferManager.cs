/*
 * Starts, lists and ends limited-time offers. Trigger finds the groups that listen to a trigger
 * and can start, narrows them by priority, and provides the first eligible offer of each until the
 * concurrent limit is reached. Each group has one record in PlayerOfferStore, which CanStart
 * checks and Provide renews. Load has to run first, as the decisions read the stores of offers,
 * groups, settings and user data.
 */
namespace Brindlex.Data;

/// <summary>Decides which limited-time offers start at a moment of the game. The deals of set offers are never triggered or counted.</summary>
public static class OfferManager
{
    public const string LobbyTrigger = "lobby";
    public const string ImpulseStoreTrigger = "ministore";
    public const string InsufficientFundsTrigger = "insufficient_funds";
    public const string ConcurrentOfferLimitKey = "limited_time_offer.max_concurrent_offers";

    /// <summary>
    /// Raised once for each offer that Trigger provides, after its record is saved;
    /// ProvideSetLtoOffer does not raise it.
    /// </summary>
    public static event Action? OnOfferProvided;

    public static int ConcurrentOfferLimit => SettingStore.GetInt(ConcurrentOfferLimitKey);
    public static bool HasActiveOffer => CurrentlyActiveOffers.Count > 0;
    public static bool AtConcurrentOfferLimit => CurrentlyActiveOffers.Count >= ConcurrentOfferLimit;
    public static PlayerOffer? NextExpiringOffer => CurrentlyActiveOffers.FirstOrDefault();

    /// <summary>The soonest to expire first.</summary>
    public static List<PlayerOffer> CurrentlyActiveOffers =>
        [
            .. PlayerOfferStore
                .AllOffers.Filter(offer => offer.Active && offer.OfferGroupObject?.GetSetLto() == null)
                .OrderBy(offer => offer.ExpiresAt)
                .ThenBy(offer => offer.OfferReference, StringComparer.Ordinal),
        ];

    public static void Load(bool force = false)
    {
        PlayerOfferStore.Load(force);
        OfferGroupStore.Load(force);
        SettingStore.Load(force);
        UserDataStore.Load(force);
    }

    public static List<PlayerOffer> GetCurrentlyActiveOffersWithTrigger(string trigger) =>
        CurrentlyActiveOffers.Filter(offer => offer.OfferGroupObject?.Trigger == trigger);

    /// <summary>Tells whether at least one offer was provided.</summary>
    public static bool Trigger(string trigger, User user)
    {
        var active = CurrentlyActiveOffers;
        var freeSlots = ConcurrentOfferLimit - active.Count;
        // Also covers a limit that was set below the number of offers already running.
        if (freeSlots <= 0)
            return false;

        var triggered = OfferGroupStore.All(group =>
            group.Trigger == trigger && CanStart(group) && group.GetEligibleOffers(user).Count > 0
        );
        // With nothing running, only the groups of the highest priority compete; otherwise the
        // running offers decide who may join.
        var groups = active.IsEmpty() ? OfHighestPriority(triggered) : AllowedBeside(active, triggered);
        // With a limit of 3 and one offer running, at most the first two groups are taken. Index 0
        // exists, because groups without an eligible offer were dropped above.
        var chosen = groups
            .GetRange(0, Math.Min(freeSlots, groups.Count))
            .Map(group => (group, offer: group.GetEligibleOffers(user)[0]));
        foreach (var (group, offer) in chosen)
            Provide(group, offer);
        return chosen.Count > 0;
    }

    /// <summary>The group's cool-down starts now.</summary>
    public static void EndOffer(PlayerOffer playerOffer)
    {
        if (playerOffer.Active)
            playerOffer.End();
        else
            Log.Exception(
                "LTOEndOfferException",
                $"{playerOffer.OfferReference} is not currently active and cannot be ended"
            );
    }

    /// <summary>For a player who is in no club any more.</summary>
    public static void EndActiveClubLtos() => ClubLtoHelper.GetActiveClubLtos().ForEach(EndOffer);

    /// <summary>
    /// Goes past the limit, the priorities and CanStart, and expires with the time left for the
    /// whole set. The offer must have a group.
    /// </summary>
    public static void ProvideSetLtoOffer(Offer offer) =>
        new PlayerOffer { OfferGroup = offer.OfferGroup!.Reference, OfferReference = offer.Reference }.SetExpiry(
            SystemTime.Now + SetLtoHelper.TimeRemaining
        );

    /// <summary>
    /// A group without a record has not been started yet and passes; otherwise both its activation
    /// limit and its cool-down must allow it.
    /// </summary>
    static bool CanStart(OfferGroup group) =>
        group.Enabled
        && group.GetSetLto() == null
        && PlayerOfferStore.Get(group.Reference) is null or { WithinActivationLimit: true, PastCoolDown: true };

    static List<OfferGroup> OfHighestPriority(List<OfferGroup> groups)
    {
        var top = groups.MaxOrDefault(group => group.Priority);
        return groups.Filter(group => group.Priority == top);
    }

    /// <summary>Only groups of the running priority may join, and those that override the rule; the latter first among equals.</summary>
    static List<OfferGroup> AllowedBeside(List<PlayerOffer> active, List<OfferGroup> groups)
    {
        // A running offer whose group is not found counts as priority 0.
        var top = active.MaxOrDefault(offer => offer.OfferGroupObject?.Priority ?? 0);
        var allowed = groups.Filter(group => group.Priority == top || group.OverridePriorityRules);
        // Sort is not stable, so Rank ends with the negated position to keep equals in their given
        // order. Beside priority 5, a plain 7 is dropped, while an overriding 9, an overriding 5
        // and a plain 5 follow in that order.
        allowed.Sort((a, b) => Rank(b).CompareTo(Rank(a)));
        return allowed;

        (int, bool, int) Rank(OfferGroup group) =>
            (group.Priority, group.OverridePriorityRules, -groups.IndexOf(group));
    }

    static void Provide(OfferGroup group, Offer offer)
    {
        // Renewing the group's own record keeps one record for each group, which is what CanStart
        // looks up.
        var record = PlayerOfferStore.Get(group.Reference) ?? new PlayerOffer { OfferGroup = group.Reference };
        record.Activate(offer, SystemTime.Now.AddMinutes(offer.DurationMinutes));
        // Saved before the event, so that handlers who read the store find the new offer.
        PlayerOfferStore.Write(record);
        BrindlexLogger.OfferStarted(record);
        OnOfferProvided?.Invoke();
    }
}
