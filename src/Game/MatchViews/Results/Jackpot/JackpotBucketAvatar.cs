namespace Brindlex.MatchViews;

/// <summary>The player on the jackpot's ladder, with the score counted so far.</summary>
public sealed class JackpotBucketAvatar : Node
{
    readonly Node effects;
    readonly Tag pointsText;

    public JackpotBucketAvatar() =>
        Children = [
            effects = new Rays(Rays.Amber) { Place = Centre(280, 280), Active = false },
            new SelfUpdatingAvatar(),
            pointsText = new Tag("") { Place = BottomCentre(-42, 0, 38) },
        ];

    public int Points
    {
        get;
        set
        {
            field = value;
            pointsText.Text = TextFormatter.PointsFormattedWithCommas(value);
        }
    }

    public void Animate() => effects.Appear();
}
