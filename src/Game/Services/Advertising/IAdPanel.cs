namespace Brindlex.Services;

/// <summary>Puts one of the game's own advertisements on the screen.</summary>
public interface IAdPanel
{
    /// <param name="rewarded">The player has chosen to watch, for something in return.</param>
    /// <param name="onClosed">Called once, with whether it was watched to the end.</param>
    void Show(bool rewarded, Action<bool> onClosed);
}
