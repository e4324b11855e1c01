/*
 * Draws a line at the height of the light and a counter such as 200 over 500 beside it. The
 * mountain sets the height through SetPosition and the numbers through Initialize, SetMaxPoints
 * and TweenPoints, so the two move independently.
 */
namespace Brindlex.Events;

/// <summary>The line of light at a mountain's fill, with the points so far over those of the next tier.</summary>
public sealed class JourneyCollectionPointIndicator : Node
{
    static readonly Skin line = new()
    {
        Fill = Kit.Cream,
        Radius = 3,
        Glow = new(0, 0, 16, Kit.AmberLight.Fade(.85f), Spread: 5),
    };
    static readonly ChipStyle pill = new(
        new()
        {
            Fill = Kit.CreamFill,
            Radius = Corners.Pill,
            Shadow = Kit.SmallShadow,
        },
        Face.Display,
        Kit.Ink
    )
    {
        Text = .58f,
        Gap = .12f,
        Margin = .36f,
    };

    // At the very foot the counter would lie under the dock.
    const float LowestCounter = .07f;

    readonly Box fillLine = new() { Skin = line };
    readonly Chip counter;
    /// <summary>
    /// Both are counted from the mountain's foot, as the view passes them.
    /// </summary>
    int maxPoints,
        currentPoints;

    public JourneyCollectionPointIndicator(string? pointsIcon) =>
        Children = [fillLine, counter = new Chip(pill, 48, "", pointsIcon)];

    public void Initialize(int maxPoints, int currentPoints)
    {
        this.maxPoints = maxPoints;
        SetPoints(currentPoints);
    }

    public void SetPoints(float value)
    {
        currentPoints = (int)value;
        counter.Text = TextFormatter.CashFraction(currentPoints, maxPoints);
    }

    /// <summary>
    /// Changes the goal and keeps the points, so 100 of 100 becomes 100 of 500 after a claim.
    /// </summary>
    public void SetMaxPoints(int value) => Initialize(value, currentPoints);

    /// <summary>
    /// SetPoints cuts off fractions, so a tween that ends at 299.99 would read 299; the closing
    /// call sets the exact number.
    /// </summary>
    public void TweenPoints(int newPoints, float duration) =>
        this.Animate(currentPoints, newPoints, duration, SetPoints, Ease.OutSine).Then(() => SetPoints(newPoints));

    /// <summary>
    /// At height .02 the line lies at .02 and the counter at .07; from .07 upwards they rise
    /// together.
    /// </summary>
    public void SetPosition(float verticalOffset)
    {
        fillLine.Place = Anchored((.5f, verticalOffset), 468, 5);
        counter.Place = Anchored((.5f, Math.Max(verticalOffset, LowestCounter)), counter.Width, 48);
    }

    public void SetVisible(bool visible) => Active = visible;
}
