/*
 * Confirms the wipe with a single button that runs the stored callback, which Initialize must
 * supply before OnOpen binds it.
 */
namespace Brindlex.App;

/// <summary>Stays until its button has started the game over.</summary>
public sealed class DataClearedModal : Modal
{
    readonly ZButton button = NoticeBox.MainButton("data_cleared_modal.button");
    Action onSubmit = null!;

    public DataClearedModal() =>
        Content.Children = [
            new NoticeBox(HostMood.Neutral, "data_cleared_modal.title", "data_cleared_modal.body")
            {
                Children = [button],
            },
        ];

    /// <summary>
    /// The modal holds no close action, so the way on is the button's callback.
    /// </summary>
    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(Action onSubmit) => this.onSubmit = onSubmit;

    public override void OnOpen() => Bind(button, onSubmit);
}
