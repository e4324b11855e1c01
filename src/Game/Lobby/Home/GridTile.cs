namespace Brindlex.Lobby;

/// <summary>A tile of the home panel that opens at a level. Until then a tap says which.</summary>
public abstract class GridTile(ButtonStyle style, string title, string? picture, string line = "")
    : Tile(style, title, picture, line)
{
    protected static readonly ButtonStyle Teal = Kit.Tile(0x1C7688, 0x13566E, 0x0A3446);

    protected bool Locked => LockedUntil != null;

    protected void OpenAt(int level, Action action, Action<int> showFeatureLockedModal)
    {
        LockedUntil = Vesker.User.Level < level ? TranslationStore.GetTranslation("level_interpolate", level) : null;
        SetAction(Locked ? () => showFeatureLockedModal(level) : action);
    }
}
