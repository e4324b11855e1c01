namespace Brindlex.Ui;

/// <summary>One choice of several: a rose pill while it is on, plain words while it is off. It logs nothing and makes no sound.</summary>
public class ZToggle : Pressable
{
    public const float PopDuration = ZButton.PopDuration;

    static readonly Skin chosen = (Kit.Accent with { Radius = 26, Shadow = default }).SkinAt(54);

    readonly List<Action<bool>> actions = [];
    readonly ClickPop pop;
    bool isToggled,
        pops;

    public ZToggle(string text = "")
    {
        pop = new(this);
        Label = Add(new ZText(text, 20, Kit.Lilac) { Place = Fill(left: 8, right: 8), Wrap = false });
    }

    public ZText Label { get; }
    public bool Animates { get; set; } = true;
    public bool Interactable
    {
        get => Usable;
        set => Usable = value;
    }

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            value?.Members.Add(this);
        }
    }

    /// <summary>Every change runs the actions, whoever made it; the one that a group turns off hears of it first.</summary>
    public bool IsToggled
    {
        get => isToggled;
        set
        {
            if (!Set(ref isToggled, value))
                return;
            if (value)
                Group?.TurnOffAllBut(this);
            ApplyLook();
            if (pops && Animates)
                pop.Play();
            foreach (var action in actions.ToArray())
                action(value);
        }
    }

    public void Select() => IsToggled = true;

    public void SetActive(bool active) => Active = active;

    public void SetAction(Action<bool> action)
    {
        RemoveActions();
        AddToAction(action);
        pops = true;
    }

    public void AddToAction(Action<bool> action) => actions.Add(action);

    public void RemoveActions()
    {
        actions.Clear();
        pops = false;
    }

    public bool HasAction() => actions.Count > 0;

    public override void Click()
    {
        IsToggled = Group != null || !IsToggled;
        base.Click();
    }

    /// <summary>Shows <see cref="IsToggled"/>; a toggle with a look of its own overrides this.</summary>
    protected virtual void ApplyLook() =>
        (Skin, Label.Color, Label.Offset) = IsToggled
            ? (chosen, Kit.White, new Vec2(0, 2))
            : (null, Kit.Lilac, Vec2.Zero);
}
