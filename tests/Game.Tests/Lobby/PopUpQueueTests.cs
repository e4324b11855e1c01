/*
 * Runs three queued pop-ups through LobbyPopUps: one handler throws, one opens a modal and one
 * only sets a flag. The flag must stay unset while the modal is open and be set once it is closed.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class PopUpQueueTests : ScreenTest
{
    [Fact]
    public void TheQueueGoesOnAfterAHandlerThatThrewAndWaitsForWhatIsOpen()
    {
        ExpectedError = "broken pop-up";
        InputManager.Initialize();
        var modals = World.Add(new LobbyModals());
        var popUps = modals.AddComponent(new LobbyPopUps(modals));
        var last = false;
        popUps.Prepare();
        popUps.Handle(
            ActionType.ShowRefundModal,
            () =>
            {
                // Input is left disabled by the throw; the last assertion demands that it is
                // enabled again.
                InputManager.Disable("half_done");
                throw new InvalidOperationException("broken pop-up");
            }
        );
        popUps.Handle(
            ActionType.ShowOfferModal,
            () => modals.ShowInformationModal(new() { Description = new("offline_inaccessible") })
        );
        popUps.Handle(ActionType.ShowClubPromptModal, () => last = true);
        // Queued first, yet it must run after the offer, so first in is not first out.
        LobbyPopUps.Queue(ActionType.ShowClubPromptModal);
        LobbyPopUps.Queue(ActionType.ShowOfferModal);
        LobbyPopUps.Queue(ActionType.ShowRefundModal);

        popUps.Begin();
        Host.StepUntil(() => modals.NumberOfModalsOnStack == 1);
        Host.Step(1);
        Assert.False(last);

        Host.Tap("OK");
        Host.StepUntil(() => last);
        Assert.True(InputManager.IsEnabled);
    }
}
