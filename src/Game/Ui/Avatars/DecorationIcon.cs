namespace Brindlex.Ui;

/// <summary>A frame, board, stamp or title on its own, as a prize. Give it a square place.</summary>
public sealed class DecorationIcon : Node
{
    public Item? Item
    {
        get;
        set
        {
            field = value;
            DestroyChildren();
            if (value != null)
                Add(Show(value, DecorationLook.Of(value)));
        }
    }

    static Node Show(Item item, DecorationLook look)
    {
        if (item.IsStamp)
            return new Picture(look.Emblem);
        if (item.IsTitle)
            return new Node { Children = [Emblem(look, (.2f, .42f), (.8f, 1)), Plaque(item, look)] };
        if (item.IsBoard)
            return new Box
            {
                Skin = look.Board with { Radius = 14 },
                Place = new((0, .2f), (1, .8f), 0, 0),
                Children = [Emblem(look, .1f, .9f)],
            };
        var avatar = new AvatarView();
        avatar.Initialize(AvatarData.GetForCustomItems(Vesker.User, null, item.Reference));
        return avatar;
    }

    static Picture Emblem(DecorationLook look, Vec2 from, Vec2 to) => new(look.Emblem) { Place = new(from, to, 0, 0) };

    // Two lines, as a title is too long for one in a square.
    static Box Plaque(Item title, DecorationLook look) =>
        new()
        {
            Skin = look.Plaque,
            Place = new((-.06f, 0), (1.06f, .44f), 0, 0),
            Children =
            [
                new ZText(TitleHelper.GetNameOfTitle(title.Reference), 30, Kit.Ink)
                {
                    Place = Inset(4),
                    LineHeight = 1.1f,
                },
            ],
        };
}
