namespace Brindlex.Lobby;

/// <summary>The motions of a streak's pill: a new number pops in, and a shine crosses it again and again.</summary>
public sealed class WinStreakLabelAnimator(Box pill) : Component
{
    const float PopSeconds = .3f;
    const float SecondsBetweenShines = 3;

    Routine? shining;

    /// <returns>How long it takes.</returns>
    public float PopInWinStreakNumber()
    {
        pill.Appear(PopSeconds);
        return PopSeconds;
    }

    public void PlayShineAnimation()
    {
        CancelShineAnimation();
        shining = Repeat(SecondsBetweenShines, () => pill.Gleam().Idle());
    }

    public void CancelShineAnimation() => shining?.Stop();
}
