namespace Brindlex.MatchViews;

/// <summary>How a player's card moves on one kind of screen. Each trigger gives the seconds it takes.</summary>
public interface IGamePlayerAnimator
{
    void Initialize(GamePlayer player);
    float TriggerEntryAnimation(bool playSFX);
    float TriggerPreRankChangeAnimation(int oldRank, int newRank);
    float TriggerOnRankChangeAnimation(int newRank);
}
