namespace Brindlex.Ui;

public partial class ZButton
{
    const int PressSteps = 3;

    static readonly ChipStyle costPill = new(new() { Fill = Kit.Cream, Radius = Corners.Pill }, Face.Display, Kit.Ink)
    {
        Text = .58f,
        Icon = .74f,
        Gap = .1f,
        Margin = .35f,
    };
    static readonly Color hoverLight = new(1.07f, 1.07f, 1.07f);

    readonly Skin?[] skins = new Skin?[PressSteps + 1];
    ButtonStyle? style,
        disabledStyle = Kit.Disabled;
    (ButtonStyle?, float Height) skinsFor;
    Price? cost;
    Tween? sinking;
    float sunk;
    bool wasPressed,
        arranged;

    public ZButton(ButtonStyle? style = null, string text = "", string? icon = null)
    {
        this.style = style;
        pop = new(this);
        Label = new(text) { Wrap = false };
        LabelIcon = new(icon);
        Front = Add(new Node { Children = [LabelIcon, Label] });
        AddComponent(new Fitting(this));
    }

    /// <summary>The top of the button, above its lip: what is put here goes down with a press.</summary>
    public Node Front { get; }
    public ZText Label { get; }
    public Picture LabelIcon { get; }

    /// <summary>Adds to <see cref="Front"/>, for a look.</summary>
    public IReadOnlyList<Node> Content
    {
        init => Front.Children = value;
    }

    public ButtonStyle? Style
    {
        get => style;
        set => Restyle(ref style, value);
    }

    /// <summary>Its look while it is not usable, with its pictures in grey; with none it keeps its own.</summary>
    public ButtonStyle? DisabledStyle
    {
        get => disabledStyle;
        set => Restyle(ref disabledStyle, value);
    }

    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Rearrange();
        }
    }

    /// <summary>A picture or a <see cref="Glyph"/> before the text. One that plays an advertisement has <see cref="Glyph.Play"/>.</summary>
    public string? Icon
    {
        get => LabelIcon.Path;
        set
        {
            LabelIcon.Path = value;
            Rearrange();
        }
    }

    /// <summary>In a cream pill after the text: <c>("coin", "500")</c>.</summary>
    public (string Picture, string Text)? Cost
    {
        get;
        set
        {
            field = value;
            cost ??= Front.Add(new Price(null, "", costPill) { Height = 52 });
            cost.Active = value != null;
            cost.Icon = value?.Picture;
            cost.Show(value?.Text ?? "", CostWaived);
            if (!CostWaived)
                cost.Former = FormerCost;
            Rearrange();
        }
    }

    /// <summary>The cost is struck through.</summary>
    public bool CostWaived
    {
        get;
        set
        {
            field = value;
            Cost = Cost;
        }
    }

    /// <summary>Before a discount; struck through beside the cost. To be set first. Empty for none.</summary>
    public string FormerCost { get; set; } = "";

    /// <summary>In place of those that follow from its height.</summary>
    public float? TextSize { get; init; }
    public float? IconSize { get; init; }

    protected ButtonStyle? ShownStyle => Usable || style == null || disabledStyle == null ? style : disabledStyle;

    /// <summary>Puts icon, text and cost side by side in the middle.</summary>
    protected virtual void Arrange()
    {
        var large = Height >= 76;
        var gap = large ? 12 : 8;
        Label.TextSize =
            TextSize
            ?? (
                large ? 30
                : Height >= 60 ? 23
                : 20
            );
        var textWidth = Label.Measure().X;
        var usual = Glyph.Is(Icon)
            ? (textWidth > 0 ? Label.TextSize : Height * .52f)
            : Height * (textWidth > 0 ? .64f : .7f);
        var iconSize = string.IsNullOrEmpty(Icon) ? 0 : MathF.Round(IconSize ?? usual);
        var costWidth = 0f;
        if (cost is { Active: true })
        {
            cost.Height = Math.Min(52, Front.Height - 16);
            cost.Arrange();
            costWidth = cost.Width + (textWidth + iconSize > 0 ? gap : 0);
        }
        var iconWidth = iconSize + (iconSize > 0 && textWidth > 0 ? gap : 0);
        textWidth = Math.Clamp(Width - gap * 1.5f - iconWidth - costWidth, 0, textWidth);
        var left = MathF.Round((Width - iconWidth - textWidth - costWidth) / 2);
        LabelIcon.Place = LeftMiddle(left, iconSize, iconSize);
        Label.Place = LeftMiddle(left + iconWidth, textWidth, Front.Height);
        if (cost is { Active: true })
            cost.Place = LeftMiddle(left + iconWidth + textWidth + costWidth - cost.Width, cost.Width, cost.Height);
    }

    protected override void StateChanged()
    {
        if (IsPressed != wasPressed)
        {
            wasPressed = IsPressed;
            sinking?.Cancel();
            sinking = IsPressed
                ? this.Animate(sunk, 1, .07f, Sink, Ease.OutQuad)
                : this.Animate(sunk, 0, .18f, Sink, Ease.OutBack);
        }
        ApplyLook();
    }

    protected void Rearrange()
    {
        if (!arranged)
            return;
        Front.Place = Fill(bottom: style?.LipAt(Height) ?? 0);
        Arrange();
        ApplyLook();
    }

    void Restyle(ref ButtonStyle? stored, ButtonStyle? value)
    {
        if (Set(ref stored, value))
            Rearrange();
    }

    void Sink(float depth)
    {
        sunk = depth;
        ApplyLook();
    }

    // The body has a few kept pictures between rest and pressed; what stands on it moves in the same steps.
    void ApplyLook()
    {
        var step = Math.Clamp((int)MathF.Round(sunk * PressSteps), 0, PressSteps);
        var shown = ShownStyle;
        if (shown == null)
        {
            if (skinsFor != default)
            {
                Skin = null;
                Tint = Kit.White;
                skinsFor = default;
            }
            return;
        }
        if (skinsFor != (shown, Height))
            Array.Clear(skins);
        skinsFor = (shown, Height);
        var skin = skins[step] ??= shown.SkinAt(Height, (float)step / PressSteps);
        Skin = skin;
        Front.Offset = (0, -skin.Drop);
        Tint = IsHovered && step == 0 ? hoverLight : Kit.White;
        Label.Color = shown.Text;
        LabelIcon.Tint = Glyph.Is(Icon) ? shown.Text : Kit.White;
        LabelIcon.GroupGrey = shown == style ? 0 : 1;
        cost?.GroupGrey = LabelIcon.GroupGrey;
    }

    // A component, so that a derived button may override its life-cycle calls without calling the base.
    sealed class Fitting(ZButton button) : Component
    {
        protected override void Created()
        {
            button.arranged = true;
            button.Rearrange();
        }

        protected override void Resized() => button.Rearrange();
    }
}
