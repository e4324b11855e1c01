namespace Brindlex.Ui;

/// <summary>A tall dark panel over <see cref="Kit.DeepDim"/>, with a picture for its head and close on its corner.</summary>
public class Sheet : Box
{
    const float Radius = 44;

    /// <param name="head">The height of <see cref="Head"/>.</param>
    public Sheet(Place place, float head = 0)
    {
        Skin = Kit.Sheet;
        Place = place;
        Touchable = true;
        Close = IconButton.Close();
        Head = new Box { Place = Across(0, head), Clips = true };
        Add(
            new Node
            {
                Place = Across(0, head + Radius),
                Clips = true,
                ClipRadius = Radius,
                Children = [Head],
            }
        );
        Add(Close);
    }

    /// <summary>Give it a skin or children: they are cut to the sheet's upper corners.</summary>
    public Box Head { get; }
    public IconButton Close { get; }

    // The look adds its parts after the constructor, and close stays above them all.
    protected override void Created() => Close.ToFront();
}
