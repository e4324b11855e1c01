/*
 * Gives the clubs tile its fixed look and has it open at PlayerClub.MinLevelToUnlock, with the
 * lock itself left to OpenAt.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

public sealed class GridClubsButton()
    : GridTile(Teal, GetTranslation("Clubs"), "tent", GetTranslation("home.clubs_line"))
{
    public void Initialize(Action action, Action<int> showFeatureLockedModal) =>
        OpenAt(PlayerClub.MinLevelToUnlock, action, showFeatureLockedModal);
}
