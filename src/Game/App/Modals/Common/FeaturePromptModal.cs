namespace Brindlex.App;

/// <summary>Invites the player to a feature that has opened, such as the league or the clubs.</summary>
public sealed class FeaturePromptModal : Modal
{
    readonly ZButton submitButton,
        closeButton;
    IModalCloseAction submitAction = null!,
        closeAction = null!;
    Action? onCloseAction;

    /// <param name="texts">The keys of its words are this and ".title", ".body" and ".button".</param>
    public FeaturePromptModal(string texts, string picture) =>
        Content.Children = [
            new NoticeBox(HostMood.Happy, texts + ".title", texts + ".body")
            {
                Pictures = [new Picture(picture) { Place = Centre(112, 112) }],
                Children = [submitButton = NoticeBox.MainButton(texts + ".button"), closeButton = IconButton.Close()],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <param name="onCloseAction">Also runs when the prompt is only covered.</param>
    public void Initialize(IModalCloseAction submitAction, IModalCloseAction closeAction, Action? onCloseAction)
    {
        this.submitAction = submitAction;
        this.closeAction = closeAction;
        this.onCloseAction = onCloseAction;
    }

    public override void OnOpen()
    {
        Bind(submitButton, submitAction);
        Bind(closeButton, closeAction);
    }

    public override void OnClose() => onCloseAction?.Invoke();
}
