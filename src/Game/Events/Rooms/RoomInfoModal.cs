/*
 * Frames a room's rules in the host's box; a derived class fills Rules and sets CloseAction before
 * OnOpen binds it to the button and the overlay.
 */
namespace Brindlex.Events;

/// <summary>The host explains a room in a few <see cref="RoomRule"/>s.</summary>
public abstract class RoomInfoModal : Modal
{
    readonly ZButton closeButton;

    protected RoomInfoModal(string titleKey, float rulesHeight) =>
        Content.Children = [
            new HostBox(rulesHeight + 250, HostMood.Happy, TranslationStore.GetTranslation(titleKey))
            {
                Children =
                [
                    Rules = new Column(spacing: 8) { Place = Across(120, rulesHeight, 40) },
                    closeButton = NoticeBox.MainButton("events.info.close"),
                ],
            },
        ];

    protected Column Rules { get; }
    protected IModalCloseAction CloseAction { get; set; } = null!;

    public override void OnOpen()
    {
        Bind(closeButton, CloseAction);
        Bind(Overlay, CloseAction);
    }
}
