/*
 * Tells in a bubble what a generator makes, or gives a hint while it is locked. Initialize picks
 * the texts and shows or hides the reward well, and the tile calls it again on each refresh.
 * Activated notes the time, and Update hides the bubble at the first press or key after that.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed class RewardGeneratorInfoBubble : InfoBubble
{
    readonly PrizeWell reward = new(104) { Lit = true };
    double shownAt;

    public RewardGeneratorInfoBubble()
        : base(width: 250)
    {
        Attachment = reward;
    }

    public void Initialize(PlayerRewardGenerator record)
    {
        var user = Vesker.User;
        reward.Active = !record.IsLocked;
        if (record.IsLocked)
        {
            SetTexts(
                "",
                GetTranslation(
                    "reward_generator_collection_room_modal.info_bubble_description",
                    user.HighestUnlockedStage.Name,
                    record.RewardGenerator.GenericName()
                )
            );
            return;
        }
        SetTexts(GetTranslation("reward_generator_collection_room_modal.info_bubble_title", record.Level), "");
        // Looked up by the user's level as well as the generator's, so both must be current when
        // the bubble is initialised.
        if (record.RewardGeneratorLevel.GetUngrantableDecorativeReward(user.Level) is { } made)
            reward.Item.Initialize(null, made);
    }

    protected override void Activated()
    {
        base.Activated();
        shownAt = World.Time;
    }

    // It lies above every modal, so it must not outlast the tap that opens one. But the key that shows it must not hide it.
    protected override void Update()
    {
        // Strictly later: in the step that showed the bubble the two times are equal, and input is
        // passed over.
        if (World.Time > shownAt && (Input.PointerHeld || Input.Released(Key.Escape) || Input.Released(Key.Enter)))
            Hide();
    }
}
