/*
 * Draws a pass card that works in two modes: ShowPass prints an admission's words on plain boxes,
 * and AskForWords puts one text field in each word's place. Both start in ShowHolder, which
 * empties the words node, so switching modes leaves nothing of the other behind. In the typing
 * mode an edit runs through SpreadWordsOverFields, which keeps one word in each field, clears
 * earlier error marks and raises Changed. The owner then reads IsFilledIn and Typed, and may
 * answer a rejected pass with Refuse.
 */
namespace Brindlex.Social;

/// <summary>The pass on its clip, 528 x 372: its four words to read, or four fields to type them into.</summary>
sealed class GreenRoomPass : Box
{
    const int WordCount = 4;
    const int LongestWord = 16;

    static readonly Skin band = new()
    {
        Fill = new(0xD0246A, 0xA3145A),
        Radius = Corners.Top(32),
        Highlight = Kit.Shine(.3f, 2),
    };
    static readonly Skin clip = new()
    {
        Fill = new(0xFFEB96, 0xD98A1C),
        Radius = 10,
        Shadow = Kit.Shadow(2, 4, .5f),
    };
    static readonly Skin printed = new() { Fill = (Color)0xF6DDB8, Radius = 22 };
    static readonly Skin blank = new()
    {
        Fill = Kit.White,
        Radius = 22,
        Stroke = Kit.Ring(0xC99A72, 2),
    };

    readonly Portrait portrait;
    readonly ZText unknown,
        holder,
        hint;
    readonly Node words;
    TextField[] fields = [];

    public GreenRoomPass()
    {
        Skin = Kit.Letter with { Radius = 32 };
        Pivot = (.5f, 1);
        Children =
        [
            new Box { Skin = band, Place = Across(0, 116) },
            new Box
            {
                Skin = new() { Fill = (Color)0x0E442E, Radius = 7 },
                Place = TopCentre(10, 72, 14),
            },
            new Box { Skin = clip, Place = TopCentre(-22, 28, 42) },
            portrait = new Portrait { Place = At(20, 16, 84, 84) },
            unknown = new ZText("?", 50, font: Face.Display) { Place = At(20, 16, 84, 84) },
            holder = new ZText("", 38, Kit.White, Face.Display)
            {
                Place = At(118, 28, 300, 46),
                Align = TextAlign.Left,
                Wrap = false,
                Tags = false,
            },
            new ZText(TranslationStore.GetTranslation("green_room.pass"), 18, Kit.White)
            {
                Place = At(118, 72, 300, 26),
                Align = TextAlign.Left,
            },
            new Picture(GreenRoomLook.Mark) { Place = At(428, 18, 80, 80) },
            words = new Node(),
            hint = new ZText("", 18) { Place = At(20, 310, 488, 48) },
        ];
    }

    public event Action? Changed,
        Submitted;

    public string Typed => string.Join(' ', fields.Select(word => word.Text));
    /// <summary>
    /// With no fields, as after ShowPass, this is true and Typed is empty, so it only means
    /// something after AskForWords.
    /// </summary>
    public bool IsFilledIn => fields.All(word => word.Text != "");

    public void ShowPass(GreenRoomAdmission admission)
    {
        var pass = admission.Pass.Split(' ');
        ShowHolder(admission.Member.Name, admission.Member.Portrait);
        Say("green_room.keep_private", Kit.SoftInk);
        fields = [];
        for (var i = 0; i < pass.Length; i++)
        {
            var word = new ZText(pass[i], 38, Kit.Ink, Face.Display)
            {
                Place = Fill(46, 0, 10, 0),
                Align = TextAlign.Left,
                Wrap = false,
            };
            words.Add(
                new Box
                {
                    Skin = printed,
                    Place = PlaceOf(i),
                    Children = [Number(i), word],
                }
            );
        }
    }

    /// <summary>
    /// The fields array has to be assigned before the spreading, which indexes it. An empty known
    /// pass leaves the fields blank but still sets the hint and raises Changed.
    /// </summary>
    public void AskForWords(string known)
    {
        ShowHolder(TranslationStore.GetTranslation("green_room.welcome_back"), null);
        fields = Make(WordCount, i => words.Add(Field(i)));
        SpreadWordsOverFields(0, known);
    }

    public void Refuse(string textKey)
    {
        Say(textKey, Kit.RedInk);
        foreach (var field in fields)
            field.IsWrong = true;
        this.Shake();
    }

    public void SwingIn()
    {
        // Starting from 14 each time lets the swing replay on a card already at rest, and OutBack
        // carries it a little past 0 before it settles.
        Rotation = 14;
        this.RotateTo(0, .6f, Ease.OutBack);
    }

    /// <summary>
    /// A null picture means the holder is not known yet: the question mark, which shares the
    /// portrait's place, is shown and the ring changes.
    /// </summary>
    void ShowHolder(string name, string? picture)
    {
        words.DestroyChildren();
        holder.Text = name;
        unknown.Active = picture == null;
        portrait.Path = picture;
        portrait.Ring = picture == null ? AvatarRing.You : AvatarRing.Leader;
    }

    /// <summary>
    /// The limit is 4 * 16 = 64 characters, not 16, because a pasted pass sits whole in one field
    /// until it is spread.
    /// </summary>
    TextField Field(int index)
    {
        var field = new TextField(well: blank, ink: Kit.Ink, indent: 46)
        {
            Name = $"word{index + 1}",
            Place = PlaceOf(index),
            Limit = WordCount * LongestWord,
            Children = [Number(index)],
        };
        field.Changed += text => SpreadWordsOverFields(index, text);
        field.Submitted += _ => Submitted?.Invoke();
        return field;
    }

    /// <summary>A space moves on to the next word, so a whole pass can be typed or pasted into the first field.</summary>
    void SpreadWordsOverFields(int index, string text)
    {
        // Leading spaces are dropped so that they cannot count as an empty word. At most two parts
        // come out: "red fox owl" gives "red" and "fox owl", while "red " gives "red" and an empty
        // rest.
        var parts = text.TrimStart().Split(' ', 2);
        fields[index].Text = parts[0];
        // Only the next field is written here; words beyond it depend on that field's own Changed
        // handler coming back to this method. In the last field there is no next one, so whatever
        // follows the space is dropped.
        if (parts is [_, var rest] && index + 1 < WordCount)
        {
            fields[index + 1].Focused = true;
            // An empty rest means only a space was typed, so the focus moves but a word already in
            // the next field stays.
            if (rest != "")
                fields[index + 1].Text = rest;
        }
        foreach (var field in fields)
            field.IsWrong = false;
        Say("green_room.in_this_order", Kit.SoftInk);
        Changed?.Invoke();
    }

    public void Focus() => fields[0].Focused = true;

    void Say(string textKey, Color color)
    {
        hint.Text = TranslationStore.GetTranslation(textKey);
        hint.Color = color;
    }

    /// <summary>
    /// Two columns and two rows, filled row by row: index 3 lands at 20 + 250 = 270 and 136 + 90 =
    /// 226. Its right edge is then 508, the same 20 from the card's edge as on the left, and its
    /// bottom, 302, stays above the hint at 310.
    /// </summary>
    static Place PlaceOf(int index) => At(20 + index % 2 * 250, 136 + index / 2 * 90, 238, 76);

    static ZText Number(int index) =>
        new($"{index + 1}", 22, Kit.SoftInk, Face.Display) { Place = LeftMiddle(14, 24, 30) };
}
