/*
 * Builds the content of the modal once, filling the readonly fields that the other half animates
 * as the tree is put together.
 */
namespace Brindlex.Progression;

public sealed partial class RewardedAdModal
{
    /// <summary>
    /// The icons stand evenly on a circle of radius 76 around the television's centre: icon 0 at
    /// (-54, -16), icon 2 a quarter turn on at (-130, 60). Their tween times rise from .35 to .7
    /// seconds, so that they do not move as one.
    /// </summary>
    const int Icons = 8;

    public RewardedAdModal() =>
        Content.Children = [
            fadeableContent = new NoticeBox(HostMood.Happy, "rewarded_ad.title", "rewarded_ad.description")
            {
                Pictures = [amount = new Amount("coin", "") { Place = Centre(76, 76, x: 80) }],
                Children = [actionButton = NoticeBox.MainButton("level_up.collect")],
            },
            television = new Picture("television") { Place = Centre(116, 116, -130, -16) },
            .. rewardIcons = Make(
                Icons,
                i => new ItemAnimator
                {
                    Place = Centre(
                        64,
                        64,
                        -130 + 76 * float.CosPi(2f * i / Icons),
                        -16 + 76 * float.SinPi(2f * i / Icons)
                    ),
                    TweenTime = .35f + .05f * i,
                }
            ),
        ];
}
