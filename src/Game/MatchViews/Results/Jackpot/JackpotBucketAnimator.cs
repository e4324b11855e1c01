using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>Brings the jackpot's ladder in, lets the score climb it tier by tier, and takes it away.</summary>
public sealed class JackpotBucketAnimator(JackpotBucket bucket, IBetTier betTier, long won)
{
    const float SlideTime = .5f,
        FillBaseDuration = 1,
        JackpotWindowShowLength = 5,
        ExitTimeWaitDuration = 3;

    JackpotBucketAvatar Avatar => bucket.JackpotBucketAvatar;
    Vec2 OffScreen => (-World.CanvasSize.X - bucket.Width, 0);

    public void EnterScreen(Action onComplete) => bucket.SlideFrom(OffScreen, SlideTime, Ease.InExpo).Then(onComplete);

    public void ExitScreen(Action onComplete) =>
        bucket.ShiftTo(OffScreen, SlideTime, Ease.OutExpo).Then(onComplete).Then(() => bucket.Active = false);

    public void Animate(int points, Action onComplete) => bucket.Run(Climb(points, onComplete));

    IEnumerator Climb(int totalPoints, Action onComplete)
    {
        JackpotBucketTier? current = null;
        var next = bucket.GetNextTier(null)!;
        for (; totalPoints >= next.ScoreRequirement; next = bucket.GetNextTier(current)!)
        {
            yield return Fill(next.Level, next.ScoreRequirement, FillBaseDuration);
            if (next.IsLastTier)
                break;
            current = next;
            current.PopIn();
            Audio.Play("currencyTween");
        }

        var reachedJackpot = totalPoints >= next.ScoreRequirement;
        if (!reachedJackpot)
        {
            var passed = current?.ScoreRequirement ?? 0;
            var part = Math.Max(0, (float)(totalPoints - passed) / (next.ScoreRequirement - passed));
            yield return Fill(float.Lerp(bucket.Level, next.Level, part), totalPoints, part * FillBaseDuration);
        }
        else if (Avatar.Points < totalPoints)
            yield return bucket.Animate(
                Avatar.Points,
                totalPoints,
                FillBaseDuration / 2,
                points => Avatar.Points = (int)MathF.Round(points)
            );

        yield return reachedJackpot && JackpotHelper.IsJackpotUnlocked(betTier) ? ClaimJackpot() : Claim(current);
        onComplete();
    }

    Tween Fill(float level, int points, float seconds)
    {
        var fromLevel = bucket.Level;
        var fromPoints = Avatar.Points;
        Audio.Play("playerPointsUpdating");
        return bucket.Animate(
            0,
            1,
            seconds,
            part =>
            {
                bucket.FillUp(float.Lerp(fromLevel, level, part));
                Avatar.Points = (int)float.Lerp(fromPoints, points, part);
            }
        );
    }

    IEnumerator Claim(JackpotBucketTier? tier)
    {
        if (tier != null)
        {
            tier.Select();
            Avatar.Animate();
            Audio.Play("finalResultsAwarded");
        }
        yield return Wait.Seconds(ExitTimeWaitDuration);
    }

    IEnumerator ClaimJackpot()
    {
        bucket.Background.Active = false;
        var overlay = bucket.Parent!.Add(new JackpotWonOverlay(won));
        overlay.Show();
        yield return Wait.Seconds(JackpotWindowShowLength);
        yield return overlay.Hide();
    }
}
