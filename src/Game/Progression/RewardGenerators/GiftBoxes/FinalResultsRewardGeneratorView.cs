/*
 * Moves the bar to the progress within the current level: 12 owned with 10 cumulative shows 2. At
 * the maximum it stays put.
 */
namespace Brindlex.Progression;

public sealed class FinalResultsRewardGeneratorView : RewardGeneratorView
{
    public void AnimateQuantityProgress()
    {
        if (!PlayerRewardGenerator.IsMaxedOut)
            ProgressBar.AnimateProgress(
                PlayerRewardGenerator.Quantity - PlayerRewardGenerator.RewardGeneratorLevel.CumulativeGenerators
            );
    }
}
