namespace Brindlex.Events;

/// <summary>One line of a room's explanation, on paper: a picture and a sentence.</summary>
public sealed class RoomRule : Node
{
    public RoomRule(string? picture = null, string textKey = "")
    {
        Place = Across(0, 72);
        Children =
        [
            Picture = new Picture(picture) { Place = LeftMiddle(0, 60, 60) },
            Label = new ZText(new Translateable(textKey).Translate(), 20, Kit.Ink)
            {
                Place = Fill(left: 78),
                Align = TextAlign.Left,
            },
        ];
    }

    public Picture Picture { get; }
    public ZText Label { get; }
}
