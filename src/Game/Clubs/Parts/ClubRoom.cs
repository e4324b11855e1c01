using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A screen inside the clubhouse. It covers the lobby's tabs, and its back button leads out again.</summary>
public abstract class ClubRoom : Node
{
    protected ClubRoom() => Active = false;

    protected IconButton CloseButton { get; } = IconButton.Back();

    /// <summary>What the back key does.</summary>
    public virtual void GoBack() => CloseButton.Click();

    protected static ZText Title(string key) =>
        new(GetTranslation(key), 46, Kit.Gold, Face.Display)
        {
            Place = At(90, 14, 420, 52),
            Align = TextAlign.Left,
            Shadow = Kit.TextDrop,
        };
}
