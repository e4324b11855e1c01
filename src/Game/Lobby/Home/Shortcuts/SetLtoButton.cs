namespace Brindlex.Lobby;

/// <summary>There only while a set offer is running that the player's level has opened.</summary>
public sealed class SetLtoButton() : LobbyNotificationButton("bags", "")
{
    protected override void UpdateDisplay()
    {
        Active = SetLtoHelper.CurrentEvent?.Target is { } offer && Vesker.User.Level >= offer.LevelRequirement;
        if (Active)
            Caption = TextFormatter.LongDuration(SetLtoHelper.TimeRemaining);
    }
}
