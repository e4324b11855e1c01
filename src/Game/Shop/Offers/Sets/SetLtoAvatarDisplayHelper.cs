namespace Brindlex.Shop;

/// <summary>
/// Dresses an avatar in the rewards of a set offer and lays locks over the pieces still to be won.
/// It can be called again after each purchase: the avatar is initialized anew and the old locks are
/// replaced.
/// </summary>
public static class SetLtoAvatarDisplayHelper
{
    /// <summary>Dresses the player in a set's decorations, in full colour, with a lock on each that the player has not won.</summary>
    public static void InitializeAvatar(AvatarWithBoardAndStamp avatar, SetLto setLto)
    {
        avatar.Initialize(
            AvatarWithBoardAndStampData.GetForCustomItems(
                Vesker.User,
                setLto.BoardReward?.RewardReference,
                setLto.TitleReward?.RewardReference,
                setLto.StampReward?.RewardReference,
                setLto.FrameReward?.RewardReference
            )
        );
        // A piece is open if its reward has been claimed in this set or the player has the piece
        // already.
        bool Locked(string itemType) =>
            !SetLtoHelper.IsRewardItemClaimed(setLto, itemType) && !SetLtoHelper.HasPiece(setLto.FindReward(itemType));
        // Frame and title share two locks, which show only while both are still locked.
        var frameAndTitleLocked = Locked("frame") && Locked("limited_time_title");
        avatar.Score.Active = false;
        avatar.PlayerName.Offset += (0, -18);

        avatar.Find<Locks>()?.Destroy();
        avatar.Add(
            new Locks
            {
                Children =
                [
                    Lock(-2, 0, frameAndTitleLocked),
                    Lock(110, 87, frameAndTitleLocked),
                    Lock(186, -4, Locked("board")),
                    Lock(280, 20, Locked("stamp")),
                ],
            }
        );
    }

    static Token Lock(float left, float top, bool locked) =>
        new(Glyph.Lock) { Place = At(left, top, 30, 30), Active = locked };

    /// <summary>
    /// A type of its own, by which Find picks out the locks of the last call.
    /// </summary>
    sealed class Locks : Node;
}
