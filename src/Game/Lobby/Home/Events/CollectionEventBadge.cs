namespace Brindlex.Lobby;

/// <summary>A collection event's picture in a disc, for the corner of a box. It takes taps once it has an action.</summary>
public sealed class CollectionEventBadge : ZButton
{
    readonly AvatarDisc collectionIcon = new();

    public CollectionEventBadge()
    {
        Place = Centre(72, 72);
        Usable = false;
        Children = [collectionIcon];
    }

    public void Refresh(string? collectionIconSprite) => collectionIcon.Path = collectionIconSprite;

    public void ToggleVisibility(bool isVisible) => Active = isVisible;

    public override void SetAction(Action? action)
    {
        base.SetAction(action);
        Usable = true;
    }
}
