/*
 * Adds a stamp to the avatar card. Initialize and AnimateChange deal with the stamp themselves and
 * pass the rest of the data to the inherited versions.
 */
namespace Brindlex.Ui;

/// <summary>A player's card with their stamp on its corner.</summary>
public sealed class AvatarWithBoardAndStamp : AvatarWithScoreboard
{
    readonly Picture stampIcon = new() { Place = At(250, -14, 60, 60), Rotation = -12 };
    /// <summary>
    /// The stamp last set, where empty means none. AnimateChange compares against it, so an
    /// unchanged stamp stays still.
    /// </summary>
    string stampReference = "";

    public AvatarWithBoardAndStamp() => Add(stampIcon);

    /// <summary>On the card's corner, unless a screen has a better place for it.</summary>
    public Node Stamp => stampIcon;

    /// <summary>
    /// Null if there is no look for the reference, which leaves the picture without a path.
    /// </summary>
    public static string? GetStampSprite(AvatarWithBoardAndStampData data) =>
        DecorationLook.Of(data.StampReference)?.Icon;

    public void Initialize(AvatarWithBoardAndStampData data)
    {
        SetStamp(data);
        Initialize(data.AvatarAndScoreboardData);
    }

    public void SetStamp(AvatarWithBoardAndStampData data)
    {
        stampReference = data.StampReference ?? "";
        stampIcon.Path = GetStampSprite(data);
    }

    public void ToggleStampLocked(bool locked) =>
        stampIcon.Alpha = AvatarAnimationHelper.GetAlphaForLockedState(locked);

    public void AnimateChange(AvatarWithBoardAndStampData data)
    {
        // Fades out first only if a stamp is showing; otherwise the new one simply fades in after
        // the delay. The card is animated in either case.
        if (stampReference != (data.StampReference ?? ""))
            AvatarAnimationHelper.AnimateChangeWithAlpha(
                stampIcon,
                () => SetStamp(data),
                fadeOutFirst: stampIcon.Path != null
            );
        AnimateChange(data.AvatarAndScoreboardData);
    }
}
