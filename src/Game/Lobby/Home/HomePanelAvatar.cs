namespace Brindlex.Lobby;

/// <summary>The home panel's way to the profile: the player's picture over their name. A guest has no name worth showing.</summary>
public sealed class HomePanelAvatar : LobbyNotificationButton
{
    const int MAX_NAME_LENGTH = 10;

    readonly string title;

    public HomePanelAvatar(string title)
        : base("gear", title)
    {
        this.title = title;
        Icon.Path = null;
        Icon.Children = [new SelfUpdatingAvatar(), new Picture("gear") { Place = FromBottomRight(-16, -4, 28, 28) }];
    }

    protected override void Created() => AuthenticationStore.OnUserNameUpdate += OnNameChange;

    protected override void Activated() => UpdateDisplay();

    protected override void Destroyed() => AuthenticationStore.OnUserNameUpdate -= OnNameChange;

    protected override void UpdateDisplay() =>
        Caption = AuthenticationStore.HasNonGuestUserName()
            ? TextFormatter.Truncate(Vesker.User.Name, MAX_NAME_LENGTH)
            : title;

    void OnNameChange(string name) => UpdateDisplay();
}
