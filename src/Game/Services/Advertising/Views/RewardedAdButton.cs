namespace Brindlex.Services;

/// <summary>A button with a play triangle that offers an advertisement, and the picture of its reward on its corner.</summary>
public sealed class RewardedAdButton : Node
{
    readonly Picture image;

    public RewardedAdButton(string text = "", ButtonStyle? style = null) =>
        Children = [
            Button = new ZButton(style ?? Kit.Secondary, text, Glyph.Play) { Name = "WatchAd" },
            image = new Picture(null) { Place = FromRight(-12, -16, 44, 44), IgnoresTouches = true },
        ];

    public ZButton Button { get; }

    public bool Usable
    {
        set
        {
            Button.Usable = value;
            image.GroupGrey = value ? 0 : 1;
        }
    }

    /// <summary>It has come into sight.</summary>
    public Action? OnAppear { get; set; }

    /// <summary>What is shown and hidden with the offer.</summary>
    public Node Container => this;

    public void Initialize(string text, string rewardReference)
    {
        SetText(text);
        SetImageWithReference(rewardReference);
    }

    /// <summary>An empty text leaves the one it has.</summary>
    public void SetText(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Button.Text = text;
    }

    public void SetImageWithReference(string rewardReference) => SetImage(ItemIcons.For(rewardReference));

    public void SetImage(string? sprite) => image.Path = sprite ?? image.Path;

    public void SetOnClick(Action action) => Button.SetAction(action);

    protected override void Activated() => OnAppear?.Invoke();
}
