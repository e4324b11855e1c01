/*
 * Builds the data for the two quit questions; each call makes a new record with only description
 * and button text set, so the title stays "uh_oh".
 */
namespace Brindlex.App;

/// <summary>The confirmations that the back key asks for.</summary>
public static class ModalDataFactory
{
    public static ModalData QuitAppModalData() =>
        new() { Description = new("quit_app.modal_description"), ActionButtonText = new("quit_app.button_text") };

    public static ModalData QuitToLobbyModalData() =>
        new()
        {
            Description = new("quit_to_lobby.modal_description"),
            ActionButtonText = new("quit_to_lobby.button_text"),
        };
}
