namespace Brindlex.Ui;

/// <summary>The plaque of a title: as high as its place, as wide as its words and no wider than the place. Hidden without a title.</summary>
public class TitleHolder : Node
{
    const float DISABLED_ALPHA = .5f;

    readonly ZText words = new("", 15, Kit.Ink)
    {
        Place = Fill(left: 6, right: 6),
        Wrap = false,
        Ellipsis = true,
    };

    public TitleHolder()
    {
        Place = Centre(180, 30);
        Plaque = Add(new Box { Children = [words] });
    }

    public Box Plaque { get; }

    public void Initialize(string? titleReference, bool disabled = false)
    {
        if (ItemStore.Get(titleReference) is { } title)
            Initialize(TitleHelper.GetViewDataForTitle(title.Reference), disabled);
        else
            Active = false;
    }

    public void Initialize(TitleData titleData, bool disabled = false)
    {
        var ofStage = TitleHelper.IsMasteryTitle(titleData.TitleReference)
            ? DecorationLook.Of(titleData.TitleReference)
            : null;
        Active = true;
        words.Text = titleData.TitleName;
        Plaque.Skin = ofStage?.Plaque ?? Ui.Tag.Plaque.Skin;
        SetDisabled(disabled);
        Resized();
    }

    public void SetDisabled(bool disabled) => Plaque.Alpha = disabled ? DISABLED_ALPHA : 1;

    protected override void Created() => Resized();

    protected override void Resized()
    {
        words.TextSize = Math.Max(1, MathF.Round(Height * .56f));
        Plaque.Place = Centre(Math.Min(Width, MathF.Ceiling(words.Measure().X + Height)), Height);
    }
}
