/*
 * Sequences the motions of a reward track: it slides in, points and slider rise, the given markers
 * are claimed, and it leaves. The iterator methods do nothing until a routine runs them, because
 * they yield the tweens and nested routines to wait for. AnimateGifts takes the markers one by one
 * and ends by fading the track. The modal actions receive a callback, and the routine stays
 * suspended until it runs.
 */
using System.Collections;
using System.Globalization;

namespace Brindlex.MatchViews;

/// <summary>Plays a reward track on the results screen. Each step is a routine or a tween to wait for.</summary>
public sealed class EventProgressionAnimator(EventProgression track)
{
    const float IncreaseTweenDuration = 1;
    const float FadeDuration = .5f;
    const float ScrollDuration = 1;

    /// <summary>Takes the action to run when the modal has closed.</summary>
    public required Action<Action> ShowSponsoredRewardReceivedModal { get; init; }
    public required Action<EventReward, Action> ShowSweepstakesEntryReceivedModal { get; init; }

    public Tween Show()
    {
        track.FadeIn();
        return track.SlideFrom((640, 0), .36f);
    }

    public IEnumerator AnimatePointIncrease(int start, int finish, float sliderStart, float sliderFinish)
    {
        var particles = track.ProgressionRectTransform.Add(
            new Particles(Sparks.Glitter) { Emitting = true, Alpha = 0 }
        );
        particles.FadeTo(1, FadeDuration);
        Audio.Play("playerPointsUpdating");
        // The count isn't yielded; it lasts as long as the slider tween below, so waiting for the
        // slider covers both.
        TweenHelper.TweenCount(
            track.EventPoints,
            start,
            finish,
            IncreaseTweenDuration,
            points => points.ToString(CultureInfo.InvariantCulture)
        );
        yield return track.Animate(
            sliderStart,
            sliderFinish,
            IncreaseTweenDuration,
            value => track.SliderValue = value
        );
        particles.FadeTo(0, FadeDuration).Then(particles.Destroy);
    }

    public IEnumerator AnimateGifts(List<EventRewardView> rewards)
    {
        foreach (var marker in rewards)
            yield return MoveAnimatableReward(marker);
        yield return MakeInvisible();
    }

    public Tween MakeInvisible() => track.FadeTo(0, .25f).After(.3f);

    /// <summary>
    /// The delay is chosen from the alpha at the time of the call: once AnimateGifts has faded the
    /// track, the shift starts at once.
    /// </summary>
    public Tween SlideOffToTheLeft() =>
        track.ShiftTo((-640, 0), .25f, Ease.InQuad).After(track.Alpha > 0 ? .3f : 0).Then(() => track.Active = false);

    IEnumerator MoveAnimatableReward(EventRewardView marker)
    {
        var scroller = track.Scroller;
        // With a range of 0 there is nothing to scroll, and no second is spent waiting. Otherwise
        // a position of .5 in a range of 400 scrolls to 200.
        if (scroller.Range > 0)
            yield return scroller.ScrollTo(marker.NormalizedScrollPosition * scroller.Range, ScrollDuration);
        Audio.Play("dailyBonusPremiumTileOn");
        yield return Wait.ForCallback(marker.AnimateClaim);
        marker.SetClaimed(true);
        track.RingNextReward();

        var tier = marker.RewardModel;
        // At most one modal opens, and the sponsored message wins when a tier grants both.
        if (tier.DoesGrantRewardModel(Reward.Model.SponsoredMessage))
            yield return Wait.ForCallback(ShowSponsoredRewardReceivedModal);
        else if (tier.DoesGrantRewardModel(Reward.Model.SweepstakesEntry))
            yield return Wait.ForCallback(done => ShowSweepstakesEntryReceivedModal(tier, done));
    }
}
