/*
 * Remembers the reference of the title last set, so that a change is animated only when the title
 * differs, and leaves the rest to the base view.
 */
namespace Brindlex.Ui;

/// <summary>An avatar whose title can be seen to change.</summary>
public sealed class AvatarWithTitle(bool clickable = false) : AvatarView(showTitle: true, clickable)
{
    string titleReference = "";

    public override void Initialize(AvatarData data)
    {
        base.Initialize(data);
        titleReference = data.TitleReference ?? "";
        LoadAvatarIfNeeded();
    }

    public void SetTitle(AvatarData data) => Title.Initialize(titleReference = data.TitleReference ?? "");

    public void ToggleTitleLocked(bool locked) => Title.SetDisabled(locked);

    public override void AnimateChange(AvatarData data)
    {
        // SetTitle stores the new reference when the animation calls it, not here.
        if (titleReference != (data.TitleReference ?? ""))
            AvatarAnimationHelper.AnimateChangeWithScale(Title, () => SetTitle(data), popOutFirst: true);
        base.AnimateChange(data);
    }
}
