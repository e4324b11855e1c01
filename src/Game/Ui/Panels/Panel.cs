namespace Brindlex.Ui;

/// <summary>One of the lobby's full-screen pages. The look fills <see cref="PanelContent"/>.</summary>
/// <param name="panelName">Without one it can be selected by index only.</param>
public abstract class Panel(LobbyPanelName? panelName) : Node
{
    Node? content;

    public LobbyPanelName? PanelName => panelName;
    public bool IsFocused { get; set; }

    /// <summary>Both are given by the bar that it is chosen from.</summary>
    public NavBarCell? NavCell { get; set; }
    public NavBarAnimator? NavigationBarAnimator { get; set; }

    protected Node PanelContent => content ??= Add(new Node { Name = "Content" });

    /// <summary>It comes in as screens do, unless the look sets its own lists.</summary>
    protected TweenAnimator TweenAnimator
    {
        get => field ??= AddComponent(new TweenAnimator { Enter = [new(PanelContent, AnimationTypes.AlphaUp, .14f)] });
        init => field = AddComponent(value);
    }

    public virtual void PreFocusIn() { }

    public virtual void PreFocusOut() { }

    public virtual void FocusIn() { }

    public virtual void FocusOut() { }

    /// <summary>True when the back key has closed something inside the panel.</summary>
    public virtual bool HandleBackButtonPressed() => false;

    public void PlayEnterAnimation(Action? onComplete = null) => TweenAnimator.PlayEnterAnimation(onComplete);

    public void PlayExitAnimation(Action? onComplete = null) => TweenAnimator.PlayExitAnimation(onComplete);

    public void PlayByNameAnimation(string animationName, Action? onComplete = null) =>
        TweenAnimator.PlayAnimationByName(animationName, onComplete: onComplete);

    public void SetNotificationBubble(int count, int maxLength)
    {
        if (count < 1)
            NavCell?.HideNotificationBubble();
        else
            NavCell?.SetNotificationBubble(TextFormatter.CappedNumber(count, maxLength));
    }

    public void SetNotificationPrompt() => NavCell?.SetNotificationBubble("!");

    public void TogglePanelContentVisibility(bool isVisible) => PanelContent.Active = isVisible;
}
