namespace Brindlex.Ui;

/// <summary>A subject that can be picked: its picture over its name, about 130 x 124. The picked one wears a mint ring and a tick.</summary>
public sealed class SubjectButton : ZButton
{
    static readonly ButtonStyle selected = Kit.Secondary with { Ring = Kit.Mint };

    readonly Picture subjectImage = new() { Place = Fill(12, 10, 12, 36) };
    readonly ZText categoryLabel = new("", 18) { Place = AcrossBottom(6, 28, 3), Wrap = false };
    readonly Mark selectedDecoration = new(right: true) { Place = FromRight(-8, -10, 36, 36), Active = false };

    public SubjectButton()
        : base(Kit.Secondary) => Front.Children = [subjectImage, categoryLabel, selectedDecoration];

    public ZButton SelectButton => this;

    public bool IsSelected
    {
        get => selectedDecoration.Active;
        set
        {
            selectedDecoration.Active = value;
            Style = value ? selected : Kit.Secondary;
        }
    }

    public void Initialize(Collectible collectible, Action<Collectible> onButtonPress)
    {
        subjectImage.Path = collectible.Icon();
        categoryLabel.Text = collectible.Name;
        IsSelected = false;
        SetAction(onButtonPress, collectible);
    }
}
