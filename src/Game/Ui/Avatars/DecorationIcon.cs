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
            if (value != null) Add(Show(value, DecorationLook.Of(value)));
        }
    }

    static Node Show(Item item, DecorationLook look)
    {
        if (item.IsStamp) return new Picture(look.Emblem);
        if (item.IsTitle) return new Node { Children = [Emblem(look, (.2f, .36f), (.8f, .96f)), Plaque(item)] };
        if (item.IsBoard)
            return new Box
            {
                Skin = look.Board with { Radius = 14 }, Place = new((0, .2f), (1, .8f), 0, 0), Children = [Emblem(look, .1f, .9f)],
            };
        var avatar = new AvatarView();
        avatar.Initialize(AvatarData.GetForCustomItems(Vesker.User, null, item.Reference));
        return avatar;
    }

    static Picture Emblem(DecorationLook look, Vec2 from, Vec2 to) => new(look.Emblem) { Place = new(from, to, 0, 0) };

    static TitleHolder Plaque(Item title)
    {
        var holder = new TitleHolder { Place = new((-.15f, .08f), (1.15f, .38f), 0, 0) };
        holder.Initialize(title.Reference);
        return holder;
    }
}
