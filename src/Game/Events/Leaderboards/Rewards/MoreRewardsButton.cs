/*
 * A button with a prize picture above its caption. The constructor leaves the picture empty;
 * Initialize sets it together with the action, and may be called again for another board.
 */
namespace Brindlex.Events;

public sealed class MoreRewardsButton : ZButton
{
    readonly Picture rewardsImage;

    public MoreRewardsButton()
        : base(Kit.Secondary)
    {
        Name = "more_rewards";
        Content =
        [
            rewardsImage = new Picture { Place = TopCentre(22, 60, 60) },
            new ZText(TranslationStore.GetTranslation("leaderboards.all_prizes"), 18) { Place = Across(88, 26, 8) },
        ];
    }

    public void Initialize(Action onClick, string itemReference)
    {
        SetAction(onClick);
        // An item without an icon shows the gift, through RewardLook.
        rewardsImage.Path = RewardLook.Picture(itemReference);
    }
}
