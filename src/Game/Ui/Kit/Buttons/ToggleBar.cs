namespace Brindlex.Ui;

/// <summary>Tabs: a well, 56 or 60 high, shared by a few toggles; the first is on.</summary>
public sealed class ToggleBar : Box
{
    static readonly Skin well = Kit.Well with { Radius = Corners.Pill };

    readonly Badge[] badges;

    public ToggleBar(params string[] choices)
    {
        Skin = well;
        var group = new ToggleGroup();
        Children = Toggles = Make(choices.Length, i => new ZToggle(choices[i]) { Group = group, IsToggled = i == 0 });
        badges = Array.ConvertAll(
            Toggles,
            toggle => toggle.Add(new Badge { Place = FromRight(-6, -18, 36, 36), Active = false })
        );
        foreach (var toggle in Toggles)
        {
            toggle.Clicked += () => Audio.Play("toggle");
            toggle.SetAction(on =>
            {
                if (on)
                    Chosen?.Invoke(Choice);
            });
        }
        Arrange();
    }

    public event Action<int>? Chosen;

    public ZToggle[] Toggles { get; }

    /// <summary>The tabs' widths against each other, where they are not all the same.</summary>
    public float[]? Shares
    {
        get;
        init
        {
            field = value;
            Arrange();
        }
    }

    public int Choice
    {
        get => Array.FindIndex(Toggles, toggle => toggle.IsToggled);
        set => Toggles[value].Select();
    }

    /// <summary>On a tab's corner, hidden at first: <c>Badge(1).Show(3)</c>, or <c>Badge(1).Active = true</c> for "!".</summary>
    public Badge Badge(int tab) => badges[tab];

    /// <summary>A hidden tab gives its width to the others.</summary>
    public void SetVisible(int tab, bool visible)
    {
        Toggles[tab].Active = visible;
        Arrange();
    }

    void Arrange()
    {
        var shares = Toggles.Select((toggle, i) => toggle.Active ? Shares?[i] ?? 1 : 0).ToArray();
        var all = Math.Max(float.Epsilon, shares.Sum());
        var left = 0f;
        foreach (var (toggle, share) in Toggles.Zip(shares))
        {
            toggle.Place = new((left / all, 0), ((left + share) / all, 1), (4, 3), (-4, -3));
            left += share;
        }
    }
}
