/*
 * A button made of text with a line under it, whose width follows the text: setting Words measures
 * it again.
 */
namespace Brindlex.Events;

/// <summary>Underlined words that open a page. It is as wide as they are.</summary>
public sealed class TextLink : ZButton
{
    readonly ZText words;
    readonly Box line = new(Kit.White) { Place = new((0, .5f), (1, .5f), (0, -13), (0, -11.5f)) };

    public TextLink(float textSize, string text = "")
    {
        Children = [words = new ZText("", textSize) { Wrap = false, BestFit = false }, line];
        // Comes before Words, because this placement has a width of 0 and the Words setter then
        // puts in the measured one.
        Place = Centre(0, 34);
        Words = text;
        Color = Kit.Gold;
    }

    public string Words
    {
        get => words.Text;
        set
        {
            words.Text = value;
            Width = words.Measure().X;
        }
    }

    public Color Color
    {
        set => words.Color = line.Tint = value;
    }
}
