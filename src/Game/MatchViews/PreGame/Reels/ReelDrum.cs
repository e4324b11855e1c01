/*
 * Draws an endless band with four pictures that are used over and over. Spin lets Update drive it,
 * at a speed that grows to its limit; Stop takes over with a tween through Brake, then a short one
 * back through Roll. All movement ends in Roll, which places the pictures for the given travel,
 * counted in rows. Travel grows from 0, save for the small step back at the end.
 */
namespace Brindlex.MatchViews;

/// <summary>The turning band of a reel: three pictures in a window, of which the middle one counts.</summary>
public sealed class ReelDrum : Box
{
    const int Faces = 4;
    const float RowHeight = 130,
        RowsASecond = 13,
        SpinUpSeconds = .25f,
        Overshoot = 12,
        SettleSeconds = .16f;

    static readonly Skin drum = new()
    {
        Fill = new(0, new(0, 0xD9B48C), new(.26f, 0xFFF6E6), new(.5f, 0xFFFAF1), new(.74f, 0xFFF0DA), new(1, 0xCFA77E)),
        Radius = 26,
        Inner = new(0, 8, 14, ((Color)0x3C1432).Fade(.35f)),
    };

    readonly Picture[] pictures;

    // The band is endless: its rows are numbered upwards, and each picture shows one of those near the window.
    readonly int[] rows = new int[Faces];
    Func<PowerUpType> randomType = () => PowerUpType.None;
    (int Row, PowerUpType Type)? result;
    Tween? stopping;
    float travel,
        speed;
    bool free;

    public ReelDrum()
    {
        Skin = drum;
        Clips = true;
        Children = pictures = Make(Faces, _ => new Picture { Place = Centre(120, 120) });
    }

    public void Initialize(Func<PowerUpType> getRandomType)
    {
        randomType = getRandomType;
        // No real row has this number, so Roll draws all four pictures afresh.
        Array.Fill(rows, int.MinValue);
        Roll(0);
    }

    public void Spin()
    {
        // A stop still under way would go on moving the band against Update.
        stopping?.Cancel();
        free = true;
    }

    /// <summary>Slows down until that power-up stands in the middle, a little too far and back.</summary>
    public void Stop(PowerUpType type, float seconds, Action stopped)
    {
        free = false;
        // The goal lies at least 3 rows ahead, beyond the pictures now in use, so the result rolls
        // in and no visible picture is swapped. Half of full speed times the duration suits an
        // ease that starts at twice its average speed: from travel 10.2 with .6 seconds, 10.2 +
        // 3.9 gives row 15.
        var row = (int)MathF.Ceiling(travel + Math.Max(3, RowsASecond * seconds / 2));
        result = (row, type);
        stopping = this.Animate(travel, row + Overshoot / RowHeight, seconds, Brake, Ease.OutQuad)
            .Then(() =>
            {
                speed = 0;
                Audio.Play("buttonPlay");
                stopping = this.Animate(travel, row, SettleSeconds, Roll, Ease.InOutQuad).Then(stopped);
            });
    }

    protected override void Update()
    {
        if (!free)
            return;
        speed = Math.Min(RowsASecond, speed + RowsASecond * World.Delta / SpinUpSeconds);
        Roll(travel + speed * World.Delta);
    }

    void Brake(float to)
    {
        // Speed is measured from the way covered in this frame, for the blur. A frame of no length
        // would divide by zero, so it keeps the last value.
        if (World.Delta > 0)
            speed = Math.Min(RowsASecond, (to - travel) / World.Delta);
        Roll(to);
    }

    void Roll(float to)
    {
        travel = to;
        var lowest = (int)MathF.Floor(travel) - 1;
        var blur = speed / RowsASecond;
        for (var row = lowest; row < lowest + Faces; row++)
        {
            // The lowest row is -1 at travel 0; adding Faces first makes that picture 3 instead of
            // a negative index.
            var face = (row + Faces) % Faces;
            var picture = pictures[face];
            // A picture is chosen once, when its place on the band passes to a new row. Otherwise
            // random pictures would change in each frame.
            if (rows[face] != row)
            {
                rows[face] = row;
                picture.Path = (result is { } wanted && wanted.Row == row ? wanted.Type : randomType()).Icon();
            }
            // 0 in the middle, 1 from one row away. At rest a neighbour thus has .7 of the size
            // and half the opacity; at full speed pictures are also narrower, taller and fainter.
            var away = Math.Min(1, Math.Abs(row - travel));
            var size = 1 - .3f * away;
            picture.Offset = (0, (row - travel) * RowHeight);
            picture.Scale = (size * (1 - .15f * blur), size * (1 + .25f * blur));
            picture.Alpha = 1 - .5f * away - .2f * blur;
        }
    }
}
