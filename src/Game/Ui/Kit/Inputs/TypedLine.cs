using System.Globalization;

namespace Brindlex.Ui;

/// <summary>A line of text being edited, with its caret and selection. Places count UTF-16 units and never split a character.</summary>
public sealed class TypedLine
{
    public string Text { get; private set; } = "";
    public int Limit { get; set; } = int.MaxValue;
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret's own place when there is none.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    public void Reset(string text)
    {
        SelectAll();
        Insert(text);
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!select)
            Anchor = Caret;
    }

    public void Move(bool forward, bool select) =>
        MoveTo(!select && Start < End ? (forward ? End : Start) : Neighbour(forward), select);

    public void Erase(bool forward)
    {
        if (Start == End)
            Caret = Neighbour(forward);
        Insert("");
    }

    /// <summary>In place of the selection: as much as there is room for, without line breaks and the like.</summary>
    public void Insert(string typed)
    {
        var before = Text[..Start];
        var after = Text[End..];
        for (var rest = typed.AsSpan(); !rest.IsEmpty; )
        {
            var length = StringInfo.GetNextTextElementLength(rest);
            if (before.Length + length + after.Length > Limit)
                break;
            if (!char.IsControl(rest[0]))
                before = string.Concat(before, rest[..length]);
            rest = rest[length..];
        }
        Text = before + after;
        MoveTo(before.Length, select: false);
    }

    int Neighbour(bool forward)
    {
        var starts = StringInfo.ParseCombiningCharacters(Text);
        var found = forward
            ? Array.FindIndex(starts, start => start > Caret)
            : Array.FindLastIndex(starts, start => start < Caret);
        return found >= 0 ? starts[found]
            : forward ? Text.Length
            : 0;
    }
}
