namespace Brindlex.Lobby;

/// <summary>There only while a set offer is running that the player's level has opened.</summary>
public sealed class SetLtoButton() : LobbyNotificationButton("bags", "")
{
    protected override void UpdateDisplay()
    {
        Active = SetLtoHelper.GetActive(Vesker.User.Level) != null;
        if (Active)
            Caption = TextFormatter.LongDuration(SetLtoHelper.TimeRemaining);
    }
}
