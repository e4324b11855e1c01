namespace Brindlex.Ui;

/// <summary>A well, 60 high, shared by a few toggles; the first is on.</summary>
public sealed class ToggleBar : Box
{
    public ToggleBar(params string[] choices)
    {
        Skin = Kit.Well with { Radius = 30 };
        var group = new ToggleGroup();
        var share = 1f / choices.Length;
        Children = Toggles = Make(
            choices.Length,
            i => new ZToggle(choices[i])
            {
                Group = group,
                IsToggled = i == 0,
                Place = new((i * share, 0), ((i + 1) * share, 1), (4, 3), (-4, -3)),
            }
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
    }

    public event Action<int>? Chosen;

    public ZToggle[] Toggles { get; }

    public int Choice
    {
        get => Array.FindIndex(Toggles, toggle => toggle.IsToggled);
        set => Toggles[value].Select();
    }
}
