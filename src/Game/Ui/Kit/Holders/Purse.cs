/*
 * Shows a currency's picture and amount on a pill, with an optional round plus button at the right
 * end. The plus button's own visibility is the only record of whether there is one, and changing
 * it also resizes the text.
 */
namespace Brindlex.Ui;

/// <summary>What the player has of a currency: a dark pill 52 high, its picture hanging out on the left.</summary>
public class Purse : Box
{
    static readonly Skin pill = new()
    {
        Fill = Kit.Night.Fade(.72f),
        Radius = 26,
        Inner = Kit.Shadow(2, 0, .6f),
        Shadow = new(0, 1, 0, Kit.White.Fade(.12f)),
    };
    static readonly ButtonStyle round = Kit.Primary with
    {
        Radius = 22,
        LipDepth = 4,
        Shadow = default,
        Sound = "buttonClick",
    };

    public Purse(string picture, string text = "", bool plus = false)
    {
        Skin = pill;
        Children =
        [
            Icon = new Picture(picture) { Place = LeftMiddle(-14, 64, 64) },
            Label = new ZText(text, 28, font: Face.Display) { Align = TextAlign.Left, Wrap = false },
            Plus = new IconButton(Glyph.Plus, round) { Place = RightMiddle(5, 44, 44), IconSize = 26 },
        ];
        // Set after the children, since the setter reaches into both Plus and Label.
        HasPlus = plus;
    }

    public Picture Icon { get; }
    public ZText Label { get; }
    public ZButton Plus { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
    public bool HasPlus
    {
        get => Plus.Active;
        set
        {
            Plus.Active = value;
            // The picture ends at 50 (-14 + 64), so text starts at 58. The button reaches 49 in
            // from the right (5 + 44), hence 55.
            Label.Place = Fill(left: 58, right: value ? 55 : 10);
        }
    }
}
