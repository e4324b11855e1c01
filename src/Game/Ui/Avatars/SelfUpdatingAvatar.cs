namespace Brindlex.Ui;

/// <summary>The local player's avatar, which needs no initialising.</summary>
/// <param name="nameText">A label of the screen's own that is kept to the player's name.</param>
public sealed class SelfUpdatingAvatar(Label? nameText = null, bool showTitle = false) : GenericAvatar(showTitle)
{
    const int MAX_NAME_LENGTH = 10;

    protected override void Created()
    {
        base.Created();
        Initialize(AvatarData.GetForLocalUser(Vesker.User));
        ShowName(Vesker.User.Name);
        AuthenticationStore.OnUserNameUpdate += ShowName;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        AuthenticationStore.OnUserNameUpdate -= ShowName;
    }

    void ShowName(string name) => nameText?.Text = TextFormatter.Truncate(name, MAX_NAME_LENGTH);
}
