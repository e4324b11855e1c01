/*
 * Drives a card's body through its entry and the two steps of a rank change, returning from each
 * the seconds its caller should allow. Shine is kept for the user's entry and for whoever ranks
 * first.
 */
namespace Brindlex.MatchViews;

/// <summary>In the standings a card is unseen until it slides in from the left, and the leader's stays a little larger.</summary>
public sealed class ResultsGamePlayerAnimator(Node body, Action shine) : Component, IGamePlayerAnimator
{
    const float SlideInSeconds = .32f,
        ShineSeconds = .2f,
        PopInPlaceSeconds = .25f,
        FirstPlayerSeconds = .4f,
        LeaderScale = 1.06f;

    bool ai;

    public void Initialize(GamePlayer player)
    {
        ai = player.AI;
        // Hides the card just as activation does, so it is ready to slide in either way.
        Activated();
    }

    public float TriggerEntryAnimation(bool playSFX)
    {
        body.FadeTo(1, SlideInSeconds / 2);
        body.SlideFrom((-520, 0), SlideInSeconds).Then(ai ? null : shine);
        // The user's card takes .32 + .2 = .52 seconds because of the shine, an opponent's only
        // .32.
        return ai ? SlideInSeconds : SlideInSeconds + ShineSeconds;
    }

    public float TriggerPreRankChangeAnimation(int oldRank, int newRank)
    {
        // Only a user who stays at a rank below first gets the pulse: 2 to 2 pulses for .25
        // seconds, while 2 to 1 returns 0.
        if (oldRank != newRank || newRank == 1 || ai)
            return 0;
        body.Pulse(LeaderScale, PopInPlaceSeconds);
        return PopInPlaceSeconds;
    }

    public float TriggerOnRankChangeAnimation(int newRank)
    {
        var settling = body.ScaleTo(newRank == 1 ? LeaderScale : 1, FirstPlayerSeconds, Ease.OutBack);
        if (newRank == 1)
            settling.Then(shine);
        return FirstPlayerSeconds;
    }

    protected override void Activated()
    {
        body.CancelTweens();
        body.Alpha = 0;
        body.Scale = 1;
    }
}
