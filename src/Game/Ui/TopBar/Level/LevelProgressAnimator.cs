namespace Brindlex.Ui;

/// <summary>A spark flickers at the end of the filling bar; afterwards the badge flashes.</summary>
public sealed class LevelProgressAnimator(LevelBadge icon, Bar bar, Node handle, Node flashBackground)
    : Component,
        ILevelProgressBarAnimator
{
    const float FLASH_TIME = .5f,
        Beat = 2 / 9f,
        Return = 5 / 18f;

    bool flickerHandle;

    public void Begin()
    {
        flickerHandle = true;
        handle.CancelTweens();
        handle.FadeTo(1, .125f);
    }

    public void End(Action? onComplete)
    {
        handle.FadeTo(0, FLASH_TIME).Then(() => flickerHandle = false);
        icon.Number.ScaleTo(1.3f, Beat);
        icon.Number.ScaleTo(1, Beat).After(Return);
        icon.Animate(0, 1, Beat, Flash);
        icon.Animate(1, 0, Beat, Flash).After(Return);
        icon.ScaleTo(1.1f, Beat);
        icon.ScaleTo(1, Beat).After(.25f).Then(onComplete);
    }

    protected override void LateUpdate()
    {
        if (flickerHandle)
        {
            handle.Offset = (bar.Width * bar.Value, 0);
            handle.Scale = (-handle.Scale.X, 1);
        }
    }

    void Flash(float strength)
    {
        flashBackground.Alpha = strength;
        icon.Silhouette = strength * .5f;
        icon.SilhouetteColor = Kit.Gold;
    }
}
