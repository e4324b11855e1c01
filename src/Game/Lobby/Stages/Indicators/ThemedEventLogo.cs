/*
 * Builds the picture and padlock once; Initialize then sets path, padlock and tint together, so
 * the same logo can be given another event.
 */
namespace Brindlex.Lobby;

/// <summary>An event's picture, faint and with a padlock while the event is locked.</summary>
public sealed class ThemedEventLogo : Node
{
    static readonly Color lockedColor = Color.White.Fade(.5f),
        unlockedColor = Color.White;

    readonly ColorFXImageGroup colorFxImageGroup = new();
    readonly ColorFXImage icon = new() { Place = Inset(8) };
    readonly Box lockIcon = new()
    {
        Skin = Kit.LockDisc,
        Place = FromBottomRight(-4, -6, 30, 30),
        Children = [new Glyph(Glyph.Lock) { Place = Inset(6) }],
    };

    public ThemedEventLogo()
    {
        Children = [icon, lockIcon];
        Components = [colorFxImageGroup];
    }

    public void Initialize(string eventIcon, bool isLocked)
    {
        icon.Path = eventIcon;
        lockIcon.Active = isLocked;
        // Sets a colour in both cases, so an unlocked event clears the fade left by a locked one.
        colorFxImageGroup.SetColor(isLocked ? lockedColor : unlockedColor);
    }
}
