using System.Globalization;

namespace Brindlex.Ui;

/// <summary>How often a player is right in each subject: the subjects along the edge of its square place, a spider graph between them.</summary>
public sealed class SubjectStatsView : Node
{
    const float GraphGrid = 200,
        LeastReach = .1f,
        SubjectShare = .19f;

    /// <param name="template">Makes what stands for one subject. Those of an earlier call are removed.</param>
    public Dictionary<Collectible, T> Initialize<T>(Func<T> template, Dictionary<Collectible, float> correctRate)
        where T : Node
    {
        DestroyChildren();
        var made = new Dictionary<Collectible, T>();
        var directions = new List<Vec2>();
        var reaches = new List<float>();
        foreach (var (subject, rate) in correctRate)
        {
            var spot = AlongEdge((float)made.Count / correctRate.Count);
            var middle = .5f + spot * ((1 - SubjectShare) / 2);
            made[subject] = Add(template());
            made[subject].Place = new(middle - SubjectShare / 2, middle + SubjectShare / 2, 0, 0);
            directions.Add(spot / spot.Length);
            reaches.Add(float.Lerp(LeastReach, 1, Math.Clamp(rate, 0, 1)));
        }
        if (made.Count < 3)
            return made;
        var web = new Skin { Fill = Kit.Night.Fade(.3f), Stroke = new(2, Kit.Plum4) };
        foreach (var ring in (float[])[1, .67f, .33f])
            AddShape(web, directions, _ => ring);
        AddShape(new() { Fill = Kit.Mint.Fade(.55f), Stroke = new(3, Kit.MintLight) }, directions, i => reaches[i]);
        return made;
    }

    /// <summary>Clockwise from the middle of the top, on the square from -1 to 1.</summary>
    static Vec2 AlongEdge(float part) =>
        (part * 8) switch
        {
            < 1 and var way => (way, 1),
            < 3 and var way => (1, 2 - way),
            < 5 and var way => (4 - way, -1),
            < 7 and var way => (-1, way - 6),
            var way => (way - 8, 1),
        };

    void AddShape(Skin skin, List<Vec2> directions, Func<int, float> reach)
    {
        var corners = Make(
            directions.Count,
            i =>
            {
                var point = directions[i] * (reach(i) * GraphGrid / 2);
                return string.Create(
                    CultureInfo.InvariantCulture,
                    $"{GraphGrid / 2 + point.X:0.#} {GraphGrid / 2 - point.Y:0.#}"
                );
            }
        );
        Add(
            new Box
            {
                Skin = skin with { Outline = $"M{string.Join('L', corners)}Z", Grid = (GraphGrid, GraphGrid) },
                Place = new(.22f, .78f, 0, 0),
            }
        );
    }
}
