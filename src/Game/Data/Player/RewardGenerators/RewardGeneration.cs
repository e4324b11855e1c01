namespace Brindlex.Data;

/// <summary>
/// The row of reward slots that the unlocked generators of one event fill. Nothing runs on a timer: every answer follows
/// from the generators' clocks, so rewards accrue while the game is closed.
/// </summary>
public sealed class RewardGeneration(int maxSlots, IEnumerable<PlayerRewardGenerator> unlockedGenerators)
{
    public readonly record struct GeneratorStats(PlayerRewardGenerator Generator, int NumRewardsGenerated)
    {
        public DateTime NextGenerationTime => Generator.TimeToGenerate(NumRewardsGenerated + 1);
        public DateTime LastSlotFillTime => Generator.TimeToGenerate(NumRewardsGenerated);
    }

    /// <param name="Stats">By generator reference, in the order in which the generators first filled a slot.</param>
    public readonly record struct Result(
        int SlotsFilled,
        bool AllSlotsFilled,
        DateTime LastSlotFillTime,
        OrderedDictionary<string, GeneratorStats> Stats
    )
    {
        /// <summary>One generator reference for each filled slot.</summary>
        public List<string> Flatten()
        {
            var slots = new List<string>();
            foreach (var (reference, stats) in Stats)
                for (var i = 0; i < stats.NumRewardsGenerated; i++)
                    slots.Add(reference);
            return slots;
        }
    }

    readonly List<PlayerRewardGenerator> generators = [.. unlockedGenerators];

    public int CurrentlyFilledSlots => CalculateClaimableGenerators(SystemTime.Now).SlotsFilled;

    public Result CalculateClaimableGenerators(DateTime generationTime) => Fill(maxSlots, generationTime);

    /// <summary>Counted from the clocks as they stand: slots that are already filled count too.</summary>
    public DateTime TimeWhenSlotsAreFull(int numberOfSlots) =>
        Fill(Math.Min(maxSlots, Math.Max(1, numberOfSlots)), DateTime.MaxValue).LastSlotFillTime;

    /// <summary>Moves the clocks for one opened slot. The time during which the row was full counts for no generator.</summary>
    /// <param name="result">Calculated for the claim time.</param>
    public void ClaimReward(string generatorReference, DateTime claimTime, Result result)
    {
        if (!result.Stats.TryGetValue(generatorReference, out var claimed))
            return;
        var pause = result.AllSlotsFilled ? claimTime - result.LastSlotFillTime : TimeSpan.Zero;
        claimed.Generator.LastGenerationTime = claimed.Generator.NextGenerationTime + pause;
        if (!result.AllSlotsFilled)
            return;
        foreach (var other in generators.Filter(generator => generator.Reference != generatorReference))
        {
            // One that was unlocked while the row was full has not paused for all of that time.
            var resumed = other.LastGenerationTime + pause;
            other.LastGenerationTime = resumed < claimTime ? resumed : claimTime;
        }
    }

    /// <summary>Slots fill in the order of time; of two generators due at once, the one listed first goes first.</summary>
    Result Fill(int slots, DateTime until)
    {
        var all = generators.Map(generator => new GeneratorStats(generator, 0));
        var stats = new OrderedDictionary<string, GeneratorStats>();
        var lastFill = DateTime.MinValue;
        var filled = 0;
        for (; filled < slots && all.Count > 0; filled++)
        {
            var first = 0;
            for (var i = 1; i < all.Count; i++)
                if (all[i].NextGenerationTime < all[first].NextGenerationTime)
                    first = i;
            if (until < all[first].NextGenerationTime)
                break;

            all[first] = all[first] with { NumRewardsGenerated = all[first].NumRewardsGenerated + 1 };
            stats[all[first].Generator.Reference] = all[first];
            lastFill = all[first].LastSlotFillTime;
        }
        return new Result(filled, filled == slots, lastFill, stats);
    }
}
