/*
 * Extends PlayerCard with a scoreboard: a wager view takes the place of the base card's Points,
 * and scores are either set on it at once or counted up over some seconds.
 */
namespace Brindlex.MatchViews;

public sealed partial class Player
{
    sealed class AvatarWithScoreboard : PlayerCard
    {
        readonly GameWagerView score;

        public AvatarWithScoreboard()
        {
            Points.Active = false;
            // With the pivot at the left middle, the scaling in Player.AnimateScore leaves the
            // left edge in place.
            score = Add(new GameWagerView { Place = Points.Place, Align = TextAlign.Left, Pivot = (0, .5f) });
        }

        public Node ScoreRectTransform => score;

        public void Initialize(AvatarWithScoreboardData data)
        {
            (PlayerName.Text, You) = (data.PlayerName ?? "", data.BoardData.IsLocalUser);
            SetScore(data.Score);
        }

        public void SetScore(GameWager amount) => score.Initialize(amount);
        public Tween AnimateScoreChange(GameWager from, GameWager to, float seconds) => score.TweenCount(from, to, seconds);
    }
}
