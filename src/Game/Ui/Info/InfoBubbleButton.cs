namespace Brindlex.Ui;

/// <summary>Opens an explanation, which closes at the next tap anywhere or by itself.</summary>
public class InfoBubbleButton : ZButton
{
    Action? showClickAnywhereModal,
        hideClickAnywhereModal;

    /// <summary>The round "i".</summary>
    public InfoBubbleButton(Place place)
        : this()
    {
        Style = IconButton.InfoStyle;
        Icon = Glyph.Info;
        IconSize = 27;
        Place = place;
    }

    /// <summary>No body of its own: it lies over what it explains.</summary>
    protected InfoBubbleButton()
    {
        Bubble = Add(new InfoBubble());
        ButtonSound = "";
    }

    public InfoBubble Bubble { get; }
    public float SecondsToHideInfoBubbleAfter { get; init; } = 6;
    public string InfoBubbleHeader
    {
        get => Bubble.Header;
        set => Bubble.Header = value;
    }
    public string InfoBubbleBody
    {
        get => Bubble.Text;
        set => Bubble.Text = value;
    }
    public string InfoBubbleFooter
    {
        get => Bubble.Footer;
        set => Bubble.Footer = value;
    }

    public void Initialize(IClickAnywhereModalOwner modalOwner) =>
        Initialize(() => modalOwner.ShowClickAnywhereModal(HideInfoBubble), modalOwner.HideClickAnywhereModal);

    public void Initialize(Action? show, Action? hide)
    {
        showClickAnywhereModal = show;
        hideClickAnywhereModal = hide;
        SetAction(ShowInfoBubble);
    }

    public void ShowInfoBubble()
    {
        if (Bubble.Visible)
            return;
        FillBubble();
        Bubble.Show();
        showClickAnywhereModal?.Invoke();
        Audio.Play("showInfoBubble");
        Schedule(SecondsToHideInfoBubbleAfter, hideClickAnywhereModal + HideInfoBubble);
    }

    public void HideInfoBubble()
    {
        Bubble.Hide();
        StopRoutines();
    }

    /// <summary>For words that depend on the moment at which the bubble opens.</summary>
    protected virtual void FillBubble() { }
}
