/*
 * Draws one decoration by building child nodes to suit its kind and the size of its place. Setting
 * the item, being created and being resized all lead to Resized, which throws the children away
 * and builds them afresh. Nothing built here may therefore be kept by a caller.
 */
namespace Brindlex.Ui;

/// <summary>A frame, board, stamp or title on its own, as a prize. Give it a square place, or a wide one for a board or title.</summary>
public sealed class DecorationIcon : Node
{
    /// <summary>
    /// Height over width, so dividing a height by it gives the width.
    /// </summary>
    const float BoardShape = 92f / 252;

    public Item? Item
    {
        get;
        set
        {
            field = value;
            Resized();
        }
    }

    protected override void Created() => Resized();

    protected override void Resized()
    {
        DestroyChildren();
        // Sizes below are worked out from Width and Height, so nothing is built until both are
        // above zero; no item leaves the node empty.
        if (Item != null && Width > 0 && Height > 0)
            Add(Show(Item, DecorationLook.Of(Item)));
    }

    Node Show(Item item, DecorationLook look)
    {
        if (item.IsStamp)
            return new Picture(look.Icon);
        if (item.IsTitle)
            return Plaque(item, look);
        if (item.IsBoard)
            return Board(look);

        // What is no stamp, title or board is shown as a frame round the user's avatar. A place of
        // 100 by 80 gives a disc of 64, or 52.8 when the frame has a picture.
        var size = Math.Min(Width, Height) * (look.Art == null ? .8f : .66f);
        var avatar = new AvatarView { Place = Centre(size, size) };
        avatar.Initialize(AvatarData.GetForCustomItems(Vesker.User, null, item.Reference));
        return avatar;
    }

    Node Board(DecorationLook look)
    {
        // The largest board of that shape that fits: a place of 252 by 252 gives 252 by 92, and
        // one of 200 by 50 gives about 137 by 50.
        var height = Math.Min(Height, Width * BoardShape);
        if (look.Art != null)
            return new Picture(look.Art);
        return new Box
        {
            Skin = look.Board with { Radius = height * .28f },
            Place = Centre(height / BoardShape, height),
            Children = [new Picture(look.Emblem) { Place = RightMiddle(height * .15f, height * .7f, height * .7f) }],
        };
    }

    Node Plaque(Item title, DecorationLook look)
    {
        // A place at least twice as wide as high takes the usual plaque, at most a quarter as high
        // as wide: 200 by 100 gives a plaque 50 high.
        if (Width >= 2 * Height)
        {
            var holder = new TitleHolder { Place = Centre(Width, Math.Min(Height, Width / 4)) };
            holder.Initialize(title.Reference);
            return holder;
        }

        // Two lines, as a title is too long for one in a square.
        return new Node
        {
            Children =
            [
                new Picture(look.Emblem) { Place = new((.2f, .42f), (.8f, 1), 0, 0) },
                new Box
                {
                    Skin = PlaqueTemplate.In(look).Body with { Radius = Height * .12f },
                    Place = new((-.06f, 0), (1.06f, .44f), 0, 0),
                    Children =
                    [
                        new ZText(TitleHelper.GetNameOfTitle(title.Reference), 30, Kit.Ink, Face.Display)
                        {
                            Place = Inset(4),
                            LineHeight = 1.1f,
                        },
                    ],
                },
            ],
        };
    }
}
