namespace Brindlex.MatchViews;

/// <summary>Lifts the crown while the players change places under it.</summary>
public sealed class SocialChallengeCrownAnimator : Component
{
    public void AnimateMovement()
    {
        Audio.Play("challengeModePlayerSwap");
        Node.ShiftTo((0, 36), .25f, Ease.OutCubic).Then(() => Node.ShiftTo(0, .4f, Ease.OutBounce).After(.15f));
    }
}
