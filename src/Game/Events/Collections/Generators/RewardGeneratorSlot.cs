/*
 * Shows one slot for a generated reward in the look of its state. The constructor settles that
 * look, and Open is the one later change of state: it marks the slot claimed, gives up the
 * reference and plays the wrapping's opening. DisplayReward comes after that and hands back the
 * reward item for the caller to animate. GeneratedRewardsSection decides what a tap does, and it
 * replaces slots rather than resetting them.
 */
namespace Brindlex.Events;

/// <summary>One place for a generated reward, 168 by 196.</summary>
public sealed class RewardGeneratorSlot : ZButton
{
    public enum State
    {
        WaitingForReward,
        NoGenerators,
        LockedSlot,
        /// <summary>
        /// The state in which a tap claims; GeneratedRewardsSection answers the others with a text
        /// bubble.
        /// </summary>
        RewardAvailable,
        RewardClaimed,
    }

    static readonly Skin empty = Kit.Well with { Radius = 28 };
    static readonly Skin ready = (Kit.Tile(0xF0508F, 0xB8175A, Kit.RoseLip) with { Radius = 28 }).SkinAt(196);

    readonly Box ground = new();
    readonly GeneratedRewardContainer container = new() { Place = TopCentre(22, 124, 124) };
    readonly Token lockIcon = new(Glyph.Lock) { Place = BottomCentre(14, 48, 48) };
    readonly Amount waitingPanel = new("hourglass", "") { Place = BottomCentre(18, 0, 28), Color = Kit.Lilac };
    readonly PrizeWell rewardItem = new(168)
    {
        Place = Fill(),
        Lit = true,
        Active = false,
    };
    readonly ExpandableTextBubble infoBubble = new();
    readonly string? eventReference;

    /// <param name="generatorReference">Whose reward it holds, if it holds one.</param>
    public RewardGeneratorSlot(
        JourneyCollection collection,
        int slotIndex,
        State state,
        string? generatorReference = null
    )
    {
        Name = $"Slot{slotIndex}";
        Place = Centre(168, 196);
        Children = [ground, rewardItem, container, lockIcon, waitingPanel, infoBubble];
        rewardItem.Item.Place = TopCentre(24, 100, 100);

        // Kept for DisplayReward, which runs later; null when the collection has no active event.
        eventReference = collection.ActiveEvent?.Reference;
        CurrentState = state;
        GeneratorReference = generatorReference;
        ground.Skin = state == State.RewardAvailable ? ready : empty;
        container.Show(collection.GeneratedRewardContainer(slotIndex), onlySilhouette: state != State.RewardAvailable);
        lockIcon.Active = state is State.NoGenerators or State.LockedSlot;
        waitingPanel.Active = state == State.WaitingForReward;
        waitingPanel.Text = collection.WaitingForGeneratorText();
    }

    public State CurrentState { get; private set; }
    public string? GeneratorReference { get; private set; }

    public Tween Open()
    {
        // Set before the animation starts, so that the section at once stops listing the slot as
        // available and answers a tap with the claimed text.
        CurrentState = State.RewardClaimed;
        GeneratorReference = null;
        return container.Open();
    }

    public GenericRewardItemPro DisplayReward(Reward reward)
    {
        // The wrapping is hidden as its opening ends; the ground goes here, which leaves the lit
        // well in its place.
        ground.Active = false;
        rewardItem.Active = true;
        rewardItem.Item.Initialize(eventReference, reward);
        rewardItem.Item.Appear();
        return rewardItem.Item;
    }

    public void ShowInfoBubble(string message) => infoBubble.Initialize(message, null);
}
