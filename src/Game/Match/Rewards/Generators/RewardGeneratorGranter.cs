/*
 * Makes a limited number of rolls and, for each that succeeds, draws a generator by weight, raises
 * the player's stored quantity and notes the source in a Result. Matches and purchases both end in
 * PotentiallyGrantRewardGenerators and differ in the allowance, the chance of a roll and the
 * weights they pass. MaxPotentialRewardGeneratorQuantity grants nothing and only works out the
 * upper bound of a match.
 */
namespace Brindlex.Match;

/// <summary>Draws units of reward generators, by weight, and adds them to the player's records.</summary>
public static class RewardGeneratorGranter
{
    /// <summary>The units granted of each generator, by where they came from.</summary>
    public sealed class Result
    {
        /// <summary>
        /// A generator gets its entry on its first grant, which is why SomeGranted needs only the
        /// count of entries.
        /// </summary>
        readonly Dictionary<RewardGenerator, Dictionary<RewardSource, int>> contents = [];

        public bool SomeGranted => contents.Count > 0;
        public int UnboostedAmount => GetTotalQuantityBySource(RewardSource.BaseEndGameReward);
        /// <summary>
        /// Every source other than the base reward counts as boost here.
        /// </summary>
        public int BoostAmount => GetTotalQuantity() - UnboostedAmount;

        public int GetTotalQuantity() => Flatten().Values.Sum();

        public int GetTotalQuantityBySource(RewardSource source) =>
            contents.Values.Map(units => units.GetValueOrDefault(source)).Sum();

        public Dictionary<RewardGenerator, int> Flatten() =>
            contents.ToDictionary(entry => entry.Key, entry => entry.Value.Values.Sum());

        internal void Add(RewardGenerator generator, RewardSource source)
        {
            if (!contents.TryGetValue(generator, out var units))
                contents[generator] = units = [];
            // Counts units and not draws: drawing a generator with a quantity of 3 twice gives 6.
            units[source] = units.GetValueOrDefault(source) + generator.Quantity;
        }
    }

    public static Result PotentiallyGrantForEndGame(
        JourneyCollection rewardGenerationEvent,
        IBetTier? betTier,
        string eventReference,
        Dictionary<RewardSource, float>? bonusMultipliers
    ) =>
        PotentiallyGrantRewardGenerators(
            rewardGenerationEvent.MaxPointsForRewardGeneratorEvent(betTier),
            rewardGenerationEvent.PointChanceRewardGenerationRoll,
            GetRewardGeneratorsWeightDictionaryForEndGame(eventReference),
            eventReference,
            bonusMultipliers
        );

    /// <summary>
    /// The roll always succeeds here, so the purchase gets one draw for each unit of its quantity
    /// unless the weights run out first. A null purchase gives an empty dictionary.
    /// </summary>
    public static Dictionary<RewardGenerator, int> PotentiallyGrantRewardGeneratorsForPurchase(
        RewardGeneratorPurchase? purchase
    ) =>
        purchase == null
            ? []
            : PotentiallyGrantRewardGenerators(
                    purchase.Quantity,
                    () => true,
                    purchase.GetRewardGeneratorWeightDictionaryForPurchase(),
                    purchase.EventReference,
                    null
                )
                .Flatten();

    /// <summary>
    /// Leaves out generators the player already holds at the maximum; one without a record stays
    /// in. Each call builds a new dictionary, which matters because the draw removes entries from
    /// the one it is given.
    /// </summary>
    public static Dictionary<RewardGenerator, float> GetRewardGeneratorsWeightDictionaryForEndGame(
        string eventReference
    ) =>
        RewardGeneratorStore
            .GetByEvent(eventReference)
            .Filter(generator =>
                PlayerRewardGeneratorStore.Get(generator.Reference) is not { IsQuantityMaxedOut: true }
            )
            .ToDictionary(generator => generator, generator => generator.Weight);

    /// <summary>A failed roll costs no unit of any source, and bonus units appear only after the base allowance is used up.</summary>
    public static Result PotentiallyGrantRewardGenerators(
        int maxGeneratorsToGrant,
        Func<bool> getGrantRoll,
        Dictionary<RewardGenerator, float> weights,
        string eventReference,
        Dictionary<RewardSource, float>? bonusMultipliers
    )
    {
        var sources = new Queue<RewardSource>();
        Allow(RewardSource.BaseEndGameReward, maxGeneratorsToGrant);
        // An allowance of 4 with a bonus multiplier of 0.5 adds 2 units for that source behind the
        // 4 base units.
        foreach (var (source, multiplier) in bonusMultipliers ?? [])
            Allow(source, (multiplier * maxGeneratorsToGrant).Ceiling(1));

        var result = new Result();
        // The number of rolls is read once, before any source is taken off the queue. With 4 base
        // and 2 bonus units there are 6 rolls, and if only 3 succeed, all 3 are booked as base.
        // The loop ends early when no generator is left to draw.
        for (var rolls = sources.Count; rolls > 0 && weights.Count > 0; rolls--)
        {
            if (!getGrantRoll())
                continue;
            var generator = Tollver.ChooseByWeight(weights)!;
            var record = PlayerRewardGeneratorStore.GetOrCreate(generator.Reference, eventReference, SystemTime.Now);
            record.SetQuantity(record.Quantity + generator.Quantity);
            result.Add(generator, sources.Dequeue());
            // Has to follow SetQuantity, so that a generator that has just reached its maximum
            // cannot be drawn again. This changes the caller's dictionary.
            if (record.IsQuantityMaxedOut)
                weights.Remove(generator);
        }
        return result;

        void Allow(RewardSource source, int units)
        {
            for (var i = 0; i < units; i++)
                sources.Enqueue(source);
        }
    }

    /// <summary>The most a match on the stage can grant, without bonuses.</summary>
    public static int MaxPotentialRewardGeneratorQuantity(
        Stage stage,
        User user,
        IBetTier? betTier,
        JourneyCollection rewardGenerationEvent,
        string eventReference
    )
    {
        if (!rewardGenerationEvent.GrantsRewardGeneratorsForStage(stage, user))
            return 0;
        // Assumes that every roll succeeds and draws the largest generator: a highest quantity of
        // 3 with 4 points gives 12.
        return RewardGeneratorStore.GetHighestQuantityOfRewardGeneratorsByEvent(eventReference)
            * rewardGenerationEvent.MaxPointsForRewardGeneratorEvent(betTier);
    }
}
