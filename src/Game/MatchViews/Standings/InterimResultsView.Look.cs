/*
 * Builds the node tree of the standings screen and shares one players animator between the players
 * bar and the screen's own animator.
 */
namespace Brindlex.MatchViews;

public sealed partial class InterimResultsView
{
    public InterimResultsView()
    {
        var playersAnimator = new ResultsPlayersAnimator();
        Children =
        [
            backdrop = new Backdrop
            {
                Floor = 858,
                Glow = (372, 460),
                BeamStrength = .95f,
            },
            headerRibbon = new HangingBanner
            {
                Place = TopCentre(0, 520, 108),
                Title = { Place = Across(14, 72, 20), TextSize = 46 },
            },
            players = new Players { Place = Spread(0, 142, 640, 460, down: .4f), Components = [playersAnimator] },
            veskerMessage = new ResultsVeskerMessage(),
        ];
        // The animator is created without a bar and throws if used so; the bar exists only once
        // Children is built.
        playersAnimator.InitializeForResults(players);
        animator = AddComponent(new InterimResultsViewAnimator(playersAnimator, headerRibbon, veskerMessage.Animator));
    }
}
