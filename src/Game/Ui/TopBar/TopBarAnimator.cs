namespace Brindlex.Ui;

/// <summary>Slides the top bar down into view and up out of it. It begins hidden.</summary>
sealed class TopBarAnimator
{
    const float SlideSeconds = .26f,
        Travel = 110;

    readonly Node content;
    float shown;

    public TopBarAnimator(Node content)
    {
        this.content = content;
        Jump(visible: false);
    }

    public float SlideSpeed { get; set; } = 1;

    public void Slide(bool visible, Action onComplete) =>
        content
            .Animate(shown, visible ? 1 : 0, SlideSeconds / SlideSpeed, Show, visible ? Ease.OutCubic : Ease.InCubic)
            .Then(onComplete);

    public void Jump(bool visible) => Show(visible ? 1 : 0);

    void Show(float part)
    {
        shown = part;
        content.Offset = (0, Travel * (1 - part));
        content.Alpha = part > 0 ? 1 : 0;
    }
}
