/*
 * Lays out an event's reward slots and pays out what they hold. Populate rebuilds the slots from
 * what is claimable at SystemTime.Now, and a tap on a filled slot or on the claim-all button runs
 * Claim, which opens slots in turn. For each opened slot TryToGrant checks the claim again and
 * grants the reward in a transaction before it is shown. ClaimingRewards is true meanwhile, which
 * blocks taps on filled slots and is read by GeneratedRewardsModal. Initialize must precede
 * Populate.
 */
using System.Collections;
using State = Brindlex.Events.RewardGeneratorSlot.State;

namespace Brindlex.Events;

/// <summary>The slots that an event's generators fill, and the claiming of what lies in them, one at a time.</summary>
public sealed class GeneratedRewardsSection : Node
{
    const int SlotsInARow = 3;

    readonly List<RewardGeneratorSlot> slots = [];
    readonly Node slotHolder = new();
    readonly GoldZButton claimAllButton = new(TranslationStore.GetTranslation("reward_generator.claim_all"))
    {
        Place = AcrossBottom(28, 92, 112),
    };
    Event currentEvent = null!;
    RewardFollowUps followUps = null!;

    public GeneratedRewardsSection() => Children = [slotHolder, claimAllButton];

    public bool ClaimingRewards { get; private set; }

    /// <summary>
    /// A new list on each read, so Claim walks a snapshot that does not shrink as the slots it
    /// opens leave this state.
    /// </summary>
    List<RewardGeneratorSlot> Available => [.. slots.Where(slot => slot.CurrentState == State.RewardAvailable)];

    public void Initialize(Event currentEvent, RewardFollowUps followUps)
    {
        this.currentEvent = currentEvent;
        this.followUps = followUps;
        claimAllButton.SetAction(ClaimAll);
    }

    public void Populate()
    {
        Clear();
        var collection = currentEvent.JourneyCollection!;
        var rewards = currentEvent.GetRewardGeneration().CalculateClaimableGenerators(SystemTime.Now).Flatten();
        var records = currentEvent.GetPlayerRewardGenerators();
        var count = currentEvent.GetMaxNumberOfEventGeneratorSlots();
        for (var i = 0; i < count; i++)
        {
            // The first two cases apply to all slots alike: no records, or none with a quantity
            // above zero. Otherwise the rewards fill the slots from the front: with 2 rewards and
            // 6 slots, slots 0 and 1 are available and 2 to 5 wait.
            var state =
                records.Count == 0 ? State.NoGenerators
                : !records.Exists(record => record.Quantity > 0) ? State.LockedSlot
                : i < rewards.Count ? State.RewardAvailable
                : State.WaitingForReward;
            var slot = new RewardGeneratorSlot(collection, i, state, rewards.ElementAtOrDefault(i))
            {
                Place = PlaceOf(i, count),
            };
            slot.SetAction(() => OnSlotClicked(slot, collection));
            slots.Add(slotHolder.Add(slot));
        }
        claimAllButton.Usable = Available.Count > 0;
    }

    public void Clear()
    {
        claimAllButton.Usable = false;
        slotHolder.DestroyChildren();
        slots.Clear();
    }

    static Place PlaceOf(int index, int count)
    {
        // A short last row is centred by moving it half a column for each missing slot. With 5
        // slots, index 3 is row 1, column 0, with 2 in the row, so x is 24 + 0.5 * 182 = 115 and y
        // is 84 + 214 = 298.
        var (row, column) = Math.DivRem(index, SlotsInARow);
        var inRow = Math.Min(SlotsInARow, count - row * SlotsInARow);
        return At(24 + (column + (SlotsInARow - inRow) / 2f) * 182, 84 + row * 214, 168, 196);
    }

    void OnSlotClicked(RewardGeneratorSlot slot, JourneyCollection collection)
    {
        var explanation = slot.CurrentState switch
        {
            State.WaitingForReward => collection.WaitingForGeneratorDescription(),
            State.NoGenerators => collection.NoGeneratorsText(),
            State.LockedSlot => collection.RewardSlotLockedText(),
            State.RewardClaimed => collection.RewardClaimedText(),
            _ => null,
        };
        if (explanation != null)
            slot.ShowInfoBubble(explanation);
        else if (!ClaimingRewards)
            Run(Claim([slot]));
    }

    void ClaimAll()
    {
        BrindlexLogger.CollectionRewardSlotOpened(Available.Count);
        Run(Claim(Available));
    }

    IEnumerator Claim(List<RewardGeneratorSlot> toOpen)
    {
        ClaimingRewards = true;
        claimAllButton.Usable = false;
        foreach (var slot in toOpen)
        {
            // Must be read before Open, which sets the slot's reference to null.
            var generatorReference = slot.GeneratorReference!;
            var level = PlayerRewardGeneratorStore.Get(generatorReference)?.RewardGeneratorLevel;
            // A slot whose generator has no record or no grantable reward is passed over and stays
            // unopened.
            if (level?.GetGrantableReward(Vesker.User.Level) is not { } reward)
                continue;
            yield return slot.Open();

            // Paid before it flies: the level bar shows the player's data, and what was shown must not be lost.
            followUps.RememberLevel();
            if (!TryToGrant(generatorReference, reward))
            {
                // The opened slot already counts as claimed though the grant did not go through,
                // so the slots are rebuilt from the player's data. That destroys the slots left in
                // toOpen, hence the break.
                Populate();
                break;
            }
            var shown = false;
            slot.DisplayReward(reward).AnimateClaim(() => followUps.Show(reward, () => shown = true));
            // The next slot stays shut until followUps reports that this reward has been shown.
            yield return Wait.Until(() => shown);
        }
        ClaimingRewards = false;
        claimAllButton.Usable = Available.Count > 0;
    }

    bool TryToGrant(string generatorReference, Reward reward)
    {
        try
        {
            using var transaction = new Transaction();
            var claimTime = SystemTime.Now;
            var generation = currentEvent.GetRewardGeneration();
            // Worked out anew, as time has passed since Populate ran. A generator that is no
            // longer claimable ends the attempt here with nothing committed.
            var result = generation.CalculateClaimableGenerators(claimTime);
            if (!result.Stats.ContainsKey(generatorReference))
                return false;
            generation.ClaimReward(generatorReference, claimTime, result);
            reward.Grant(1, Vesker.User);
            transaction.Commit();
        }
        catch (Exception error)
        {
            Engine.Log.Error(error);
            return false;
        }
        // Reached only after the commit, so a refused or failed claim is not logged as a claim.
        BrindlexLogger.CollectionRewardSlotClaim(
            generatorReference,
            currentEvent.LoggingReference(),
            reward,
            currentEvent.GetPlayerParticipation().LastTierIndexClaimed
        );
        return true;
    }
}
