using Brindlex.App;
using Brindlex.Lobby;
using Brindlex.Social;

namespace Brindlex.Gallery;

sealed class LobbyPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["lobby"] = () => new LobbyController();
        views["profile"] = () => Opened(modals => modals.ShowUserProfileModal(Vesker.User));
        views["profile-stranger"] = () =>
            Opened(modals => modals.ShowStrangerProfileModal(UserProfileFactory.Get(Vesker.User, null)));
        views["settings"] = () =>
            Opened(modals =>
            {
                modals.ShowUserProfileModal(Vesker.User);
                modals.FindAll<NavigationBarCell>()[1].Click();
            });
        views["bank"] = () => Opened(modals => modals.ShowZDBankModal(null, modals.CloseAll));
    }

    static Node Opened(Action<LobbyModals> open)
    {
        var modals = new LobbyModals();
        var screen = World.Add(new Node { Children = [new Backdrop(), modals] });
        open(modals);
        return screen;
    }
}
