/*
 * Shows up to three of the best tiers as podium steps, with an optional button to the full table.
 * The frame is built once; Initialize empties the podium and fills it from the store, so it can be
 * called again for another board. The order of the tiers picks the step for each view.
 */
namespace Brindlex.Events;

/// <summary>The best prizes of a board on a podium, 600 x 178, and the button to all of them.</summary>
public sealed class RewardsSegment : Box
{
    /// <summary>
    /// Must not exceed the number of steps below, since a tier's index picks its step.
    /// </summary>
    const int MaxRewards = 3;

    static readonly Skin panel = Kit.Panel with { Radius = 28 };

    // First place stands in the middle.
    static readonly Place[] steps =
    [
        FromBottom(144, 12, 140, 80),
        FromBottom(0, 12, 140, 62),
        FromBottom(288, 12, 140, 50),
    ];

    readonly Node podium;
    readonly MoreRewardsButton moreRewardsButton;

    public RewardsSegment()
    {
        Skin = panel;
        Place = Centre(600, 178);
        Children =
        [
            podium = new Node(),
            moreRewardsButton = new MoreRewardsButton { Place = FromRight(14, 22, 130, 144) },
        ];
    }

    public Dictionary<string, string>? CustomRankIcons { get; init; }

    /// <param name="rewardsButtonAction">Without one there is no button.</param>
    public void Initialize(LeaderboardStoreHelper store, Action<LeaderboardStoreHelper>? rewardsButtonAction = null)
    {
        var rewards = store.GetRewards();
        podium.DestroyChildren();
        // Without the button the podium is centred: (600 - 428) / 2 = 86. With it, the podium
        // moves left to 14.
        podium.Place = At(rewardsButtonAction == null ? 86 : 14, 0, 428, 178);
        foreach (var (index, tier) in rewards.OrderedTiers().GetList().Take(MaxRewards).Index())
            podium.Add(
                new LeaderboardRewardView(store.RewardHelper, tier, rewards.Get(tier)!, CustomRankIcons)
                {
                    Place = steps[index],
                }
            );

        // The button is set up even when it is hidden, hence the null check inside its action.
        moreRewardsButton.Active = rewardsButtonAction != null;
        moreRewardsButton.Initialize(() => rewardsButtonAction?.Invoke(store), rewards.GetMainRewardReference());
    }
}
