/*
 * Adds a stamp to the data of an avatar with its scoreboard; each factory leaves avatar, board,
 * title and score to AvatarWithScoreboardData and settles only the stamp itself.
 */
namespace Brindlex.Ui;

public readonly record struct AvatarWithBoardAndStampData(
    AvatarWithScoreboardData AvatarAndScoreboardData,
    string? StampReference
)
{
    public static AvatarWithBoardAndStampData GetForLocalUser(User user) =>
        new(AvatarWithScoreboardData.GetForLocalUser(user), PlayerDecorationHelper.GetActiveStamp());

    /// <summary>
    /// The given item takes the place of the active stamp only if it is a stamp; with a frame or
    /// board, the active stamp stays.
    /// </summary>
    public static AvatarWithBoardAndStampData GetForLocalUserUpdatingOneAesthetic(User user, Item aesthetic) =>
        new(
            AvatarWithScoreboardData.GetForLocalUserUpdatingOneAesthetic(user, aesthetic),
            aesthetic.IsStamp ? aesthetic.Reference : PlayerDecorationHelper.GetActiveStamp()
        );

    public static AvatarWithBoardAndStampData GetForCustomItems(
        User user,
        string? boardReference,
        string? titleReference,
        string? stampReference,
        string? frameReference
    ) =>
        new(
            AvatarWithScoreboardData.GetForCustomItems(user, boardReference, titleReference, frameReference),
            stampReference
        );
}
