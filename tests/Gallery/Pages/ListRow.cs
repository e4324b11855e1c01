/*
 * Lays out rank, avatar, name and score on one plate, with You switching the look of the row.
 */
namespace Brindlex.Gallery;

/// <summary>The kit sheet's sample of a plate with a player on it.</summary>
sealed class ListRow : Box
{
    public ListRow(string rank = "", string? picture = null, string name = "", string score = "", bool you = false)
    {
        Children =
        [
            Rank = new ZText(rank, 30, font: Face.Display) { Place = LeftMiddle(8, 56, 40), Wrap = false },
            Avatar = new AvatarDisc(picture) { Place = LeftMiddle(70, 60, 60) },
            PlayerName = ZText.Typed(name, 23, Fill(left: 148, right: 166)),
            Score = new ZText(score, 32, Kit.Amber, Face.Display) { Place = RightMiddle(20, 140, 44), Wrap = false },
        ];
        // Must follow the Children list, where Avatar is assigned, because the setter reaches into
        // it.
        You = you;
    }

    public ZText Rank { get; }
    public AvatarDisc Avatar { get; }
    public ZText PlayerName { get; }
    public ZText Score { get; }

    /// <summary>
    /// Keeps no field: the avatar's ring holds the answer, and the setter changes skin and ring
    /// together so that they agree.
    /// </summary>
    public bool You
    {
        get => Avatar.Ring == AvatarRing.You;
        set => (Skin, Avatar.Ring) = value ? (Kit.YourPlate, AvatarRing.You) : (Kit.Plate, AvatarRing.Other);
    }
}
