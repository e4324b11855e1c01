namespace Brindlex.Ui;

/// <summary>What accompanies the filling of a <see cref="LevelProgressBar"/>.</summary>
public interface ILevelProgressBarAnimator
{
    void Begin();
    void End(Action? onComplete);
}
