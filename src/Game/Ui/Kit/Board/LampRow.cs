/*
 * Lays out lamps and text as one centred group, anew at each Show. Lamps are only ever added;
 * those beyond the current count are hidden and used again later.
 */
namespace Brindlex.Ui;

/// <summary>The counter of a round, centred in its place: a lamp for each clue, then a text such as "3/5".</summary>
public sealed class LampRow : Node
{
    const float Step = 38;

    readonly List<Lamp> lamps = [];
    readonly ZText count = new("", 27, Kit.White, Face.Display) { Wrap = false };

    public LampRow() => Add(count);

    public IReadOnlyList<Lamp> Lamps => lamps;

    public void Show(IReadOnlyList<LampState> states, string text = "")
    {
        while (lamps.Count < states.Count)
            lamps.Add(Add(new Lamp()));
        count.Text = text;
        var textWidth = count.Measure().X;
        // Each step of 38 holds a lamp of 30 and a gap of 8, and without text the last gap is
        // taken off. Five lamps give -(190 - 8) / 2 = -91, so their centres run from -76 to 76.
        var left = -(states.Count * Step + (text == "" ? -8 : textWidth + 6)) / 2;
        for (var i = 0; i < lamps.Count; i++)
        {
            lamps[i].Active = i < states.Count;
            if (i < states.Count)
            {
                lamps[i].State = states[i];
                lamps[i].Place = Centre(30, 30, left + i * Step + 15);
            }
        }
        count.Place = Centre(textWidth, 40, left + states.Count * Step + 6 + textWidth / 2);
    }
}
