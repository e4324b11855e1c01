namespace Brindlex.Data;

/// <summary>The player's own club: what it is, for all who only ask.</summary>
public static class PlayerClub
{
    // What this device remembers of the club's goals: those announced as new, and those looked at.
    public const string GoalsEndTimeKey = "club_goals_end_time";
    public const string GoalsClubKey = "club_goal_id";
    public const string SeenGoalsEndKey = "LAST_SEEN_GOALS_ON";
    public const string SeenGoalsCompletedKey = "LAST_SEEN_GOALS_COMPLETED";

    const int NoClub = -1;

    sealed class State
    {
        public bool Known { get; set; }
        public ClubDetails? Details { get; set; }
    }

    static readonly IntUserData id = new(UserData.USER_CLUB_ID, NoClub);
    static readonly BoolUserData hasBeenMember = new("forced_club_goal_seen", false);

    static State Held => Lifetime.Player.Of<State>();

    public static int MinLevelToUnlock => SettingStore.GetInt("clubs_min_level_to_unlock");

    /// <summary>Known from the player's data, before the server has answered.</summary>
    public static int Id => id.Get();
    public static bool IsMember => Id > 0;
    public static bool HasBeenMember
    {
        get => hasBeenMember.Get();
        set => hasBeenMember.Set(value);
    }

    public static ClubDetails? Details => Held.Details;
    public static int Level => Details?.Level ?? -1;

    /// <summary>Unknown until the server has answered in this run.</summary>
    public static ClubJoinStatus Status =>
        !Held.Known ? ClubJoinStatus.Unknown
        : Details != null ? ClubJoinStatus.InAClub
        : ClubJoinStatus.NotInAClub;

    /// <summary>The goals completed since the player last looked at those of this period.</summary>
    public static int GetNumberOfNewlyCompletedGoals()
    {
        if (Details?.GoalProgresses is not { } goals)
            return 0;
        var completed = goals.Count(goal => goal.Complete);
        var seenThisPeriod =
            StoredDate.Read(ZPlayerPrefs.GetString(SeenGoalsEndKey)) is { } seen
            && seen == goals.LastOrDefault()?.EndTime;
        return seenThisPeriod ? completed - ZPlayerPrefs.GetInt(SeenGoalsCompletedKey) : completed;
    }

    public static void Enter(ClubDetails details)
    {
        Held.Known = true;
        Held.Details = details;
        id.Set(details.Id);
        HasBeenMember = true;
    }

    public static void Leave()
    {
        Held.Known = true;
        Held.Details = null;
        // Also for a player who was removed while the game was closed.
        if (IsMember)
            id.Set(NoClub);
    }
}
