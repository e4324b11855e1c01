namespace Brindlex.Clubs;

/// <summary>Somebody who might join: portrait, name and one line, with room on the right for what can be done.</summary>
public abstract class ClubPersonRow : Box
{
    public const float RowHeight = 92,
        Spacing = 8;

    readonly GenericAvatar avatar;
    readonly ZText playerName,
        details;

    protected ClubPersonRow()
    {
        Skin = ClubLook.Card;
        Place = Centre(532, RowHeight);
        Children =
        [
            avatar = new GenericAvatar { Place = At(19, 18, 56, 56) },
            playerName = ZText.Typed("", 23, At(94, 14, 250, 34)),
            details = new ZText("", 18, Kit.Lilac)
            {
                Place = At(94, 50, 280, 26),
                Align = TextAlign.Left,
                Wrap = false,
            },
        ];
    }

    /// <summary>Shows the rows, and fills what is left of the list's height with empty wells.</summary>
    public static void ShowIn(ScrollList list, IReadOnlyList<Node> rows)
    {
        var wells = Math.Max(0, (int)(list.Height / (RowHeight + Spacing)) - rows.Count);
        list.Show([.. rows, .. Make(wells, _ => new Box { Skin = Kit.EmptySlot, Place = Centre(532, RowHeight) })]);
    }

    protected void ShowPerson(PlayerIdentifier identifier, string? name, string line, PlayerDecoration? worn)
    {
        playerName.Text = name ?? "";
        details.Text = line;
        avatar.Initialize(Vesker.User, identifier, worn?.EquippedTitle, worn?.EquippedFrame, worn?.LeagueBadge);
        avatar.LoadAvatar();
    }
}
