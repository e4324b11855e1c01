/*
 * Offers the lobby, and the bank modal over a plain backdrop, as views built on request.
 */
using Brindlex.Launch;
using Brindlex.Lobby;

namespace Brindlex.Gallery;

sealed class LobbyPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["lobby"] = () => new LobbyController(LobbyFeatures.Create());

        views["bank"] = () => Opened(modals => modals.ShowZDBankModal(null, modals.CloseAll));
    }

    static Node Opened(Action<LobbyModals> open)
    {
        var modals = new LobbyModals();
        var screen = World.Add(new Node { Children = [new Backdrop(), modals] });
        // Runs once the modals are in the world, so whatever it opens has a host in the tree.
        open(modals);
        return screen;
    }
}
