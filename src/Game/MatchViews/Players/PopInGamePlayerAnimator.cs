namespace Brindlex.MatchViews;

/// <summary>On the board and at a wager, cards pop in and make nothing of a change of rank.</summary>
public sealed class PopInGamePlayerAnimator(Node body) : IGamePlayerAnimator
{
    const float PopInSeconds = .26f;

    public void Initialize(GamePlayer player)
    {
        body.Alpha = 1;
        body.Offset = 0;
    }

    public float TriggerEntryAnimation(bool playSFX)
    {
        if (playSFX)
            Audio.Play("playerPopIn");
        body.CancelTweens();
        body.Scale = .7f;
        return body.ScaleTo(1, PopInSeconds, Ease.OutBack).Duration;
    }

    public float TriggerPreRankChangeAnimation(int oldRank, int newRank) => 0;

    public float TriggerOnRankChangeAnimation(int newRank) => 0;
}
