/*
 * Tells about one generator in a bubble that hides itself after a few seconds. Initialize fills in
 * either the unlocking hint or the level with its decorative reward, and Toggle then shows or
 * hides the bubble.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

public sealed class RewardGeneratorInfoBubble : InfoBubble
{
    const float SecondsInView = 4;

    readonly PrizeWell reward = new(104);

    public RewardGeneratorInfoBubble() : base(width: 250)
    {
        Attachment = reward;
        AddCloseButton();
    }

    public void Initialize(PlayerRewardGenerator record)
    {
        var user = Vesker.User;
        reward.Active = !record.IsLocked;
        if (record.IsLocked)
        {
            SetTexts("", GetTranslation("reward_generator_collection_room_modal.info_bubble_description", user.HighestUnlockedStage.Name, record.RewardGenerator.GenericName()));
            return;
        }
        SetTexts(GetTranslation("reward_generator_collection_room_modal.info_bubble_title", record.Level), "");
        if (record.RewardGeneratorLevel.GetUngrantableDecorativeReward(user.Level) is { } made)
            reward.Item.Initialize(null, made);
    }

    public void Toggle()
    {
        // Cancels the hiding still scheduled by an earlier Show. Without it, a bubble opened at 0
        // s, closed at 1 s and reopened at 2 s would vanish at 4 s instead of 6 s.
        StopRoutines();
        if (Visible)
        {
            Hide();
            return;
        }
        Show();
        Schedule(SecondsInView, Hide);
    }
}
