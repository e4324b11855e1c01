namespace Brindlex.Data;

/// <summary>The player's own club: what it is, for all who only ask..</summary>
public static class PlayerClub
{
    const int NoClub = -1;

    sealed class State
    {
        public bool Known { get; set; }
        public ClubDetails? Details { get; set; }
    }

    static readonly IntUserData id = new(UserData.USER_CLUB_ID, NoClub);

    static State Held => Lifetime.Player.Of<State>();

    public static int MinLevelToUnlock => SettingStore.GetInt("clubs_min_level_to_unlock");

    /// <summary>Known from the player's data, before the server has answered.</summary>
    public static int Id => id.Get();

    public static ClubDetails? Details => Held.Details;
    public static int Level => Details?.Level ?? -1;

    /// <summary>Unknown until the server has answered in this run.</summary>
    public static ClubJoinStatus Status =>
        !Held.Known ? ClubJoinStatus.Unknown
        : Details != null ? ClubJoinStatus.InAClub
        : ClubJoinStatus.NotInAClub;

    public static void Enter(ClubDetails details)
    {
        Held.Known = true;
        Held.Details = details;
        id.Set(details.Id);
    }

    public static void Leave()
    {
        Held.Known = true;
        Held.Details = null;
        // Also for a player who was removed while the game was closed.
        if (Id > 0)
            id.Set(NoClub);
    }
}
