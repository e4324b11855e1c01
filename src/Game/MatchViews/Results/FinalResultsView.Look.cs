/*
 * Builds the fixed tree of the results screen and assigns the nodes that Initialize fills later.
 * The screen stays inactive until then.
 */
namespace Brindlex.MatchViews;

public sealed partial class FinalResultsView
{
    /// <summary>
    /// The standings, mastery and offers nodes start empty. Their content depends on the match, and
    /// the view later tests whether the offers have children to decide if the standings stay
    /// visible. The hurry button gets its action at the end of Initialize, once there is an
    /// animator to call.
    /// </summary>
    public FinalResultsView()
    {
        Active = false;
        Children =
        [
            new Backdrop { Floor = 800, Glow = (380, 470) },
            header = new FinalResultsHeader(),
            hurryButton = new Pressable
            {
                Name = "Hurry",
                Bleed = true,
                Components = [new Shortcut(Key.Enter)],
            },
            standings = new Node { Place = Anchored((.5f, .6f), 640, 460, y: 82) },
            rewardsGroup = new Column(spacing: 16)
            {
                Place = Fill(top: 100, bottom: 130),
                Gravity = Gravity.Middle,
                Active = false,
                Children =
                [
                    playerOnRewardsPanel = new Player { Place = Centre(Player.ResultsWidth, 140) },
                    rewards = new FinalResultsRewards(),
                    collectibleTier = new FinalResultsCollectibleTier(),
                ],
            },
            masteryHolder = new Node(),
            offers = new Node { Place = Fill(top: 108, bottom: 512) },
            veskerMessage = new ResultsVeskerMessage(),
            adPause = new FinalResultsAdPause(),
        ];
    }
}
