/*
 * Shows one player's profile card under a title with their name. Initialize must come before
 * OnOpen, since it stores the data and the close action that OnOpen reads and that are null until
 * then.
 */
namespace Brindlex.Lobby;

/// <summary>A player's profile card as everybody sees it.</summary>
public sealed class StrangerProfileModal : Modal
{
    readonly ZButton back;
    readonly ZText strangerName;
    readonly UserProfileView userProfileView;
    UserProfileData data = null!;
    IModalCloseAction closeAction = null!;

    public StrangerProfileModal() =>
        Content.Children = [
            new Backdrop { Touchable = true },
            back = IconButton.Back(),
            strangerName = ZText.Title("", 42, Across(14, 56, 84), Kit.Gold),
            userProfileView = new UserProfileView { Place = Fill(20, 96, 20, 140) },
        ];

    public void Initialize(UserProfileData data, IModalCloseAction closeAction)
    {
        this.data = data;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(back, closeAction);
        // The name goes in as an argument of the translated text, so each language decides where
        // it stands.
        strangerName.Text = TranslationStore.GetTranslation("stranger.name_honorific", data.Name);
        userProfileView.Refresh(data);
    }
}
