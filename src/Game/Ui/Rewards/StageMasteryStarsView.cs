namespace Brindlex.Ui;

/// <summary>The sign of one mastery tier: one, two or three stars, as large as its place is high.</summary>
public sealed class StageMasteryStarsView : Row
{
    readonly Picture[] stars = Make(3, _ => new Picture("kit/star-on") { Place = Centre(32, 32), Active = false });

    public StageMasteryStarsView()
    {
        Gravity = Gravity.Middle;
        Children = stars;
    }

    /// <param name="index">The tier, from 0. One that does not exist shows nothing.</param>
    public void ShowStar(int index)
    {
        for (var i = 0; i < stars.Length; i++)
            stars[i].Active = i <= index && index < stars.Length;
    }

    protected override void Activated()
    {
        base.Activated();
        foreach (var star in stars)
            star.Size = Height;
    }
}
