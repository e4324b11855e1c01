/*
 * Runs as a coroutine: the panel rises, the flights start in a staggered row, and each landing
 * updates its entry with a sound. The completion callback comes after the last flight and a short
 * rest, or right after the rise if nothing flew.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>Brings the collection in and flies each collectible to its place there. The panel stays until its owner leaves.</summary>
public sealed class ResultsCollectibleTierAnimator(FinalResultsCollectibleTier collectibleTier) : Component
{
    const float DelayBetweenCollectibles = .12f,
        DelayAfterLanding = .5f;

    public void BeginAnimation(List<FinalResultsCollectible> collectibles, Action onComplete) =>
        Run(Play(collectibles, onComplete));

    IEnumerator Play(List<FinalResultsCollectible> collectibles, Action onComplete)
    {
        // The panel must have arrived first, because a flight measures its target's position when
        // it is created.
        yield return collectibleTier.RiseIn();
        TweenCollection? lastFlight = null;
        for (var i = 0; i < collectibles.Count; i++)
        {
            var reference = collectibles[i].CollectibleReference;
            if (collectibleTier.GetRectTransformForCollectibleType(reference) is not { } target)
                continue;
            // Flights last equally long and start .12 s apart by index, so the last one created
            // also lands last: index 3 leaves after .36 s. Waiting for that one covers the others.
            lastFlight = collectibles[i]
                .TweenIconTo(target)
                .AddDelay(DelayBetweenCollectibles * i)
                .AddOnComplete(() => Land(reference));
        }
        if (lastFlight != null)
        {
            yield return lastFlight;
            yield return Wait.Seconds(DelayAfterLanding);
        }
        onComplete();
    }

    void Land(string reference)
    {
        collectibleTier.UpdateCollectibleQuantity(reference);
        Audio.Play("collectibleToPanel");
    }
}
